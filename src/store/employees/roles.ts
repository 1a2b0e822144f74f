import { createSelector } from '@reduxjs/toolkit';
import type { Role } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getProductRoles } from '../product/selectors';
import { compareByName } from './compare';

const { roleList } = texts.employees.newEmployee;

/** The server keeps no role for an employee without access. */
export enum ERejectRole {
  reject = '3',
}

/** The roles that every exchange has, in the order they are shown. They are known by their names. */
export const EBasicRoles = {
  employee: roleList.employee,
  auditor: roleList.auditor,
  admin: roleList.admin,
  mainEmployee: roleList.mainEmployee,
  teamLead: roleList.teamLead,
  marketer: roleList.marketer,
  director: roleList.director,
  robot: roleList.robot,
  reject: roleList.reject,
} as const;

export interface RoleGroup {
  groupName?: string;
  list: readonly Role[];
}

const rejectRole: Role = { id: ERejectRole.reject, name: EBasicRoles.reject, desc: '', is_paid: false };

export const roleGroupList: readonly [RoleGroup, RoleGroup, RoleGroup] = [
  { list: [rejectRole] },
  { groupName: roleList.basicRoles, list: [] },
  { groupName: roleList.customRoles, list: [] },
];

const basicNames: readonly string[] = Object.values(EBasicRoles);
const getPlace = ({ name }: Role) => basicNames.indexOf(name);

/** What an employee's role can be: no access, the basic roles, the company's own. */
export const getRoleGroups = createSelector([getProductRoles], (roles): RoleGroup[] => {
  const [reject, basic, custom] = roleGroupList;
  const basicRoles = roles.filter((role) => getPlace(role) >= 0);
  const customRoles = roles.filter((role) => getPlace(role) < 0);
  return [
    reject,
    { ...basic, list: basicRoles.sort((a, b) => getPlace(a) - getPlace(b)) },
    ...(customRoles.length ? [{ ...custom, list: customRoles.sort(compareByName()) }] : []),
  ];
});

/** Nothing as long as the roles aren't loaded, and for one that is gone. */
export const findRole = (roles: readonly Role[], roleId?: string | null) =>
  roles.find(({ id }) => id === roleId) ?? (roleId === ERejectRole.reject ? rejectRole : undefined);
