import { createSelector } from '@reduxjs/toolkit';
import type { EAutoAttendantAction, Member } from '@/server/operations/models';
import { compareBy } from '@/server/operations/numberSorting';
import type { RootState } from '../state';
import type { EmployeeSort } from './state';

export { compareByName, compareByStatus } from './compare';

export const BY_NAME: EmployeeSort = { field: 'name', direction: 'ASC' };

/** The exchange's own account among the employees. */
const ADMIN = 'admin';

/** All employees of the chosen product. */
export const getEmployees = ({ graphAPI }: RootState) => graphAPI.data.members;

/** Whose personal secretaries forward calls to an employee or a group. The exchange lets either be deleted all the same. */
export const findForwarding = (members: readonly Member[], action: EAutoAttendantAction, id: string) =>
  members.filter(({ auto_secretary }) =>
    auto_secretary.rules.some(
      ({ active, execute }) => active && execute?.action === action && String(execute.param) === id,
    ),
  );

/** The employees of the tab, as far as its pages are loaded. */
export const getEmployeesList = ({ graphAPI }: RootState) => graphAPI.data.membersList.list;

/** How many places are taken. */
export const countEmployees = (members: readonly Member[]) =>
  members.filter(({ name }) => name !== ADMIN).length;

export const getEmployeesCount = createSelector(
  [getEmployees],
  (members) => members && countEmployees(members),
);

export const getEmployeesPage = ({ graphAPI }: RootState) => graphAPI.data.membersList.page;

/** By name until another order is chosen. */
export const getEmployeeSort = ({ employees }: RootState) => employees.sort ?? BY_NAME;

const FIRST_PAGE = 20;

/** Sorting thousands of names to show twenty would hold up the tab. */
function findFirstByName(members: readonly Member[], count: number): Member[] {
  const first: Member[] = [];
  for (const member of members) {
    const isBefore = (other: Member) => (member.name ?? '').localeCompare(other.name ?? '', 'ru') < 0;
    if (first.length === count && !isBefore(first[count - 1])) continue;
    const place = first.findIndex(isBefore);
    first.splice(place < 0 ? first.length : place, 0, member);
    if (first.length > count) first.pop();
  }
  return first;
}

/** How the tab's list begins, before its first page has come; nothing where it isn't in its usual order. */
export const getFirstEmployees = createSelector(
  [getEmployees, getEmployeeSort],
  (members, { field, direction }) =>
    field === BY_NAME.field && direction === BY_NAME.direction
      ? findFirstByName(members ?? [], FIRST_PAGE)
      : [],
);

/** The employee whose form is open. */
export const getSingleEmployee = ({ graphAPI }: RootState) => graphAPI.data.memberDetail;

/** An employee's calls of the last month. */
export const getMemberHistoryData = ({ graphAPI }: RootState) => graphAPI.data.memberHistoryData;

export const getRoleList = ({ graphAPI }: RootState) => graphAPI.data.roles;

export const getEmployeeSearchPhrase = ({ feature }: RootState) => feature.employees.searchPhrase;

/** An employee in a list to choose from. Two may share a name: their internal numbers tell them apart. */
export const toEmployeeChoice = ({ id, name, extension }: Pick<Member, 'id' | 'name' | 'extension'>) => ({
  id,
  text: name ?? '',
  description: extension ?? undefined,
});

const compareNames = compareBy<Member>(({ name }) => name);

/** The selector of everyone who could still join the group. */
export const getNoGroupEmployees = (groupId?: string) =>
  createSelector([getEmployees], (members) =>
    (members ?? []).filter(({ groups }) => !groups?.some(({ id }) => id === groupId)).sort(compareNames),
  );
