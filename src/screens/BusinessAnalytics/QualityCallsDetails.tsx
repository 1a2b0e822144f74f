/*
 * Reports on outgoing calls that lasted longer than a chosen duration, first as a chart and then
 * by employee. The unique tab and the duration sheet each write into the shared analytics filter,
 * and the rows come back from the store through selectors. Because that filter outlives the
 * screen, an effect puts both settings back on leaving. The active call type is shared between the
 * chart and the employees.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { CallsSegment } from '@/components';
import { useHandler } from '@/components/hooks';
import { isRequestStateInitialOrLoading, outgoingQualityCallsLoader } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { setQualityGraphTypePie } from '@/store/feature/baLiteSlice';
import { initialFilters } from '@/store/filters/state';
import {
  baLiteTimeLostFilters,
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getQualityCallsReportChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CallEmployers } from './report/CallEmployers';
import { DurationFilterBA } from './report/DurationFilterBA';
import { Band, ReportPage } from './report/ReportPage';
import { SeriesReport } from './report/SeriesReport';
import { useActiveCallType } from './report/useActiveCallType';
import { qualitySeries } from './series';
import { useRetry } from './useRetry';

const { title, about, uniqueTabs, longer } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;
const getRequestState = selectRequestState(outgoingQualityCallsLoader.key);
/**
 * Index of the tab for unique calls in uniqueTabs. Tab 0 stands for isUnique: false, so the order
 * of the texts matters.
 */
const UNIQUE = 1;

/** How many outgoing calls became real conversations, by day and by employee. */
export function QualityCallsDetails() {
  const dispatch = useDispatch();
  const filter = useSelector(getBusinessAnalyticFilters);
  const period = useSelector(filterScreenPeriod);
  const rows = useSelector(getQualityCallsReportChartData) ?? [];
  const { selectedQualityGraphType } = useSelector(baLiteTimeLostFilters);
  // A request not yet started counts as loading, so the first render shows a loader and not an
  // empty report.
  const isLoading = isRequestStateInitialOrLoading(useSelector(getRequestState));
  // Held here and not inside SeriesReport, because CallEmployers below has to follow the same
  // active call type as the chart.
  const switches = useActiveCallType(qualitySeries);
  const [isDurationOpen, setIsDurationOpen] = useState(false);
  // The defaults stand in for undefined only; a stored 0 or null would pass through as it is.
  const { call_duration = 0.5, isUnique = false } = filter;

  /** Nothing names them on the page below. */
  const endOwnFilters = useHandler(() => {
    const { call_duration: usual } = initialFilters.BusinessAnalytic;
    // With both settings at their usual values there is nothing to undo and no request is sent.
    // Either one alone is enough to go on: isUnique: true with the usual duration still leads to a
    // reset.
    if (!isUnique && call_duration === usual) return;
    // The rest of the filter, such as the chosen numbers and groups, is spread in first and
    // survives; only the two own settings are overwritten. The period is added separately, since
    // it comes from a selector of its own.
    dispatch(
      businessAnalyticsAC.getQualityCalls({ ...filter, isUnique: false, call_duration: usual, period }),
    );
  });
  // The effect does nothing on mount and returns the handler as its cleanup. React would also run
  // that cleanup whenever endOwnFilters changed identity, so this counts on useHandler to return
  // one stable function that sees the latest filter.
  useEffect(() => endOwnFilters, [endOwnFilters]);

  // useRetry is a hook even though it is called among the props, so no early return may be placed
  // above this one.
  return (
    <ReportPage
      title={title}
      about={about}
      onRetry={useRetry(outgoingQualityCallsLoader, businessAnalyticsAC.getQualityCalls)}
      screen="QualityCallsDetails"
      childText={longer(call_duration)}
      childHandler={() => setIsDurationOpen(true)}
    >
      <SeriesReport
        rows={rows}
        series={qualitySeries}
        isLoading={isLoading}
        isPieChart={selectedQualityGraphType.isPieChart}
        setPieChart={(isPieChart) => dispatch(setQualityGraphTypePie(isPieChart))}
        {...switches}
      >
        <CallsSegment
          values={uniqueTabs}
          selectedIndex={isUnique ? UNIQUE : 0}
          onChange={(index) =>
            dispatch(businessAnalyticsAC.setFilter({ ...filter, isUnique: index === UNIQUE }))
          }
        />
      </SeriesReport>
      <Band />
      <CallEmployers activeCallType={switches.activeCallType} isLoading={isLoading} />
      <DurationFilterBA
        isVisible={isDurationOpen}
        currentDuration={call_duration}
        onClose={() => setIsDurationOpen(false)}
        onSubmit={(minutes) => dispatch(businessAnalyticsAC.setFilter({ ...filter, call_duration: minutes }))}
      />
    </ReportPage>
  );
}
