// @vitest-environment jsdom
import { act, cleanup, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { PERMISSION, type PermissionCode, PermissionService } from '@/services/PermissionService';
import { graphAPIAC, IVRAC } from '@/store/actionCreatorIndex';
import { getEmployees, getGroupsList, getIncomingLines, getSchemas } from '@/store/selectorIndex';
import { renderInApp, renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { EAlgorithmBanner, EServiceBanner } from '@/texts/enums/offers';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { ATSSettings } from './ATSSettings/ATSSettings';
import { AutoRecall } from './Calls/AutoRecall';
import { Dashboard } from './Dashboard/Dashboard';
import { MainScreenSettings } from './Dashboard/MainScreenSettings';
import { BalanceWidget } from './Dashboard/widgets/BalanceWidget';
import { AddEmployee } from './Employees/AddEmployee';
import { EditableEmployeeList } from './Employees/EditableEmployeeList';
import { EmployeeCardNew } from './Employees/EmployeeCardNew';
import { Employees } from './Employees/Employees';
import { InnerEmployeeList } from './Employees/InnerEmployeeList';
import { AddGroup } from './Groups/AddGroup';
import { EditGroup } from './Groups/EditGroup';
import { AlgorithmSubscribe } from './Offers/AlgorithmSubscribe';
import { EmptyGroup } from './Offers/EmptyGroup';
import { ExtensionSubscribe } from './Offers/ExtensionSubscribe';
import { CallRecordEmployee } from './RecordingRules/CallRecordEmployee';
import { CallRecordGroup } from './RecordingRules/CallRecordGroup';
import { IVRScheme } from './Schemes/IVRScheme';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';

/**
 * Signs in with accounts that lack different permissions and checks on one screen after another
 * which controls can be pressed. The table of guarded screens says how to open each, which text
 * shows that it is complete and which permissions its controls take; the table of logins says what
 * an account lacks. The test compares the two for the screens that the missing permissions
 * concern. All screens of one login share a store, so what an entry changes there stays for those
 * after it.
 */
const { BALANCE, EDIT_MEMBER, EDIT_GROUP, CREATE_GROUP, CREATE_MEMBERS } = PERMISSION;
const { VIEW_IVR, EDIT_IVR, CREATE_AND_DELETE_IVR, ACTIVATE_IVR } = PERMISSION;
/**
 * Serves both as the list of what the guest lacks and as the source of the accounts that lack a
 * single permission.
 */
const codes = Object.values(PERMISSION);

type Store = Awaited<ReturnType<typeof startTestStore>>['store'];
/**
 * One screen with its controls. A control with several permissions needs all of them, so missing
 * one is enough to block it.
 */
interface Guarded {
  open: (store: Store) => unknown;
  /** Anybody sees it as soon as the screen is complete. */
  shown: string | RegExp;
  /** What can be pressed, and the permissions that it takes. */
  controls: [name: RegExp, ...PermissionCode[]][];
}

/**
 * Reads the store when a screen is opened, as the table is built before anything is loaded. The
 * four values are worked out together, so there must be an incoming line even for a caller that
 * wants only the employee.
 */
const firstOf = ({ getState }: Store) => ({
  member: getEmployees(getState())[0],
  group: getGroupsList(getState())[0],
  scheme: (getSchemas(getState()) ?? [])[0],
  line: getIncomingLines(getState())[0].data[0],
});

/**
 * The order matters. The entries that use firstOf stand before those that empty the groups and
 * employees, after which member and group would be undefined.
 */
const guarded: Guarded[] = [
  {
    // A widget and not a screen with a route, hence the other render function.
    open: (store) => renderInApp(<BalanceWidget />, { store }),
    shown: 'Остаток на счете',
    controls: [[/^Остаток/, BALANCE]],
  },
  {
    open: (store) => renderScreen(Employees, { store, params: {} }),
    shown: 'Анна Соколова',
    controls: [[/^Добавить/, CREATE_MEMBERS]],
  },
  {
    open: (store) => renderScreen(Employees, { store, params: { isGroup: true } }),
    shown: 'Продажи',
    controls: [[/^Добавить/, CREATE_GROUP]],
  },
  {
    open: (store) => renderScreen(EmployeeCardNew, { store, params: { memberId: firstOf(store).member.id } }),
    shown: 'Телефония',
    controls: [[/^Изменить/, EDIT_MEMBER]],
  },
  {
    open: (store) =>
      renderScreen(AddEmployee, { store, params: { member: firstOf(store).member, isCreate: false } }),
    shown: 'Роль',
    controls: [[/^Удалить сотрудника/, CREATE_MEMBERS]],
  },
  {
    open: (store) => renderScreen(EditableEmployeeList, { store, params: { group: firstOf(store).group } }),
    shown: 'Анна Соколова',
    controls: [
      [/^Изменить/, EDIT_GROUP],
      [/^Переместить: /, EDIT_GROUP],
    ],
  },
  {
    open: (store) =>
      renderScreen(EditGroup, {
        store,
        params: { group: firstOf(store).group, onEditGroupSuccess: () => {} },
      }),
    shown: 'Сотрудники',
    controls: [[/^Удалить группу/, CREATE_GROUP]],
  },
  {
    open: (store) => renderScreen(ATSSettings, { store }),
    shown: 'Подключенные номера',
    controls: [[/^Схемы IVR/, VIEW_IVR]],
  },
  {
    // The anchored patterns tell two controls of the same row apart: /^Праздники/ doesn't match
    // 'Редактировать: Праздники', and they take different permissions.
    open: (store) => renderScreen(IVRScheme, { store, params: { item: firstOf(store).line } }),
    shown: 'Праздники',
    controls: [
      [/^Создать схему/, CREATE_AND_DELETE_IVR],
      [/^Праздники/, ACTIVATE_IVR],
      [/^Редактировать: Праздники/, EDIT_IVR],
    ],
  },
  {
    // Deleting takes two permissions. An account that lacks just CREATE_AND_DELETE_IVR can still
    // add a step here but can't delete the scheme.
    open: (store) => renderScreen(IVRSchemeEdit, { store, params: { item: firstOf(store).scheme } }),
    shown: 'Переадресация',
    controls: [
      [/^Добавить пункт/, EDIT_IVR],
      [/^Удалить схему/, EDIT_IVR, CREATE_AND_DELETE_IVR],
    ],
  },
  {
    open: (store) => renderScreen(InnerEmployeeList, { store, params: { group: firstOf(store).group } }),
    shown: 'Добавить сотрудника в группу',
    controls: [[/^Создать сотрудника/, CREATE_MEMBERS]],
  },
  {
    open: (store) => renderScreen(AddEmployee, { store, params: { isCreate: true } }),
    shown: 'Роль',
    controls: [[/^Готово/, CREATE_MEMBERS]],
  },
  {
    open: (store) => renderScreen(AddGroup, { store, params: {} }),
    shown: 'Название',
    controls: [[/^Сохранить/, CREATE_GROUP]],
  },
  {
    open: (store) =>
      renderScreen(EmptyGroup, {
        store,
        params: { title: 'Добавить группу', emptyGroupType: EmptyGroupType.employee },
      }),
    shown: 'Добавить группу',
    controls: [[/^Создать группу/, CREATE_GROUP]],
  },
  // From here on the exchange has nobody.
  {
    open: (store) => {
      // Puts an exchange without groups and employees into the shared store, which makes the
      // screen offer to create one.
      store.dispatch(graphAPIAC.graphAPISuccess({ groups: [], members: [] }));
      return renderScreen(CallRecordGroup, { store });
    },
    shown: 'Создать группу',
    controls: [[/^Создать группу/, CREATE_GROUP]],
  },
  {
    open: (store) => {
      // Repeated although the entry before did the same, because that entry is left out for
      // accounts whose missing permission doesn't concern it.
      store.dispatch(graphAPIAC.graphAPISuccess({ groups: [], members: [] }));
      return renderScreen(CallRecordEmployee, { store });
    },
    shown: 'Создать сотрудника',
    controls: [[/^Создать сотрудника/, CREATE_MEMBERS]],
  },
  {
    open: (store) => renderScreen(Dashboard, { store }),
    shown: 'Голосовая почта',
    controls: [[/^Схемы IVR/, VIEW_IVR]],
  },
  {
    open: (store) => renderScreen(MainScreenSettings, { store }),
    shown: 'Голосовая почта',
    controls: [[/^Переместить: Схемы IVR/, VIEW_IVR]],
  },
  {
    open: (store) =>
      renderScreen(ExtensionSubscribe, { store, params: { requestType: EServiceBanner.autocallback } }),
    shown: /^Автоматический перезвон по/,
    controls: [[/^Подключить/, EDIT_GROUP]],
  },
  {
    open: (store) =>
      renderScreen(AlgorithmSubscribe, { store, params: { algorithmType: EAlgorithmBanner.parallel } }),
    shown: /^Алгоритм «/,
    controls: [[/^Подключить/, EDIT_GROUP]],
  },
  {
    open: (store) => renderScreen(AutoRecall, { store, params: { internalNumber: '' } }),
    shown: /^Автоматический перезвон по/,
    controls: [[/^Подключить/, EDIT_GROUP]],
  },
];

/**
 * True if at least one match in these three roles is enabled. A control that is absent and one
 * that is disabled both give false, so a screen may hide or disable what isn't allowed.
 */
const canPress = (name: RegExp) =>
  ['button', 'radio', 'slider']
    .flatMap((role) => screen.queryAllByRole(role, { name }))
    .some((control) => control.getAttribute('aria-disabled') !== 'true');

/**
 * Ends with one row for each single permission, except BALANCE, which the leader's row already
 * covers. A permission added to PERMISSION gets its row by itself, and the operator then needs an
 * account with the matching 'no-' name.
 */
const logins: [login: string, missing: readonly PermissionCode[]][] = [
  ['owner', []],
  ['guest', codes],
  ['leader', [BALANCE]],
  ...codes
    .filter((code) => code !== BALANCE)
    .map((code): [string, PermissionCode[]] => [`no-${code}`, [code]]),
];

it.each(logins)('%s can press what the permissions allow, and nothing else', async (login, missing) => {
  const app = await startTestStore();
  const productId = await openProduct(app, login);
  // Schemes and incoming lines are requested and awaited before the loop, because firstOf takes
  // the first of each.
  app.dispatch(IVRAC.getFwdSchemas(productId));
  app.dispatch(IVRAC.loadIncomeLinesStart(productId));
  await app.until((state) => getSchemas(state)?.length && getIncomingLines(state).length);

  const isMissing = (code: PermissionCode) => missing.includes(code);
  // With nothing missing, every screen is opened; otherwise just those with a control that needs a
  // missing permission. Without VIEW_IVR these are three: the ATS settings, the dashboard and the
  // settings of the main screen.
  const concerned = guarded.filter(
    ({ controls }) => !missing.length || controls.flatMap(([, ...needed]) => needed).some(isMissing),
  );
  for (const { open, shown, controls } of concerned) {
    open(app.store);
    await screen.findAllByText(shown);
    // By the time of this answer the screen has those to its own questions.
    await act(() => PermissionService.checkPermission(BALANCE, () => undefined));
    // The names stay in the compared pairs so that a failure shows which control differs. Without
    // ACTIVATE_IVR the scheme screen has to give true for creating, false for 'Праздники' and true
    // for editing.
    expect(controls.map(([name]) => [name, canPress(name)])).toEqual(
      controls.map(([name, ...needed]) => [name, !needed.some(isMissing)]),
    );
    // canPress searches the whole document, so a control left from this screen could be counted
    // for the next one.
    cleanup();
  }
});
