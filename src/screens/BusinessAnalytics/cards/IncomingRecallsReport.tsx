/*
 * Feeds the recalls from the store into a SeriesCard, together with the loader and action that
 * fetch them, and opens the details when pressed.
 */
import { useSelector } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { incomingRecalls } from '@/server/loaders';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getIncomingRecallsChartData } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { recallSeries } from '../series';
import { SeriesCard } from './SeriesCard';

const { title, subtitle } = texts.dashboard.businessAnalytics.businessAnalyticsMain.incomingRecallReport;

/** How many of those who were missed were called back. */
export function IncomingRecallsReport({ navigation }: { navigation: ScreenNavigation }) {
  const rows = useSelector(getIncomingRecallsChartData);
  // An empty list is passed on as undefined, because [] is truthy and a plain check for rows would
  // take it for data. The selector has to return an array, as its length is read unguarded.
  return (
    <SeriesCard
      title={title}
      subtitle={subtitle}
      onPress={() => navigation.navigate('IncomingRecallsDetails')}
      rows={rows.length > 0 ? rows : undefined}
      hasTotal
      series={recallSeries}
      loader={incomingRecalls}
      toAction={businessAnalyticsAC.getRecalls}
    />
  );
}
