/*
 * Opens an action sheet for the member whose row was pressed long, and can take him out of that
 * group. The sheet is visible as long as menu is set, so closing it is up to the parent through
 * onClose. A removal builds a new list of groups from the store and dispatches it together with
 * the id of the group that changed.
 */
import { useDispatch, useStore } from 'react-redux';
import { VeltoActionSheet } from '@/components';
import { TImage } from '@/components/images';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import { changeMembers } from '@/store/employees/changeMembers';
import { type GroupListEntry, type GroupMemberEntry, getGroupsList } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { MemberItem } from './MemberItem';
import { isPseudoGroup } from './moves';

/** Whose menu is open, and in which group. */
export interface MenuOfMember {
  member: GroupMemberEntry;
  group: GroupListEntry;
}

interface MemberMenuProps {
  menu?: MenuOfMember;
  filterString?: string | null;
  isBlocked: () => boolean;
  onClose: () => void;
}

/** What can be done with one member of a group. */
export function MemberMenu({ menu, filterString, isBlocked, onClose }: MemberMenuProps) {
  const dispatch = useDispatch();
  // The store is read only at the press, so the change starts from the groups as they are then,
  // not from the entry the menu was opened with.
  const { getState } = useStore<RootState>();

  const removeMemberOfGroup = () => {
    if (!menu) return;
    const { member, group } = menu;
    // The sheet closes before the check, because isBlocked may open a notice of its own. A blocked
    // removal ends there, unreported.
    onClose();
    if (isBlocked()) return;
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Remove);
    const groups = changeMembers(getGroupsList(getState()), group.id, (members) =>
      members.filter(({ id }) => id !== member.id),
    );
    dispatch(employeesAC.changeGroups(groups, [group.id]));
  };

  // A pseudo group has nothing to be excluded from, so its sheet shows only the member and no
  // buttons.
  return (
    <VeltoActionSheet
      visible={menu !== undefined}
      onRequestClose={onClose}
      header={menu && <MemberItem member={menu.member} filterString={filterString} />}
      btns={
        menu && !isPseudoGroup(menu.group)
          ? [
              {
                title: texts.employees.excludeFromGroup,
                icon: TImage.exclude,
                confirm: true,
                confirmTitle: texts.employees.excludeConfirm(menu.group.name),
                confirmBtnTitle: texts.employees.exclude,
                onPress: removeMemberOfGroup,
              },
            ]
          : []
      }
    />
  );
}
