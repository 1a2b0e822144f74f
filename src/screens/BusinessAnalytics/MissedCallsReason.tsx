/*
 * Breaks the missed calls of one category down by reason: a chart over the period, a total, and a
 * row for each reason that leads to its report. The category comes from the route and picks its
 * share out of the figures that all categories have in common in the store. While a request is
 * running, the figures give way to loaders and the rows can't be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MainLoader, Pressable, StackedBarChart, TextLoader } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EFontWeight, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { isRequestStateLoading, missedCallsReasonsLoader } from '@/server/loaders';
import { EMissCategory } from '@/server/operations/models';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { unitReasons } from '@/store/businessAnalytics/reportSelectors';
import {
  filterScreenPeriod,
  getMissedCallsReasonsReportChartData,
  getMissedCallsReasonsReportStackedBarChartData,
  getReasonData,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { Band, ReportPage } from './report/ReportPage';
import { reasonColors } from './series';
import { useRetry } from './useRetry';

const { total } = texts.dashboard.businessAnalytics.businessAnalyticsMain.missedCallsReasonsReport;

const getRequestState = selectRequestState(missedCallsReasonsLoader.key);

/** Why calls get lost at one stage. */
export function MissedCallsReason({ navigation, route }: ScreenProps<'MissedCallsReason'>) {
  // Has to be one of unitReasons, since its place there is the index into the figures below.
  const { reason: category } = route.params;
  const dispatch = useDispatch();
  // Used as the key of the chart, so another period mounts a new chart rather than updating the
  // old one along with its inner state.
  const period = useSelector(filterScreenPeriod);
  const { values } = useSelector(getMissedCallsReasonsReportChartData);
  const stages = useSelector(getMissedCallsReasonsReportStackedBarChartData);
  // The selector takes the category as a second argument, hence the inline function.
  const reasons = useSelector((state: RootState) => getReasonData(state, category));
  // Until the answer is here these are the figures of another period.
  const isLoading = isRequestStateLoading(useSelector(getRequestState));
  // The values of the report and those of each chart column follow the order of unitReasons, so
  // one index serves both. For a category in third place it is 2, and a column with the values 4,
  // 0, 7 is cut down to 7. Reordering one of these lists alone would put figures under the wrong
  // title.
  const place = unitReasons.indexOf(category);
  // Gives the title of the page, which is also the name of the chart's only series, and the number
  // in the total row.
  const { reason: title, value } = values[place];

  return (
    <ReportPage
      title={title}
      onRetry={useRetry(missedCallsReasonsLoader, businessAnalyticsAC.getMissedReasons)}
      screen="MissedCallsReason"
    >
      <View style={styles.chart}>
        {isLoading ? (
          <MainLoader isContained />
        ) : (
          <StackedBarChart
            key={period}
            columns={stages.map((column) => ({ ...column, values: [column.values[place]] }))}
            series={[{ title, color: reasonColors[category] }]}
            height={HEIGHT}
            sideInset={side}
            isReadOnly
          />
        )}
      </View>
      <Band />
      <View style={styles.row}>
        <VeltoText style={[styles.text, styles.total]}>{total}</VeltoText>
        {isLoading ? (
          <TextLoader width={24} />
        ) : (
          <VeltoText style={[styles.count, styles.total]}>{value}</VeltoText>
        )}
        <View style={styles.arrow} />
      </View>
      {reasons.map(({ code, description, count }) => (
        <Pressable
          key={code}
          disabled={isLoading}
          onPress={() => {
            // The category is set in the store before the report opens, so that the next screen
            // finds it there from its first render. The keys of EMissCategory are the category
            // names in capitals, and the cast tells the compiler so; a new category needs a
            // matching key.
            dispatch(
              businessAnalyticsAC.setMissCategory({
                miss_category: EMissCategory[category.toUpperCase() as keyof typeof EMissCategory],
              }),
            );
            // The description and code travel as route parameters, while the category goes both
            // ways, here and through the store.
            navigation.navigate('Report', { reason: category, description, code });
          }}
          style={[styles.row, styles.divided]}
        >
          <VeltoText style={styles.text}>{description}</VeltoText>
          {isLoading ? <TextLoader width={24} /> : <VeltoText style={styles.count}>{count}</VeltoText>}
          <ChevronIcon width={ARROW} height={ARROW} />
        </Pressable>
      ))}
    </ReportPage>
  );
}

/**
 * Shared by the chart and the box around it, so the loader takes up the same height and the rows
 * below don't move when the chart replaces it. The style sheet reads it on loading, so it has to
 * be declared above.
 */
const HEIGHT = 160;
/**
 * The total row has no chevron, but an empty view of this width stands in its place. Its number
 * therefore lines up with the counts below, each 20 plus a gap of 8 away from the row's inner
 * edge.
 */
const ARROW = 20;
const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  chart: { height: HEIGHT, marginVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52, paddingVertical: 8 },
  divided: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
  text: { ...textStyles.row, flex: 1 },
  count: textStyles.row,
  total: { fontWeight: EFontWeight.bold },
  arrow: { width: ARROW },
});
