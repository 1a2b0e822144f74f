import { useDispatch, useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { incomingRecalls, isRequestStateError, isRequestStateInitialOrLoading } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import {
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getIncomingRecallsChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getMutableDataArray, recallSeries, sum, sumSeries } from '../series';
import { ReportCard } from './ReportCard';
import { SeriesSummary } from './SeriesSummary';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.incomingRecallReport;
const getRequestState = selectRequestState(incomingRecalls.key);

interface CardProps {
  navigation: ScreenNavigation;
}

/** How many of those who were missed were called back. The filter bar asks for the report. */
export function IncomingRecallsReport({ navigation }: CardProps) {
  const dispatch = useDispatch();
  const rows = useSelector(getIncomingRecallsChartData);
  const filter = useSelector(getBusinessAnalyticFilters);
  const period = useSelector(filterScreenPeriod);
  const requestState = useSelector(getRequestState);
  const data = sumSeries(getMutableDataArray(rows, period, true), recallSeries);
  const total = sum(data.map(({ value }) => value));
  return (
    <ReportCard
      title={title}
      subtitle={subtitle}
      onPress={() => navigation.navigate('IncomingRecallsDetails')}
      hasFigures={total > 0}
      onRetry={
        !rows.length && isRequestStateError(requestState)
          ? () => dispatch(businessAnalyticsAC.getRecalls(filter))
          : undefined
      }
    >
      <SeriesSummary data={data} total={total} isLoading={isRequestStateInitialOrLoading(requestState)} />
    </ReportCard>
  );
}
