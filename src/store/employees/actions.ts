import type { Loader } from '@/server/loaders';
import type { Group, GroupMember, GroupSettings, Member, PaidServiceEntry } from '@/server/operations/models';
import type { EDialAlgorithm } from '@/texts/enums/dialAlgorithms';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { sentOnce } from '../requests/replay';
import type { MembersChange } from './changeMembers';
import type { EmployeeSort } from './state';

export enum EmployeesActions {
  CreateGroup = 'CreateGroup',
  EditGroup = 'EditGroup',
  DeleteGroup = 'DeleteGroup',
  EmployeesFilterStart = 'EmployeesFilterStart',
  GetGroups = 'GetGroups',
  ChangeGroups = 'ChangeGroups',
  UpdateGroupMembers = 'UpdateGroupMembers',
  /** The server has taken or refused the change. */
  GroupMembersSettled = 'GroupMembersSettled',
  GetEmployees = 'GetEmployees',
  CreateEmployee = 'CreateEmployee',
  UpdateEmployee = 'UpdateEmployee',
  DeleteEmployee = 'DeleteEmployee',
  ErrorEmployee = 'ErrorEmployee',
  GetMemberHistory = 'GetMemberHistory',
  UpdateEmployeeSip = 'UpdateEmployeeSip',
  GetEmployeeSip = 'GetEmployeeSip',
  GetEmployee = 'GetEmployee',
  ResetEmployee = 'ResetEmployee',
  SetEmployeeSort = 'SetEmployeeSort',
  MoveMemberToGroup = 'MoveMemberToGroup',
  moveMemberToNewGroup = 'moveMemberToNewGroup',
  LeaveGroup = 'LeaveGroup',
  JoinGroups = 'JoinGroups',
}

export interface MemberCallsLoad {
  productId: string;
  memberId: string[];
  /** Of a further page. */
  offset?: number;
}

export interface CreateEmployeeRequest {
  productId: string;
  name: string;
  mobile: string;
  roleId: string;
  extension: string;
  email?: string;
  department?: string;
  position?: string;
  login?: string;
  password?: string;
  deviceForCreateEmployee?: { dialAlgorithm: EDialAlgorithm; needCreateSip: boolean };
  /** The new employee joins each of them after its creation. */
  groups?: Pick<Group, 'id'>[];
  /** The user has agreed to pay for one beyond those that the plan includes. */
  isFeeAccepted?: boolean;
  loader: Loader;
}

export interface UpdateEmployeeRequest {
  /** As the user has edited him. What he left alone stays as it stands on the server by then. */
  member: Member;
  /** As the form found him. */
  oldMember: Member;
  /** His new role connects an option that costs money. */
  isRoleBought?: boolean;
  loader: Loader;
}

export interface GroupSaving {
  productId: string;
  settings: GroupSettings;
  /** Options that the user agreed to pay for. */
  paidServices?: Pick<PaidServiceEntry, 'code' | 'isHidden'>[];
  loader: Loader;
}

interface StoredGroup {
  groupId: string;
}

export interface GroupEdit extends GroupSaving, StoredGroup {
  /** The settings as the user found them: those that he left alone stay as they are by now. */
  opened: GroupSettings;
}

export interface MembersLoad {
  productId: string;
  /** One page of the long list instead of all. */
  isList?: boolean;
  page?: number;
  /** How many rows the list holds that are read again. */
  heldRows?: number;
  searchText?: string;
}

export interface GroupsChange {
  /** All of the exchange, as they are shown from now on. */
  groups: Group[];
  /** Those whose members the user has changed: they are saved. */
  updateGroupsList: string[];
  loader?: Loader;
}

/** Has the members of a group saved with all that was changed up to then. */
export interface GroupMembersUpdate {
  productId: string;
  groupId: string;
  loader?: Loader;
}

export interface GroupMembersSettled {
  groupId: string;
  changes: readonly MembersChange[];
  /** As they were saved; none if the server has refused them. */
  members?: readonly GroupMember[];
}

/** A new employee, or whoever else is to take the calls of these groups, too. */
export interface GroupsJoining {
  productId: string;
  member: Pick<Member, 'id' | 'name'>;
  groupIds: string[];
  loader: Loader;
}

