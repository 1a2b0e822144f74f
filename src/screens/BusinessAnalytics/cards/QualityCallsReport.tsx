import { useDispatch, useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import {
  isRequestStateError,
  isRequestStateInitialOrLoading,
  outgoingQualityCallsLoader,
} from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import {
  filterScreenPeriod,
  getBusinessAnalyticFilters,
  getQualityCallsReportChartData,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getMutableDataArray, qualitySeries, sum, sumSeries } from '../series';
import { ReportCard } from './ReportCard';
import { SeriesSummary } from './SeriesSummary';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;
const getRequestState = selectRequestState(outgoingQualityCallsLoader.key);

interface CardProps {
  navigation: ScreenNavigation;
}

/** How many outgoing calls became real conversations. The filter bar asks for the report. */
export function QualityCallsReport({ navigation }: CardProps) {
  const dispatch = useDispatch();
  const rows = useSelector(getQualityCallsReportChartData);
  const filter = useSelector(getBusinessAnalyticFilters);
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
      onRetry={
        !rows && isRequestStateError(requestState)
          ? () => dispatch(businessAnalyticsAC.getQualityCalls(filter))
          : undefined
      }
    >
      <SeriesSummary data={data} total={total} isLoading={isRequestStateInitialOrLoading(requestState)} />
    </ReportCard>
  );
}
