/*
 * Shows the members of one group and lets them be dragged into another order. Each drop is kept as
 * a local move, and the moves are laid over the members in the store to get the rows on the
 * screen, so newly read members do not wipe out what was dragged. Saving lays the same moves over
 * the stored groups, dispatches the result and empties the moves. That happens on leaving, on
 * turning away and before the group's editor opens.
 */
import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { Loadable, Page } from '@/components';
import { useHandler, useTurningAway } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateSuccess } from '@/server/loaders';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { employeesAC } from '@/store/actionCreatorIndex';
import { changeMembers, layMembers, type MembersChange } from '@/store/employees/changeMembers';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { readAgain } from '@/store/requests/stale';
import {
  getAccount,
  getGroups,
  getGroupsList,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { EditableEmployeeListView } from './EditableEmployeeListView';
import { dropMember, toRows } from './memberOrder';

const selectState = selectRequestState(ILoaderName.GroupList);
/**
 * One shared array: a new [] at each render would change members each time and make both memos
 * below work again.
 */
const nobody: [] = [];

/** In which order the exchange rings the members of a group. */
export function EditableEmployeeList({ navigation, route }: ScreenProps<'EditableEmployeeList'>) {
  // Only the id is taken from the route. The group itself is looked up in the store, so it is
  // undefined until it has been read or once it is gone.
  const groupId = route.params.group.id;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId);
  const account = useSelector(getAccount);
  const group = useSelector(getGroups).find(({ id }) => id === groupId);
  const requestState = useSelector(selectState);
  const canEdit = usePermission(PERMISSION.EDIT_GROUP);
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  // Does nothing without a product id. Loadable calls it again for a retry.
  const load = useHandler(() => {
    if (productId) dispatch(employeesAC.getGroups({ productId }));
  });
  useEffect(load, [load]);
  const leave = useHandler(() => {
    // Somebody has deleted it: the lists that lead here still show it.
    const isGone = !group && isRequestStateSuccess(requestState);
    // A missing group means a deleted one only after a successful read; during loading or after a
    // failure its absence proves nothing.
    if (isGone && productId) readAgain(['groupPages'], productId, getState()).forEach(dispatch);
  });
  // The effect does no work itself: leave is its cleanup and runs when the screen is unmounted.
  useEffect(() => leave, [leave]);

  const algorithm = group?.dial_alg_group;
  const members = group?.members ?? nobody;
  // A move holds the whole list before and after one drop. The second drop takes as its opened
  // list the one that the first drop led to, so their sequence matters.
  const [moves, setMoves] = useState<readonly MembersChange[]>([]);
  const sorted = useMemo(() => layMembers(moves, members), [moves, members]);
  const rows = useMemo(() => toRows(sorted, algorithm), [sorted, algorithm]);

  // Emptying the moves makes a repeated call harmless: after a save from openGroupChangeScreen,
  // the one at unmounting finds none and returns.
  const save = useHandler(() => {
    if (!canEdit || moves.length === 0) return;
    // The moves are laid over the list that the store holds at this moment, not over the rows
    // drawn last.
    const groups = changeMembers(getGroupsList(getState()), groupId, (current) => layMembers(moves, current));
    dispatch(employeesAC.changeGroups(groups, [groupId]));
    setMoves([]);
  });
  // There is no button for it: the order is saved whichever way the screen is left.
  useEffect(() => save, [save]);
  useTurningAway(save);
  useOtherExchange(() => navigation.goBack());

  // Handed to the group's editor: after a deletion this screen has nothing left to show.
  const leaveDeleted = (isDeleted: boolean) => {
    if (isDeleted) navigation.goBack();
  };
  const openGroupChangeScreen = () => {
    // Comes before the check of the funds, so the order is saved even when the notice opens
    // instead of the editor.
    save();
    if (account?.isInsufficientFunds) setIsNoticeShown(true);
    else if (group) navigation.navigate('EditGroup', { group, onEditGroupSuccess: leaveDeleted });
  };

  return (
    <Page
      title={texts.employees.groupChange}
      transparentWATS
      rightNavBarItem={{
        title: texts.global.change,
        disabled: !canEdit || !group,
        onPress: openGroupChangeScreen,
      }}
    >
      <Loadable data={group} state={requestState} onRetry={load} emptyText={texts.group.notFound}>
        {(shown) => (
          <EditableEmployeeListView
            group={shown}
            rows={rows}
            canEdit={canEdit}
            onReorder={(reordered, to) =>
              setMoves([...moves, { opened: sorted, edited: dropMember(reordered, to) }])
            }
            openCard={({ id }) => navigation.navigate('EmployeeCardNew', { memberId: id })}
          />
        )}
      </Loadable>
      <NoticeDialog
        type="blockInsufficientFundsMembers"
        isVisible={isNoticeShown}
        onRequestClose={() => setIsNoticeShown(false)}
      />
    </Page>
  );
}
