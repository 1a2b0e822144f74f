/*
 * Shows the recalls report in full, as a series chart with totals that can also be drawn as a pie.
 * Rows, chart type and request state all come from the store; the pie switch dispatches its choice
 * back there, so it outlives this page. A retry repeats the recalls request through the same
 * loader whose state is shown.
 */
import { useDispatch, useSelector } from 'react-redux';
import { incomingRecalls, isRequestStateInitialOrLoading } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { setRecallsGraphTypePie } from '@/store/feature/baLiteSlice';
import {
  baLiteTimeLostFilters,
  getIncomingRecallsChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { ReportPage } from './report/ReportPage';
import { SeriesReport } from './report/SeriesReport';
import { useActiveCallType } from './report/useActiveCallType';
import { recallOutcomeSeries } from './series';
import { useRetry } from './useRetry';

const { title, about } = texts.dashboard.businessAnalytics.businessAnalyticsMain.incomingRecallReport;
/**
 * Made once for the module, so useSelector gets the same selector at each render.
 */
const getRequestState = selectRequestState(incomingRecalls.key);

/** How many of those who were missed were called back, and reached. */
export function IncomingRecallsDetails() {
  const dispatch = useDispatch();
  const rows = useSelector(getIncomingRecallsChartData);
  const { selectedRecallsGraphType } = useSelector(baLiteTimeLostFilters);
  // The initial state counts as loading below, so a page opened before any request shows a loader
  // and not an empty chart.
  const requestState = useSelector(getRequestState);
  return (
    <ReportPage
      title={title}
      about={about}
      onRetry={useRetry(incomingRecalls, businessAnalyticsAC.getRecalls)}
      screen="MissedCallDetails"
    >
      <SeriesReport
        rows={rows}
        hasTotal
        series={recallOutcomeSeries}
        isLoading={isRequestStateInitialOrLoading(requestState)}
        isPieChart={selectedRecallsGraphType.isPieChart}
        setPieChart={(isPieChart) => dispatch(setRecallsGraphTypePie(isPieChart))}
        {...useActiveCallType(recallOutcomeSeries)}
      />
    </ReportPage>
  );
}
