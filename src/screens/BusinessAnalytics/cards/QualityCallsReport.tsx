import { useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { isRequestStateInitialOrLoading, outgoingQualityCallsLoader } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import {
  filterScreenPeriod,
  getQualityCallsReportChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getMutableDataArray, qualitySeries, sum, sumSeries } from '../series';
import { useRetry } from '../useRetry';
import { ReportCard } from './ReportCard';
import { SeriesSummary } from './SeriesSummary';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;
const getRequestState = selectRequestState(outgoingQualityCallsLoader.key);

interface CardProps {
  navigation: ScreenNavigation;
}

/** How many outgoing calls became real conversations. The filter bar asks for the report. */
export function QualityCallsReport({ navigation }: CardProps) {
  const rows = useSelector(getQualityCallsReportChartData);
  const period = useSelector(filterScreenPeriod);
  const requestState = useSelector(getRequestState);
  const data = sumSeries(getMutableDataArray(rows ?? [], period), qualitySeries);
  const total = sum(data.map(({ value }) => value));
  return (
    <ReportCard
      title={title}
      subtitle={subtitle}
      onPress={() => navigation.navigate('QualityCallsDetails')}
      hasFigures={total > 0}
      onRetry={useRetry(outgoingQualityCallsLoader, businessAnalyticsAC.getQualityCalls)}
      hasAnswer={Boolean(rows)}
    >
      <SeriesSummary data={data} total={total} isLoading={isRequestStateInitialOrLoading(requestState)} />
    </ReportCard>
  );
}
