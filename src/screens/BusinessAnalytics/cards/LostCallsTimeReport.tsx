/*
 * Shows lost calls over time as columns with a total below, for either of two ways of counting
 * chosen by tabs. A new period or filter, a change of tab and a retry all go through the same load
 * function, which turns the filter into a request. The answer returns through a selector, and the
 * request state decides whether the chart, a loader or the retry is offered. The chosen tab is
 * kept in the store, not in the component.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CallsSegment, StackedBarChart, TextLoader } from '@/components';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import {
  incomingMissedTimeLoader,
  isRequestStateError,
  isRequestStateInitialOrLoading,
} from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getDateFromPeriodRange } from '@/store/businessAnalytics/getDateFromPeriodRange';
import { setTimeTab } from '@/store/feature/baLiteSlice';
import {
  baLiteTimeLostFilters,
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getIncomingMissedTimeReportChartData,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { useReport } from '../useReport';
import { ReportCard } from './ReportCard';

const { title, subtitle, tabs, missed, totalLostTitle } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.lostCallsTimeReport;
const getRequestState = selectRequestState(incomingMissedTimeLoader.key);

/**
 * Index of the tab that sends calls_voice_menu: true; any other tab sends false. Reordering the
 * tabs in the texts would therefore change what is asked for.
 */
const ALL_CALLS = 0;
const COLUMN = 40;
const HEIGHT = 150;
/**
 * The chart has a single series. Kept outside the component, the array is the same on each render.
 */
const SERIES = [{ title: missed, color: EGeneralColors.LightBorderWarning }];

/** In which hours calls get lost. The card is the whole report and asks for it by itself. */
export function LostCallsTimeReport() {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const period = useSelector(filterScreenPeriod);
  const filter = useSelector(getBusinessAnalyticFilters);
  const { selectedTimeTab } = useSelector(baLiteTimeLostFilters);
  const { cols, total } = useSelector(getIncomingMissedTimeReportChartData);
  const requestState = useSelector(getRequestState);
  // A request not yet started counts as loading, so no empty chart and no zero total flash up
  // before the first answer.
  const isLoading = isRequestStateInitialOrLoading(requestState);

  // The product and the tab are arguments because the callers know them better than this render
  // does: useReport supplies the id, and handleSelectTab a tab that the store has only just been
  // told about.
  const load = (product_id: string, tab: number) => {
    const { startDateFilter, endDateFilter } = getDateFromPeriodRange(period, filter);
    dispatch(
      businessAnalyticsAC.incomingMissedTime({
        product_id,
        start_date: startDateFilter,
        end_date: endDateFilter,
        lines: filter.numbers,
        group_ids: filter.group_ids,
        calls_voice_menu: tab === ALL_CALLS,
      }),
    );
  };
  // The tab is not among the watched values, so a change of it is loaded by handleSelectTab.
  useReport([period, filter], (id) => load(id, selectedTimeTab));

  // After the dispatch, selectedTimeTab in this closure is still the old tab. The new one is
  // passed on directly, or the request would be for the tab just left. Without a product the
  // choice is only remembered.
  const handleSelectTab = (tab: number) => {
    dispatch(setTimeTab(tab));
    if (productId) load(productId, tab);
  };

  // A retry is offered only after a failed request, and it does nothing while no product is
  // chosen. The total is printed with two decimals, so 12.5 reads 12.50.
  return (
    <ReportCard
      title={title}
      subtitle={subtitle}
      onRetry={
        isRequestStateError(requestState) ? () => productId && load(productId, selectedTimeTab) : undefined
      }
      hasAnswer={cols.length > 0}
    >
      <CallsSegment values={tabs} selectedIndex={selectedTimeTab} onChange={handleSelectTab} />
      <View style={styles.chart}>
        {isLoading ? (
          <View style={styles.loader}>
            <TextLoader height={HEIGHT - 20} />
          </View>
        ) : (
          <StackedBarChart
            columns={cols}
            series={SERIES}
            height={HEIGHT}
            columnWidth={COLUMN}
            tooltipBottom={45}
            scrollDelay={1000}
          />
        )}
      </View>
      <View style={styles.line} />
      <View style={styles.total}>
        <VeltoText style={styles.text}>{totalLostTitle}</VeltoText>
        {isLoading ? (
          <TextLoader width={30} height={18} />
        ) : (
          <VeltoText style={[styles.text, styles.figure]}>{total.toFixed(2)}</VeltoText>
        )}
      </View>
    </ReportCard>
  );
}

const styles = StyleSheet.create({
  chart: { height: HEIGHT, marginTop: 12 },
  loader: { justifyContent: 'center', height: HEIGHT, opacity: 0.5 },
  line: { height: 1, marginHorizontal: -16, backgroundColor: EViewColors.lightBorder },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 12,
  },
  text: { ...textStyles.row, flexShrink: 1 },
  figure: { flexShrink: 0, fontWeight: EFontWeight.bold },
});
