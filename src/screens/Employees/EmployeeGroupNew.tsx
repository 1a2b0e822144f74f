/*
 * Shows one of two lists, chosen by the route's params: the members of a group if the group comes
 * with members, otherwise the groups passed for an employee. The lists themselves come from the
 * params; the store only adds the groups' numbers, for which the groups are read on opening. A
 * press on a member opens his card, a press on a group its order of members.
 */
import { useEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { LongList, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getGroupsList, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EmployeeRow, GroupRow, PERSON_TEXT_START } from './Rows';

/**
 * Shared, so that missing groups do not give the memo below a new array at every render.
 */
const noGroups: [] = [];
const doNothing = () => undefined;
/**
 * The rows come with the route, so there is no loading to wait for and nothing to retry: the state
 * is always success.
 */
const listProps = {
  getKey: ({ id }: { id: string }) => id,
  state: RequestState.success,
  onRetry: doNothing,
};

/** The groups that an employee belongs to, or the members of a group. */
export function EmployeeGroupNew({ navigation, route: { params } }: ScreenProps<'EmployeeGroupNew'>) {
  const { title = texts.employees.groupChange, group, navigationDisable = false } = params;
  const groupsMember = params.groupsMember ?? noGroups;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  // Until the store holds a group, its row has no number; once the list changes, the rows are put
  // together again with it.
  const groups = useSelector(getGroupsList);

  useEffect(() => {
    if (productId) dispatch(employeesAC.getGroups({ productId }));
  }, [dispatch, productId]);

  // An employee's record names his groups without their numbers.
  const groupRows = useMemo(
    () =>
      groupsMember.map(({ id, name }) => ({
        id,
        name,
        extension: groups.find((stored) => stored.id === id)?.extension,
      })),
    [groupsMember, groups],
  );

  // Handed to the group's editor, so that nobody returns to the members of a deleted group.
  const leaveDeleted = (isDeleted: boolean) => {
    if (isDeleted) navigation.goBack();
  };
  // Without a group this is undefined, and the page has no button for changing it.
  const edit = group && {
    title: texts.global.change,
    onPress: () => navigation.navigate('EditGroup', { group, onEditGroupSuccess: leaveDeleted }),
  };
  // An empty array of members still chooses the first list, as only a missing one is falsy. With
  // navigationDisable the button goes and the group rows lose their press, but members can still
  // be opened.
  return (
    <Page title={title} rightNavBarItem={navigationDisable ? undefined : edit} scrolls={false}>
      {group?.members ? (
        <LongList
          {...listProps}
          items={group.members}
          Row={EmployeeRow}
          rowProps={{
            isPlain: true,
            onPress: ({ id }) => navigation.navigate('EmployeeCardNew', { memberId: id }),
          }}
          lineStart={PERSON_TEXT_START}
        />
      ) : (
        <LongList
          {...listProps}
          items={groupRows}
          Row={GroupRow}
          rowProps={{
            onPress: navigationDisable
              ? undefined
              : ({ id }) => navigation.navigate('EditableEmployeeList', { group: { id } }),
          }}
        />
      )}
    </Page>
  );
}
