import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { initialConfigurationReject as SkippedStep } from '@/blocks/SkippedStep';
import {
  EAlert,
  IButtonType,
  LoadState,
  MainLoader,
  Page,
  PageScroll,
  TextLoader,
  ToastService,
  VeltoActionSheet,
  VeltoAlertManager,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { ETextColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { aniNumbersAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { changeMembers } from '@/store/employees/changeMembers';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import {
  type GroupListEntry,
  type GroupMemberEntry,
  getAccount,
  getFilteredGroups,
  getGroups,
  getGroupsList,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { type CardActions, EmployeesGroup } from './EmployeesGroup';
import { renderMemberItem as MemberItem } from './MemberItem';
import { MoveSheet, type Target } from './MoveSheet';
import { getDrawnBlocks, isByPriority, isPseudoGroup, moveEmployee, type Spot } from './moves';
import { GroupsOnboarding } from './Onboarding';
import { SearchHeader } from './SearchHeader';
import { useGroupSearch } from './useGroupSearch';
import { useGroupsOnboarding } from './useGroupsOnboarding';
import { DropLine, FloatingRow, useMemberDrag } from './useMemberDrag';

const selectState = selectRequestState(ILoaderName.GroupList);
const PLACEHOLDERS = [0, 1, 2, 3, 4, 5, 6, 7];
const TOAST_MS = 2000;

/** All groups as cards, among which employees are dragged: to another place, another priority, another group. */
export function GroupsAndEmployeesList(props: ScreenProps<'GroupsAndEmployeesList'>) {
  const { navigation, route } = props;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId);
  const account = useSelector(getAccount);
  const accountReading = useAccountReading();
  const filteredGroups = useSelector(getFilteredGroups);
  const requestState = useSelector(selectState);
  const search = useGroupSearch();
  const onboarding = useGroupsOnboarding(navigation);
  const [isBlockedModalVisible, setIsBlockedModalVisible] = useState(false);
  const [target, setTarget] = useState<Target>();
  const [menu, setMenu] = useState<{ member: GroupMemberEntry; group: GroupListEntry }>();

  const getData = useHandler(() => {
    if (!productId) return;
    dispatch(aniNumbersAC.loadAniNumbersStart(productId));
    dispatch(productAC.getProductRoles(productId));
    dispatch(employeesAC.getEmployees({ productId }));
    dispatch(employeesAC.getGroups({ productId }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another exchange has other groups
  useEffect(getData, [getData, productId]);
  const refresh = productId ? getData : accountReading.readAgain;
  useEffect(() => navigation.addListener('blur', () => setIsBlockedModalVisible(false)), [navigation]);

  /** Without money nothing changes. */
  const isBlocked = () => {
    if (account?.isInsufficientFunds) setIsBlockedModalVisible(true);
    return account?.isInsufficientFunds ?? false;
  };

  const move = (member: GroupMemberEntry, from: Spot, to: Spot, stays = false) => {
    if (isBlocked()) return;
    const groups = getGroups(getState());
    const moved = moveEmployee(groups, { member, from, to, stays });
    if (!moved) return;
    AnalyticsService.reportEvent(stays ? TEvent.Groups_Employee_Add : TEvent.Groups_Employee_Move);
    dispatch(employeesAC.changeGroups(moved.groups, moved.changed));
    const find = (groupId: string) => groups.find(({ id }) => id === groupId);
    const activeGroup = find(from.groupId);
    const targetGroup = from.groupId === to.groupId ? undefined : find(to.groupId);
    if (activeGroup) {
      dispatch(
        employeesAC.moveMemberToGroup({ member: moved.member, targetGroup, activeGroup, move: stays }),
      );
    }
  };

  const closeMoveModal = useHandler(() => {
    setTarget(undefined);
    reset();
  });
  const finish = (chosen: Target, stays: boolean) => {
    move(chosen.drag.member, chosen.drag.from, chosen.to, stays);
    closeMoveModal();
  };
  const {
    active: drag,
    list,
    line,
    reset,
    gesture,
  } = useMemberDrag(filteredGroups, (dropped, to) => {
    const { member, from } = dropped;
    const group = filteredGroups.find(({ id }) => id === to.groupId);
    const isThere = group?.members?.some(({ id }) => id === member.id);
    if (!group || to.groupId === from.groupId || isThere) {
      if (to.groupId === from.groupId) move(member, from, to);
      else if (isThere) ToastService.getInstance().show(texts.employees.alreadyExist, TOAST_MS);
      return reset();
    }
    const chosen = { drag: dropped, to, group };
    if (Device.isIOS || !isPseudoGroup(group)) return setTarget(chosen);
    VeltoAlertManager.addAlert({
      id: EAlert.prompt,
      content: texts.employees.excludeFromAllGroups,
      onRequestClose: closeMoveModal,
      buttons: [
        { title: texts.global.cancel, type: IButtonType.empty, onPress: closeMoveModal },
        { title: texts.employees.exclude, type: IButtonType.warning, onPress: () => finish(chosen, false) },
      ],
    });
  });

  /** The arrow keys and screen readers move by one place, at the end of a priority into the next one. */
  const step = (member: GroupMemberEntry, from: Spot, way: -1 | 1) => {
    const group = filteredGroups.find(({ id }) => id === from.groupId);
    if (!group) return;
    const blocks = getDrawnBlocks(group);
    const index = from.index + way;
    if (blocks[from.block]?.employees[index]) return move(member, from, { ...from, index });
    const block = from.block + way;
    if (!isByPriority(group) || block < 0) return;
    move(member, from, { ...from, block, index: way > 0 ? 0 : blocks[block].employees.length });
  };

  const handleAddUserClick = (tabIndex: 0 | 1) => {
    if (isBlocked()) return;
    AnalyticsService.reportEvent(TEvent.Groups_Add_New);
    navigation.navigate('NewEmployees', {
      tabIndex,
      onSubmit: () => {
        onboarding.checkAfter();
        getData();
      },
    });
  };

  const show = useHandler(({ id }: GroupMemberEntry) => {
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Show);
    navigation.navigate('EmployeeCardNew', { memberId: id });
  });
  const openMenu = useHandler((member: GroupMemberEntry, groupId: string) => {
    AnalyticsService.reportEvent(TEvent.Groups_Employee_LongTap);
    const group = filteredGroups.find(({ id }) => id === groupId);
    if (group) setMenu({ member, group });
  });
  const edit = useHandler((group: GroupListEntry) => {
    AnalyticsService.reportEvent(TEvent.Groups_Change);
    navigation.navigate('EditGroup', { group });
  });
  const goToSelectEmployee = useHandler(({ id }: GroupListEntry) => {
    if (isBlocked()) return;
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Add);
    navigation.navigate('AddEmployeesToGroup', { groupId: id });
  });
  const stepByKey = useHandler(step);
  const [actions] = useState<CardActions>(() => ({
    ...gesture,
    show,
    openMenu,
    edit,
    goToSelectEmployee,
    step: stepByKey,
  }));

  const removeMemberOfGroup = () => {
    if (!menu) return;
    const { member, group } = menu;
    setMenu(undefined);
    if (isBlocked()) return;
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Remove);
    const groups = changeMembers(getGroupsList(getState()), group.id, (members) =>
      members.filter(({ id }) => id !== member.id),
    );
    dispatch(employeesAC.changeGroups(groups, [group.id]));
  };

  const { text, filterString, isLoading, onChangeSearch } = search;
  // Names would shine through behind a hint's words.
  const isCovered = onboarding.isBeforeShown || onboarding.isAfterShown;
  const isNothingFound = Boolean(filterString) && filteredGroups.length === 0;

  return (
    <Page
      header={<SearchHeader text={text} onChange={onChangeSearch} onAdd={() => handleAddUserClick(0)} />}
      scrolls={false}
    >
      <PageScroll onRefresh={refresh}>
        {isCovered ? (
          <Placeholders />
        ) : isNothingFound ? (
          <View style={styles.nothing}>
            <VeltoText style={styles.nothingText}>
              {texts.global.noSearchResults(filterString ?? '')}
            </VeltoText>
          </View>
        ) : filteredGroups.length === 0 ? (
          // Cards that are there stay while the lists are read anew: they would close under the finger.
          <LoadState
            state={productId ? requestState : accountReading.state}
            onRetry={refresh}
            skeleton={<Placeholders />}
            emptyText={texts.employees.noGroups}
          />
        ) : (
          <View ref={list} collapsable={false} style={styles.cards}>
            {filteredGroups.map((group, index) => (
              <EmployeesGroup
                key={group.id}
                group={group}
                level={filteredGroups.length - index}
                filterString={filterString}
                isDragging={drag !== undefined}
                activeId={drag?.from.groupId === group.id ? drag.member.id : undefined}
                actions={actions}
              />
            ))}
            <DropLine ref={line} />
            {drag && <FloatingRow drag={drag} />}
          </View>
        )}
      </PageScroll>
      {isLoading && <MainLoader isContained />}

      <MoveSheet target={target} onFinish={finish} onClose={closeMoveModal} />
      <VeltoActionSheet
        visible={menu !== undefined}
        onRequestClose={() => setMenu(undefined)}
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
      <SkippedStep skipped={route.params?.initialConfigurationReject} />
      <GroupsOnboarding {...onboarding} onCreate={() => handleAddUserClick(1)} />
      <NoticeDialog
        type="blockEdit"
        isVisible={isBlockedModalVisible}
        onRequestClose={() => setIsBlockedModalVisible(false)}
      />
    </Page>
  );
}

const Placeholders = () => (
  <View style={styles.cards}>
    {PLACEHOLDERS.map((place) => (
      <View key={place} style={styles.placeholder}>
        <TextLoader height={20} width="50%" />
        <TextLoader height={16} width="70%" />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { gap: 12 },
  placeholder: {
    ...StylesHelper.whiteCard,
    gap: 6,
    height: 64,
    padding: 11,
  },
  nothing: { ...StylesHelper.whiteCard, padding: 16 },
  nothingText: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: ETextColors.hint },
});
