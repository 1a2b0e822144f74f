/*
 * Shows the employees or the groups of the exchange in two segments under a shared search field,
 * with a sort control for the employees. usePeople supplies the rows, the search and the loading
 * for both; this component chooses between them and handles presses. Another exchange, or another
 * screen asking for the groups, clears the search and sets the segment. Creating somebody first
 * passes the checks of the plan and of the funds, which may open a notice instead.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NoticeDialog } from '@/blocks/AccountNotice';
import { SkippedStep } from '@/blocks/SkippedStep';
import { ListSkeleton, LongList, Page, SegmentedControl, VeltoSearchPanel } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import { StylesHelper } from '@/components/theme';
import { EStackNames } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { employeesAC } from '@/store/actionCreatorIndex';
import { setSearchPhrase } from '@/store/feature/employeesSlice';
import { BY_NAME, getAccount, getProductId, needsPlanForMore } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { NoRows } from './NoRows';
import { EmployeeRow, GroupRow, PERSON_TEXT_START } from './Rows';
import { SortControl } from './SortControl';
import { usePeople } from './usePeople';

const { byList, byGroups, backIconTitle, searchPlaceholder } = texts.employees;
/**
 * The position of byGroups among the segments of the control below; the two have to stay in step.
 */
const GROUPS = 1;

const getId = ({ id }: { id: string }) => id;

/** The tab with the people of the exchange and their groups. */
export function Employees({ navigation, route: { params } }: ScreenProps<'Employees'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const account = useSelector(getAccount);
  // The param sets only the first segment here. A request that comes while the tab is already
  // mounted is handled by the effect further down.
  const [segment, setSegment] = useState(params?.isGroup ? GROUPS : 0);
  // Undefined means that no notice is open; there is one state for both, so they cannot show
  // together.
  const [notice, setNotice] = useState<'baseATS' | 'blockInsufficientFundsMembers'>();
  const isGroups = segment === GROUPS;
  const { phrase, sought, sort, employees, groups, clearSearch } = usePeople(segment);
  const canCreateEmployees = usePermission(PERMISSION.CREATE_MEMBERS, segment);
  const canCreateGroups = usePermission(PERMISSION.CREATE_GROUP, segment);

  const shown = isGroups ? groups : employees;

  // While the home screen is read anew there is no exchange for a moment.
  const shownProduct = useRef(productId);
  // The ref keeps the last exchange that really was one. Going from 7 to none and back to 7 resets
  // nothing; from 7 over none to 8 clears the search, the segment and the order. The first
  // exchange after a start without one is only remembered.
  useChange(productId, () => {
    const former = shownProduct.current;
    if (!productId || productId === former) return;
    shownProduct.current = productId;
    if (!former) return;
    clearSearch();
    setSegment(0);
    dispatch(employeesAC.setEmployeeSort(BY_NAME));
  });

  const isAskedForGroups = params?.isGroup ?? false;
  // The param is set back to false so that the next request is a change again; left at true, it
  // would not run this effect a second time. The search is cleared because its phrase would also
  // narrow the groups.
  useEffect(() => {
    if (!isAskedForGroups) return;
    navigation.setParams({ isGroup: false });
    clearSearch();
    setSegment(GROUPS);
  }, [isAskedForGroups, navigation, clearSearch]);

  // Depends on how many employees are loaded at the moment, with 0 while there are none yet.
  const needsPlan = useSelector((state: RootState) => needsPlanForMore(state, employees.items?.length ?? 0));
  // The plan is checked before the funds, so if both stand in the way only the notice about the
  // plan opens. Both checks apply to groups as well as to employees.
  const create = () => {
    if (needsPlan) return setNotice('baseATS');
    if (account?.isInsufficientFunds) return setNotice('blockInsufficientFundsMembers');
    if (isGroups) navigation.navigate('AddGroup');
    else navigation.navigate('AddEmployee', { isCreate: true });
  };

  // Shared by both lists and taken from the chosen segment. emptyText and empty exclude each
  // other: a search without a result names what was sought, a list that is empty without a search
  // gets NoRows.
  const listProps = {
    getKey: getId,
    state: shown.state,
    onRetry: shown.retry,
    // Pulling down during a search clears the phrase instead of loading the found rows again.
    onRefresh: () => {
      if (phrase) clearSearch();
      else shown.load();
    },
    hasMore: shown.hasMore,
    onMore: shown.loadMore,
    skeleton: <ListSkeleton />,
    emptyText: sought ? texts.employees.nothingFound(sought) : undefined,
    empty: sought ? undefined : <NoRows isGroups={isGroups} />,
  };

  // The differing keys make React mount a new list when the segment changes; without them one
  // LongList would be kept and its inner state would pass from the employees to the groups. The
  // closed notice still needs a type, hence the fallback to baseATS, and isOver becomes true if
  // the plan stops being needed while that notice is open.
  return (
    <Page
      isTabRoot
      scrolls={false}
      title={backIconTitle}
      rightNavBarItem={{
        icon: TImage.plus,
        disabled: !(isGroups ? canCreateGroups : canCreateEmployees),
        onPress: create,
      }}
      top={
        <View style={styles.top}>
          <VeltoSearchPanel
            placeholder={searchPlaceholder}
            searchValue={phrase}
            handleSearchChange={(text) => dispatch(setSearchPhrase(text))}
            handleSearchInputClear={clearSearch}
            stackName={EStackNames.EmployeesStack}
          />
          <SegmentedControl
            segments={[byList, byGroups]}
            currentIndex={segment}
            onChange={setSegment}
            containerMargin={StylesHelper.screenSide}
          />
          {!isGroups && (
            <SortControl
              // Another exchange begins with the usual order.
              key={productId}
              applied={sort}
              onApply={(chosen) => {
                // The order is put into the store before loading, so that it is already there when
                // the list is asked for again.
                dispatch(employeesAC.setEmployeeSort(chosen));
                employees.load();
              }}
            />
          )}
        </View>
      }
    >
      {isGroups ? (
        <LongList
          {...listProps}
          key="groups"
          items={groups.items}
          Row={GroupRow}
          rowProps={{ onPress: (group) => navigation.navigate('EditableEmployeeList', { group }) }}
        />
      ) : (
        <LongList
          {...listProps}
          key="employees"
          items={employees.items}
          Row={EmployeeRow}
          rowProps={{ onPress: ({ id }) => navigation.navigate('EmployeeCardNew', { memberId: id }) }}
          lineStart={PERSON_TEXT_START}
        />
      )}
      <NoticeDialog
        type={notice ?? 'baseATS'}
        isVisible={notice !== undefined}
        isOver={notice === 'baseATS' && !needsPlan}
        onRequestClose={() => setNotice(undefined)}
      />
      <SkippedStep skipped={params?.initialConfigurationReject} />
    </Page>
  );
}

const styles = StyleSheet.create({ top: { gap: 4, paddingVertical: 8 } });
