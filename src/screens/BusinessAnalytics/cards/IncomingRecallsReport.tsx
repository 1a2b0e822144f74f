import { useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { incomingRecalls, isRequestStateInitialOrLoading } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { filterScreenPeriod, getIncomingRecallsChartData, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getMutableDataArray, recallSeries, sum, sumSeries } from '../series';
import { useRetry } from '../useRetry';
import { ReportCard } from './ReportCard';
import { SeriesSummary } from './SeriesSummary';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.incomingRecallReport;
const getRequestState = selectRequestState(incomingRecalls.key);

interface CardProps {
  navigation: ScreenNavigation;
}

/** How many of those who were missed were called back. The filter bar asks for the report. */
export function IncomingRecallsReport({ navigation }: CardProps) {
  const rows = useSelector(getIncomingRecallsChartData);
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
      onRetry={useRetry(incomingRecalls, businessAnalyticsAC.getRecalls)}
      hasAnswer={rows.length > 0}
    >
      <SeriesSummary data={data} total={total} isLoading={isRequestStateInitialOrLoading(requestState)} />
    </ReportCard>
  );
}
