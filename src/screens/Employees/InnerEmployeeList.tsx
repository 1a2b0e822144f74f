/*
 * Lists the members of one group in an active and an inactive section, with ways to add, move,
 * switch on or off and remove them. The members come from the store by the group's id, so whatever
 * the dispatched actions put there shows up here. A row's openActions puts its member into
 * `chosen`, which opens the action sheet; a choice there closes the sheet and hands the member to
 * one of the handlers. Loading needs a product id and runs on opening, on retry and on refresh.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { LongList, MenuGroup, Page, VeltoActionSheet } from '@/components';
import { useHandler } from '@/components/hooks';
import { PlusIcon } from '@/components/icons';
import { EGeneralColors, StylesHelper } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { employeesAC } from '@/store/actionCreatorIndex';
import { changeMembers } from '@/store/employees/changeMembers';
import {
  type GroupMemberEntry,
  getGroups,
  getGroupsList,
  getProductId,
  needsPlanForMore,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { MemberRow } from './MemberRow';
import { PERSON_TEXT_START } from './Rows';

const { memberList, groupChange, moveToGroup } = texts.employees;
/**
 * Made once outside the component, so that useSelector gets the same function on each render.
 */
const selectState = selectRequestState(ILoaderName.GroupList);

const getId = ({ id }: GroupMemberEntry) => id;
/** Who has just joined has no mark yet. */
const isActive = ({ active }: GroupMemberEntry) => active !== false;
const GreenPlus = () => <PlusIcon fill={EGeneralColors.primary} />;

/** The members of a group, and what can be done with each of them there. */
export function InnerEmployeeList({ navigation, route: { params } }: ScreenProps<'InnerEmployeeList'>) {
  const { title = groupChange } = params;
  // Only the id is taken from the route: the group passed along is a snapshot and wouldn't follow
  // later changes in the store.
  const groupId = params.group.id;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  // Undefined until the store holds the group, and both sections are then empty. Once it is found,
  // the list is given the success state whatever the request is doing, so requestState counts only
  // while there is no group to show.
  const group = useSelector(getGroups).find(({ id }) => id === groupId);
  const requestState = useSelector(selectState);
  const canCreate = usePermission(PERMISSION.CREATE_MEMBERS);
  const [chosen, setChosen] = useState<GroupMemberEntry>();
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  // Without a product id nothing is requested, as the empty fallback above is no id to ask with.
  const load = useHandler(() => {
    if (productId) dispatch(employeesAC.getGroups({ productId }));
  });
  // Runs on mount, and again if the identity of load changes.
  useEffect(load, [load]);

  const members = group?.members;
  // Only a mark of false leads to the second section: of three members marked true, false and not
  // at all, two land in the first. Memoised on the members, so opening the sheet or the notice
  // doesn't build new arrays.
  const sections = useMemo(
    () => [
      { title: memberList.active, data: members?.filter(isActive) ?? [] },
      { title: memberList.inactive, data: members?.filter((member) => !isActive(member)) ?? [] },
    ],
    [members],
  );

  const handleRemoveFromGroup = ({ id }: GroupMemberEntry) => {
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Remove);
    dispatch(employeesAC.leaveGroup({ productId, groupId, memberId: id }));
  };
  // Takes the groups from the store at the moment of the press, not from the last render, and
  // changes just the member with the same id. A missing mark counts as active, so the first toggle
  // of a newcomer stores false.
  const handleToggleStatus = (toggled: GroupMemberEntry) => {
    const groups = changeMembers(getGroupsList(getState()), groupId, (current) =>
      current.map((member) =>
        member.id === toggled.id ? { ...member, active: !isActive(toggled) } : member,
      ),
    );
    dispatch(employeesAC.changeGroups(groups, [groupId]));
  };
  // Opening the list moves nobody: the action waits for onSuccess, which brings the chosen group
  // ids, and the present group goes along as fromGroupId.
  const openGroupListScreen = ({ id }: GroupMemberEntry) =>
    navigation.navigate('GroupChangeByList', {
      title: texts.group.groupChoice,
      memberId: id,
      onSuccess: (groupIds) => {
        AnalyticsService.reportEvent(TEvent.Groups_Employee_Remove);
        dispatch(
          employeesAC.moveMemberToNewGroup({ productId, memberId: id, groupIds, fromGroupId: groupId }),
        );
      },
    });

  // The count is 0 as long as the members aren't loaded.
  const needsPlan = useSelector((state: RootState) => needsPlanForMore(state, members?.length ?? 0));
  const create = () => {
    if (needsPlan) setIsNoticeShown(true);
    else navigation.navigate('AddEmployee', { group, isCreate: true });
  };
  // Turns a member's handler into a button's. The sheet is closed first, yet `chosen` still holds
  // the member here, since setting the state changes it only for the next render.
  const act = (action: (member: GroupMemberEntry) => void) => () => {
    setChosen(undefined);
    if (chosen) action(chosen);
  };

  return (
    <Page title={title} scrolls={false}>
      <LongList
        sections={sections}
        getKey={getId}
        Row={MemberRow}
        rowProps={{
          openActions: setChosen,
          openCard: ({ id }) => navigation.navigate('EmployeeCardNew', { memberId: id }),
        }}
        lineStart={PERSON_TEXT_START}
        header={
          <View style={styles.links}>
            <MenuGroup
              rows={[
                {
                  text: memberList.addExisting,
                  Icon: GreenPlus,
                  // Hands load over, so that the groups can be requested again from the screen
                  // where members are added.
                  onPress: () => navigation.navigate('AddEmployeesToGroup', { groupId, onSubmit: load }),
                },
                { text: memberList.create, Icon: GreenPlus, isHidden: !canCreate, onPress: create },
              ]}
            />
          </View>
        }
        state={group ? RequestState.success : requestState}
        onRetry={load}
        onRefresh={load}
      />
      <VeltoActionSheet
        visible={chosen !== undefined}
        onRequestClose={() => setChosen(undefined)}
        btnsTitle={chosen?.name}
        btns={[
          { title: moveToGroup, onPress: act(openGroupListScreen) },
          {
            title: chosen && isActive(chosen) ? memberList.deactivate : memberList.activate,
            onPress: act(handleToggleStatus),
          },
          { title: memberList.remove, color: EGeneralColors.error, onPress: act(handleRemoveFromGroup) },
        ]}
      />
      <NoticeDialog
        type="baseATS"
        isVisible={isNoticeShown}
        isOver={!needsPlan}
        onRequestClose={() => setIsNoticeShown(false)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  links: { paddingVertical: 16, paddingHorizontal: StylesHelper.screenSide },
});
