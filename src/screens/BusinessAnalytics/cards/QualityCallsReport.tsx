/*
 * Feeds the quality calls into a SeriesCard: the rows come from the store, and the loader and the
 * action go together into the card's retry. A press leads to 'QualityCallsDetails'. No hasTotal is
 * passed, so the first row isn't declared to be a total of the others.
 */
import { useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { outgoingQualityCallsLoader } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getQualityCallsReportChartData } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { qualitySeries } from '../series';
import { SeriesCard } from './SeriesCard';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;

/** How many outgoing calls became real conversations. */
export const QualityCallsReport = ({ navigation }: { navigation: ScreenNavigation }) => (
  <SeriesCard
    title={title}
    subtitle={subtitle}
    onPress={() => navigation.navigate('QualityCallsDetails')}
    rows={useSelector(getQualityCallsReportChartData)}
    series={qualitySeries}
    loader={outgoingQualityCallsLoader}
    toAction={businessAnalyticsAC.getQualityCalls}
  />
);
