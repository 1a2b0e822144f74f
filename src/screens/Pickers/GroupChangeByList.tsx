/*
 * Offers the groups from the store and hands the id of the chosen one to onSuccess. Groups that
 * already have the employee among their members stay in the list but are fixed, so he can see them
 * and not pick them.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { ChoicePage } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getNotEmptyGroups } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { useGroupsReload } from './useGroupsReload';
import { useHandBack } from './useHandBack';

/** Chooses the group that an employee moves to: his own are out of reach. */
export function GroupChangeByList({ navigation, route: { params } }: ScreenProps<'GroupChangeByList'>) {
  const { title = texts.employees.groupChange, memberId, onSuccess } = params;
  const groups = useSelector(getNotEmptyGroups);
  const handBack = useHandBack(navigation);
  // A group without a list of members leaves isFixed undefined and can be chosen. The memo depends
  // on memberId too, since the same groups give other fixed rows for another employee.
  const items = useMemo(
    () =>
      groups.map(({ id, name, members }) => ({
        id,
        text: name,
        isFixed: members?.some((member) => member.id === memberId),
      })),
    [groups, memberId],
  );

  // Nothing is marked at the start, because this is a move and not a setting. onSuccess takes a
  // list, so the single id is wrapped: group 3 arrives as ["3"].
  return (
    <ChoicePage
      title={title}
      searchFor={texts.group.name}
      items={items}
      selected={[]}
      onApply={([id]) => handBack(() => onSuccess([String(id)]))}
      emptyText={texts.employees.noGroups}
      {...useGroupsReload()}
    />
  );
}
