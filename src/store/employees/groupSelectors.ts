import { createSelector } from '@reduxjs/toolkit';
import { toBlocks } from '@/server/operations/groupMapper';
import type { Group, GroupBlock, GroupMember, Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import type { RootState } from '../state';
import { compareByName } from './compare';
import { getEmployees } from './selectors';

export interface GroupMemberEntry extends GroupMember {
  /** Of an employee without a group. */
  autoSecretaryStatus?: Member['auto_secretary']['status'];
  /** Set while a search runs: whether this member is among what was found. */
  isVisible?: boolean;
}

/** A group as the lists show it: its members in their order, and by priority. */
export interface GroupListEntry extends Group {
  members?: GroupMemberEntry[] | null;
  blocks: GroupBlock<GroupMemberEntry>[];
}

const { emptyGroup } = EEmptyGroup;

/** What is searched for in the groups' list. */
export const getEmployeesFilter = ({ employees }: RootState) => employees.filter;

export const getGroupsList = ({ graphAPI }: RootState) => graphAPI.data.groups;

/** The groups in which nobody would take calls any more without this employee. */
export const findEmptied = (groups: readonly Group[], memberId: string): Group[] =>
  groups.filter(({ members }) => {
    const active = members?.filter(({ active }) => active !== false) ?? [];
    return active.length === 1 && active[0].id === memberId;
  });

/** Whether a group is known to have nobody who would take its calls. */
export const isUnmanned = (groups: readonly Group[], groupId: unknown): boolean =>
  groups.some(
    ({ id, members }) => Number(id) === Number(groupId) && members?.every(({ active }) => active === false),
  );

/** The groups of the Employees tab, as far as its pages are loaded. */
export const getGroupsByList = ({ graphAPI }: RootState) => graphAPI.data.groupsList.list;

export const getGroupsPage = ({ graphAPI }: RootState) => graphAPI.data.groupsList.page;

export const getWidgetGroupsByList = ({ graphAPI }: RootState) => graphAPI.data.widgetsWATSGroups?.list;

export const getGroupById = (groupId?: string) => (state: RootState) =>
  getGroupsList(state)?.find(({ id }) => id === groupId);

const toEntry = (group: Group, members: GroupMemberEntry[]): GroupListEntry => ({
  ...group,
  members,
  blocks: toBlocks(members),
});

/** Gathers the employees without a group, as if they were one. */
function gatherOthers(employees: readonly Member[]): GroupListEntry[] {
  const members = employees.flatMap(({ id, name, groups, extension, auto_secretary }, index) =>
    groups?.length
      ? []
      : [
          {
            id,
            name,
            priority: '1',
            order: String(index),
            extension,
            autoSecretaryStatus: auto_secretary?.status,
          },
        ],
  );
  const group = { id: emptyGroup, name: texts.employees.noGroup, blocks: [] };
  return members.length ? [toEntry(group, members)] : [];
}

/** Fills a group in from the employees. A group that didn't change keeps its entry while others do. */
const getGroupFormatter = createSelector([getEmployees], (employees) => {
  const extensions = new Map(employees.map(({ id, extension }) => [id, extension]));
  const entries = new WeakMap<Group, GroupListEntry>();

  return (group: Group): GroupListEntry => {
    const known = entries.get(group);
    if (known) return known;
    const members = (group.members ?? [])
      .map((member) => ({ ...member, extension: extensions.get(member.id) ?? member.extension }))
      .sort((a, b) => Number(a.order) - Number(b.order));
    const entry = toEntry(group, members);
    entries.set(group, entry);
    return entry;
  };
});

const getOthers = createSelector([getEmployees], gatherOthers);

/** The groups with their members, then the employees without a group. */
export const getGroups = createSelector(
  [getGroupsList, getEmployees, getGroupFormatter, getOthers],
  (groups, employees, format, others): GroupListEntry[] => {
    if (!employees.length) return groups;
    const entries = groups.filter(({ id, members }) => id && members).map(format);
    return entries.some(({ id }) => id === emptyGroup) ? entries : [...entries, ...others];
  },
);

interface Searched {
  name?: string | null;
  extension?: string | null;
}

/** Shows of each group that was found the members that were, or all when the group itself was. */
function search(groups: readonly GroupListEntry[], phrase: string): GroupListEntry[] {
  const sought = phrase.toLowerCase();
  const isFound = ({ name, extension }: Searched) =>
    [name, extension].some((text) =>
      String(text ?? '')
        .toLowerCase()
        .includes(sought),
    );
  return groups.flatMap((group) => {
    const isGroupFound = isFound(group);
    if (!isGroupFound && !group.members?.some(isFound)) return [];
    const blocks = group.blocks.map((block) => ({
      ...block,
      employees: block.employees.map((member) => ({ ...member, isVisible: isGroupFound || isFound(member) })),
    }));
    return [{ ...group, blocks }];
  });
}

export const getFilteredGroups = createSelector([getEmployeesFilter, getGroups], ({ name }, groups) =>
  name ? search(groups, name) : [...groups].sort(compareByName([emptyGroup])),
);

const withoutOthers = (groups: readonly GroupListEntry[]) => groups.filter(({ id }) => id !== emptyGroup);

/** All real groups, also those without members: only the entry for employees without a group is left out. */
export const getNotEmptyGroups = createSelector([getGroups], (groups) =>
  withoutOthers(groups).sort(compareByName()),
);
