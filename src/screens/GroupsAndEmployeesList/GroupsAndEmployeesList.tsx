/*
 * Joins the parts of the screen: it requests the groups and members, draws the filtered groups
 * from the store as cards, and gives all cards one set of actions for navigation, the member menu
 * and dragging. The state of a drag lives in useMemberMoves; its target opens the sheet, and the
 * sheet answers through finish or cancel. The check for money, isBlocked, is written once here and
 * handed to the moves and the menu too. While an onboarding hint is up, placeholders stand where
 * the cards would be.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { SkippedStep } from '@/blocks/SkippedStep';
import { LoadState, MainLoader, Page, PageScroll, TextLoader } from '@/components';
import { useHandler } from '@/components/hooks';
import { ETextColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { aniNumbersAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import {
  type GroupListEntry,
  type GroupMemberEntry,
  getAccount,
  getFilteredGroups,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { CardActions } from './EmployeesGroup';
import { GroupCards } from './GroupCards';
import { MemberMenu, type MenuOfMember } from './MemberMenu';
import { MoveSheet } from './MoveSheet';
import { GroupsOnboarding } from './Onboarding';
import { SearchHeader } from './SearchHeader';
import { useGroupSearch } from './useGroupSearch';
import { useGroupsOnboarding } from './useGroupsOnboarding';
import { useMemberMoves } from './useMemberMoves';

/**
 * Built once outside the component, so that useSelector gets the same selector at each render.
 */
const selectState = selectRequestState(ILoaderName.GroupList);
const PLACEHOLDERS = [0, 1, 2, 3, 4, 5, 6, 7];

/** All groups as cards, among which employees are dragged: to another place, another priority, another group. */
export function GroupsAndEmployeesList(props: ScreenProps<'GroupsAndEmployeesList'>) {
  const { navigation, route } = props;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const account = useSelector(getAccount);
  const accountReading = useAccountReading();
  const filteredGroups = useSelector(getFilteredGroups);
  const requestState = useSelector(selectState);
  const search = useGroupSearch();
  const onboarding = useGroupsOnboarding(navigation);
  const [isBlockedModalVisible, setIsBlockedModalVisible] = useState(false);
  // Holds the member and the group as they were when the menu was opened; undefined means it is
  // closed.
  const [menu, setMenu] = useState<MenuOfMember>();

  // Serves the first load, the pull to refresh and the return from adding employees. Without a
  // product id there is nothing to ask for, so it does nothing; the effect below calls it again
  // once the id arrives or changes.
  const getData = useHandler(() => {
    if (!productId) return;
    dispatch(aniNumbersAC.loadAniNumbersStart(productId));
    dispatch(productAC.getProductRoles(productId));
    dispatch(employeesAC.getEmployees({ productId }));
    dispatch(employeesAC.getGroups({ productId }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another exchange has other groups
  useEffect(getData, [getData, productId]);
  // Without a product id getData would return at once, so a refresh or a retry reads the account
  // again instead.
  const refresh = productId ? getData : accountReading.readAgain;
  // addListener returns its own unsubscribe function, which the effect passes on as its cleanup.
  // Leaving the screen closes the notice, so it isn't still open on the way back.
  useEffect(() => navigation.addListener('blur', () => setIsBlockedModalVisible(false)), [navigation]);

  /** Without money nothing changes. */
  const isBlocked = () => {
    // Asking has an effect: when funds are short, this also opens the notice. Call it at the
    // moment of an action, never while rendering. An account that isn't loaded yet doesn't block.
    if (account?.isInsufficientFunds) setIsBlockedModalVisible(true);
    return account?.isInsufficientFunds ?? false;
  };

  const moving = useMemberMoves(isBlocked);

  // The check comes first, so a blocked attempt is neither reported nor navigated. The header
  // opens tab 0, the onboarding tab 1.
  const handleAddUserClick = (tabIndex: 0 | 1) => {
    if (isBlocked()) return;
    AnalyticsService.reportEvent(TEvent.Groups_Add_New);
    navigation.navigate('NewEmployees', {
      tabIndex,
      // NewEmployees gets this function as a route parameter; when it is called, the lists are
      // requested again.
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
  // A row knows only the id of its group, while the menu needs the whole entry. If the group is no
  // longer among the filtered ones, no menu opens.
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
  // Created at the first render and kept, so that the memoised cards see an unchanged prop.
  // Whatever goes in here is used for the life of the screen: a plain function would go on seeing
  // the values of the first render, which is why the handlers above are wrapped in useHandler.
  const [actions] = useState<CardActions>(() => ({
    ...moving.gesture,
    show,
    openMenu,
    edit,
    goToSelectEmployee,
    step: moving.step,
  }));

  const { text, filterString, isLoading, onChangeSearch } = search;
  // Names would shine through behind a hint's words.
  const isCovered = onboarding.isBeforeShown || onboarding.isAfterShown;
  // Tells a search without matches from an exchange without groups. It is tested before the load
  // state below, which would otherwise say that there are no groups at all.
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
          <GroupCards groups={filteredGroups} filterString={filterString} moving={moving} actions={actions} />
        )}
      </PageScroll>
      {isLoading && <MainLoader isContained />}

      <MoveSheet target={moving.target} onFinish={moving.finish} onClose={moving.cancel} />
      <MemberMenu
        menu={menu}
        filterString={filterString}
        isBlocked={isBlocked}
        onClose={() => setMenu(undefined)}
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

/**
 * Used both as the loading skeleton and as the cover behind a hint. The height of 64 adds up from
 * the two lines, the gap and the padding: 11 + 20 + 6 + 16 + 11, and equals the least height of a
 * closed card's head.
 */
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
