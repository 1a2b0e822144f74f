import { catchError, firstValueFrom, map, of, timeout } from 'rxjs';
import { NavigationService, rootTabStack } from '@/navigation/NavigationService';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import type { Abonent } from '@/server/operations/models';
import { getAbonentQuery } from '@/server/operations/queryBuilderIndex';
import { TEventRoleType } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { PERMISSION, PermissionService } from '@/services/PermissionService';

/** Longer than this the blank first screen must not wait. */
const PATIENCE_MS = 5000;

/** Whoever may not see the balance works without the finance tab. A user without a list may do everything. */
const getRole = (permissions: Abonent['permissions']): TEventRoleType =>
  permissions?.every(({ code }) => code !== PERMISSION.BALANCE)
    ? TEventRoleType.ruk_GR
    : TEventRoleType.admin;

const TABS = {
  admin: rootTabStack,
  ruk_LS: rootTabStack,
  ruk_GR: 'innerStackWithoutFinance',
} as const satisfies Record<TEventRoleType, string>;

/** Opens the application with the tabs that the role may see. */
export const openTabs = (role: TEventRoleType) => NavigationService.navigate(TABS[role]);

/** Opens the tabs anew where the rights have changed elsewhere. Those that are open already stay as they are. */
export const renewTabs = (permissions: Abonent['permissions']) =>
  NavigationService.dispatch({ type: 'navigate', name: TABS[getRole(permissions)] });

/** Keeps what the server says of the user for the next starts, and answers his role. */
export function keepRights(abonent: Abonent | null): TEventRoleType {
  const permissions = abonent?.permissions;
  const role = getRole(permissions);
  PermissionService.setPermission(permissions ? JSON.stringify(permissions) : undefined);
  LocalStore.storeData('ROLE', role);
  return role;
}

const KEPT_ROLES: Partial<Record<string, TEventRoleType>> = {
  admin: TEventRoleType.admin,
  ruk_LS: TEventRoleType.admin,
  ruk_GR: TEventRoleType.ruk_GR,
} satisfies Record<TEventRoleType, TEventRoleType>;

/**
 * The role of a kept sign-in. A page that was loaded anew while the account opened has kept none: the server is asked
 * again, and at the next start once more if it doesn't answer.
 */
export async function readRole(): Promise<TEventRoleType> {
  const kept = await LocalStore.retrieveData('ROLE');
  if (kept) return KEPT_ROLES[kept] ?? TEventRoleType.admin;
  return firstValueFrom(
    RxGraphAPI.query(getAbonentQuery()).pipe(
      timeout(PATIENCE_MS),
      map(({ abonent }) => keepRights(abonent)),
      catchError(() => of(TEventRoleType.admin)),
    ),
  );
}