export interface NewGroupsOfMember {
  productId: string;
  memberId: string;
  groupIds: string[];
  isResetGroups?: boolean;
  /** The group that the member leaves for them, once he is there. */
  fromGroupId?: string;
}

export interface GroupLeave {
  productId: string;
  groupId: string;
  memberId: string;
}

export interface MemberMove {
  member: Pick<Member, 'id'>;
  targetGroup?: Pick<Group, 'id' | 'name' | 'desc'>;
  activeGroup: Pick<Group, 'id'>;
  /** The member also stays in the group it was dragged from. */
  move: boolean;
}

export class EmployeesActionCreator extends BaseActionCreator {
  createGroup = sentOnce(EmployeesActions.CreateGroup, (payload: GroupSaving) => payload);
  editGroup = sentOnce(
    EmployeesActions.EditGroup,
    (payload: GroupEdit) => payload,
    ({ paidServices = [] }) => paidServices.some(({ isHidden }) => !isHidden),
  );
  deleteGroup = (payload: StoredGroup & Pick<GroupSaving, 'productId' | 'loader'>) =>
    ({ type: EmployeesActions.DeleteGroup, payload }) as const;
  setFilter = (payload: { name?: string | null }) =>
    ({ type: EmployeesActions.EmployeesFilterStart, payload }) as const;
  clearFilter = () => ({ type: EmployeesActions.EmployeesFilterStart, payload: {} }) as const;
  getGroups = (payload: MembersLoad & { isWidget?: boolean }) =>
    ({ type: EmployeesActions.GetGroups, payload }) as const;
  changeGroups = (groups: Group[], updateGroupsList: string[], loader?: Loader) =>
    ({
      type: EmployeesActions.ChangeGroups,
      payload: { groups, updateGroupsList, loader } as GroupsChange,
    }) as const;
  updateGroupMembers = (payload: GroupMembersUpdate) =>
    ({ type: EmployeesActions.UpdateGroupMembers, payload }) as const;
  groupMembersSettled = (payload: GroupMembersSettled) =>
    ({ type: EmployeesActions.GroupMembersSettled, payload }) as const;
  getEmployees = (payload: MembersLoad) => ({ type: EmployeesActions.GetEmployees, payload }) as const;
  createEmployee = sentOnce(EmployeesActions.CreateEmployee, (payload: CreateEmployeeRequest) => payload);
  updateEmployee = sentOnce(
    EmployeesActions.UpdateEmployee,
    (payload: UpdateEmployeeRequest) => payload,
    ({ isRoleBought }) => Boolean(isRoleBought),
  );
  deleteEmployee = (payload: { member: Member; loader: Loader }) =>
    ({ type: EmployeesActions.DeleteEmployee, payload }) as const;
  errorEmployee = (payload: unknown) => ({ type: EmployeesActions.ErrorEmployee, payload }) as const;
  getMemberHistory = (payload: MemberCallsLoad) =>
    ({ type: EmployeesActions.GetMemberHistory, payload }) as const;
  getEmployee = (payload: { productId: string; memberId: string }) =>
    ({ type: EmployeesActions.GetEmployee, payload }) as const;
  resetEmployee = () => ({ type: EmployeesActions.ResetEmployee }) as const;
  setEmployeeSort = (payload: EmployeeSort) => ({ type: EmployeesActions.SetEmployeeSort, payload }) as const;
  moveMemberToGroup = (payload: MemberMove) =>
    ({ type: EmployeesActions.MoveMemberToGroup, payload }) as const;
  moveMemberToNewGroup = ({ isResetGroups = false, ...request }: NewGroupsOfMember) =>
    ({ type: EmployeesActions.moveMemberToNewGroup, payload: { ...request, isResetGroups } }) as const;
  leaveGroup = (payload: GroupLeave) => ({ type: EmployeesActions.LeaveGroup, payload }) as const;
  joinGroups = (payload: GroupsJoining) => ({ type: EmployeesActions.JoinGroups, payload }) as const;
}

export const employeesAC = new EmployeesActionCreator();
