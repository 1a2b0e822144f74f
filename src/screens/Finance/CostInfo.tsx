/*
 * Shows the make-up of one month, either as two sums or as the same two sums for each day. The
 * month's sums come with the section, while its days are requested through a loader of their own
 * for each period and arrive in the same section. Days are requested on three occasions: the day
 * tab is chosen, the month's total changes while that tab is open, or a failed request is retried.
 * All hooks stand above the early return for an empty month, since React needs them in the same
 * order on each render.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Retry, TextLoader, VeltoSegmentControl } from '@/components';
import { useChange } from '@/components/hooks';
import { EFontWeight, ETextCategory, ETextColor, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { getMonthCostsLoader, isRequestStateError, isRequestStateLoading } from '@/server/loaders';
import { costsAC } from '@/store/actionCreatorIndex';
import type { CostSection } from '@/store/costs/selectors';
import { selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { addAmounts } from '@/texts/format';
import { Row, RowSum } from './Rows';

const { tabs, mobile, services, empty } = texts.dashboard.finance.costs;
/**
 * The order must match `CostTab` and `PaymentTab` below, which are indexes into this list.
 */
const views = [{ name: tabs.month }, { name: tabs.day }];
const CostTab = 0;
const PaymentTab = 1;

/** What a month's sum is made of: in all, or day by day. The days are asked for when somebody wants them. */
export function CostInfo({ section }: { section: CostSection }) {
  const { period, costs: days } = section;
  const dispatch = useDispatch();
  // Kept only as long as the month is open: `Cost` unmounts this component on closing, so a
  // reopened month starts with its sums.
  const [selectedTabIndex, setSelectedTabIndex] = useState(CostTab);
  const requestState = useSelector(selectRequestState(getMonthCostsLoader(period).key));

  const getMonthCosts = () => {
    // All three callers come through here, so a request that is still running is not doubled.
    if (!isRequestStateLoading(requestState)) dispatch(costsAC.loadMonthCostsStart(period));
  };
  // Days that were read while their month went on lack what came after.
  const isOver = dayjs(period).isBefore(dayjs(), 'month');
  // Held days are enough only if the month is over and they add up to its total. Days making 300
  // against a total of 300 are not requested again; against 350 they are. For the current month
  // this is false, so each change to the day tab asks anew.
  const areDaysWhole = isOver && days && addAmounts(...days.map(({ total }) => total)) === section.total;
  // A new total means that the days on show may no longer add up to it. Under the other tab
  // nothing is requested, since choosing the day tab makes the check itself.
  useChange(section.total, () => {
    if (selectedTabIndex === PaymentTab) getMonthCosts();
  });
  const handleTabChange = (index: number) => {
    setSelectedTabIndex(index);
    if (index === PaymentTab && !areDaysWhole) getMonthCosts();
  };

  // The books hold nothing of this month, not even zeros.
  if (section.calls_expenses === undefined) return <Row isEmpty title={empty} />;
  // Days already held take precedence over the request's state: they stay visible during a renewal
  // and even if it fails. The retry and the placeholder lines appear only when there are none.
  return (
    <>
      <VeltoSegmentControl
        stretch
        buttonList={views}
        activeIndex={selectedTabIndex}
        onChange={handleTabChange}
        containerStyle={styles.tabs}
      />
      {selectedTabIndex === CostTab ? (
        <MonthItem {...section} />
      ) : days ? (
        days.map((day) => (
          <View key={day.period}>
            <View style={styles.day}>
              <VeltoText
                category={ETextCategory.body}
                color={ETextColor.primary}
                weight={EFontWeight.bold}
                style={styles.date}
              >
                {day.dateFormatted}
              </VeltoText>
              <RowSum sum={day.total} />
            </View>
            <View style={styles.line} />
            <MonthItem {...day} />
          </View>
        ))
      ) : isRequestStateError(requestState) ? (
        <Retry onPress={getMonthCosts} />
      ) : (
        <View style={styles.loader}>
          <TextLoader height={15} />
          <TextLoader height={15} />
          <TextLoader height={15} />
        </View>
      )}
    </>
  );
}

/**
 * Serves the whole month and a single day alike, as both carry the same two sums.
 */
const MonthItem = ({ callsSum, servicesSum }: Pick<CostSection, 'callsSum' | 'servicesSum'>) => (
  <View style={styles.rows}>
    <Row title={mobile} sum={callsSum} />
    <View style={styles.line} />
    <Row title={services} sum={servicesSum} />
  </View>
);

/**
 * The negative margin cancels the line's own height, so a separator adds nothing to the height of
 * the rows.
 */
const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginVertical: 4 },
  rows: { paddingLeft: 16 },
  line: { height: 1, marginTop: -1, backgroundColor: EViewColors.lightBorder },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    marginTop: 8,
    paddingHorizontal: 16,
  },
  date: { flex: 1 },
  loader: { justifyContent: 'space-evenly', height: 96, paddingHorizontal: 16 },
});
