import type { Permission } from '@/server/operations/models';
import { LocalStore } from './LocalStore';

/** The server's codes of what a user may do. */
export const PERMISSION = {
  /** Without it the user works without the finance tab. */
  BALANCE: 'info_expenses_view',
  EDIT_MEMBER: 'memberscard_edit_members',
  EDIT_GROUP: 'groupscard_edit_groups',
  CREATE_GROUP: 'groups_edit_list',
  CREATE_MEMBERS: 'members_edit_list',
  VIEW_IVR: 'fwd_schema_view',
  EDIT_IVR: 'fwd_schema_change',
  CREATE_AND_DELETE_IVR: 'fwd_schema_access',
  ACTIVATE_IVR: 'fwd_schema_activate',
} as const;

export type PermissionCode = (typeof PERMISSION)[keyof typeof PERMISSION];

/** Stands for a user to whom the server gave no list: he may do everything. */
const NO_LIST = 'null';

/** Knows what the signed-in user may do. */
export const PermissionService = {
  /** Takes the JSON text of the user's list. */
  setPermission: (list: string | undefined) => LocalStore.storeData('PERMISSIONS_LIST', list ?? NO_LIST),

  /** Answers once. A list that can't be read gives no answer, and the asker keeps what it had. */
  checkPermission: async (code: PermissionCode, onAnswer: (isGranted: boolean) => void) => {
    const text = await LocalStore.retrieveData('PERMISSIONS_LIST');
    if (text === '') return;
    let list: Permission[] | null;
    try {
      list = JSON.parse(text ?? NO_LIST);
    } catch {
      return;
    }
    onAnswer(!list || list.some((permission) => permission.code === code));
  },
};
