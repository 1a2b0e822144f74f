/*
 * Draws the breakdown of missed calls by reason: a donut or stacked columns on top, and the
 * pressable list of reasons below. The figures, the period and the chosen kind of chart are all
 * read from the store, so the component keeps no state of its own. A switch of the chart goes out
 * as an action and comes back through the selector. Pressing a reason in the list passes its code
 * on as the route parameter of the next screen.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MainLoader, StackedBarChart } from '@/components';
import { StylesHelper } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { isRequestStateLoading, missedCallsReasonsLoader } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { setReasonsMissedCallsTypePie } from '@/store/feature/baLiteSlice';
import {
  baLiteTimeLostFilters,
  filterScreenPeriod,
  getMissedCallsReasonsReportChartData,
  getMissedCallsReasonsReportStackedBarChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { MissedCallsReasonsList } from './cards/MissedCallsReasonsList';
import { ChartKind } from './report/ChartKind';
import { DonutChart } from './report/DonutChart';
import { Band, ReportPage } from './report/ReportPage';
import { reasonColors } from './series';
import { useRetry } from './useRetry';

const { title, about } = texts.dashboard.businessAnalytics.businessAnalyticsMain.missedCallsReasonsReport;
const getRequestState = selectRequestState(missedCallsReasonsLoader.key);

const COLUMN = 50;
/**
 * Both the chart and the box around it take this height, so the list below stays in place while
 * the loader stands in for the columns.
 */
const HEIGHT = 220;

/** At which stages calls get lost, all together or by the hour or day. */
export function MissedCallsReasonsDetails({ navigation }: ScreenProps<'MissedCallsReasonsDetails'>) {
  const dispatch = useDispatch();
  const period = useSelector(filterScreenPeriod);
  const { values } = useSelector(getMissedCallsReasonsReportChartData);
  const columns = useSelector(getMissedCallsReasonsReportStackedBarChartData);
  const { isPieChart } = useSelector(baLiteTimeLostFilters).selectedReasonsMissedCallsGraphType;
  // A request that has not started yet does not count as loading here: the charts then draw
  // whatever the store already holds.
  const isLoading = isRequestStateLoading(useSelector(getRequestState));
  // One array serves both charts, as slices of the donut and as series of the columns. The colour
  // is looked up by reasonCode in the same table that MissedCallsReasonsList uses, so a reason
  // looks alike in the chart and in the list.
  const data = values.map(({ reasonCode, reason, value }) => ({
    graph_title: reasonCode,
    title: reason,
    color: reasonColors[reasonCode],
    value,
  }));

  // The period is the key of the bar chart: another period mounts a new chart, and inner state
  // such as the scroll position is not carried over to different columns.
  return (
    <ReportPage
      title={title}
      about={about}
      onRetry={useRetry(missedCallsReasonsLoader, businessAnalyticsAC.getMissedReasons)}
      screen="MissedCallsReason"
    >
      <View style={styles.top}>
        <ChartKind
          isPieChart={isPieChart}
          onChange={(isPie) => dispatch(setReasonsMissedCallsTypePie(isPie))}
        />
      </View>
      {isPieChart ? (
        <DonutChart data={data} isLoading={isLoading} />
      ) : (
        <View style={styles.chart}>
          {isLoading ? (
            <MainLoader isContained />
          ) : (
            <StackedBarChart
              key={period}
              columns={columns}
              series={data}
              height={HEIGHT}
              columnWidth={COLUMN}
              barRadius={3}
              sideInset={side}
              scrollDelay={100}
              isReadOnly
            />
          )}
        </View>
      )}
      <Band />
      <MissedCallsReasonsList
        isLoading={isLoading}
        onPress={(reason) => navigation.navigate('MissedCallsReason', { reason })}
      />
      <View style={styles.end} />
    </ReportPage>
  );
}

/**
 * Declared below the component but read only while it renders, when the module has already run to
 * its end. Code at the top level above this line could not use it.
 */
const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  top: { height: 32, marginTop: 12 },
  chart: { height: HEIGHT, marginVertical: 12 },
  end: { height: 20 },
});
