/*
 * Shows the analytics page with its filter row, its report cards and the settings sheet from which
 * the service can be switched off. The period and date range are read from the store and turned
 * into the subtitle, while the cards are given no figures from here. Switching off sends the
 * request and leaves for the home screen without waiting for the answer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { recogniseOption } from '@/blocks/UpSale';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { switchBALoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { filterScreenPeriod, getBusinessAnalyticFilters, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { calculateSubtitle } from '@/texts/format';
import { IncomingRecallsReport } from './cards/IncomingRecallsReport';
import { LostCallsTimeReport } from './cards/LostCallsTimeReport';
import { MissedCallsReasonsReport } from './cards/MissedCallsReasonsReport';
import { QualityCallsReport } from './cards/QualityCallsReport';
import { TopFilters } from './filter/TopFilters';
import { InfoModal } from './InfoModal';

const { title } = texts.dashboard.businessAnalytics.businessAnalyticsMain;

/** Today's figures come first, those of the kept period a moment later. */
const FILTER_DELAY = 1000;

/** Four reports over one filter. The screens behind them live on what is asked for here. */
export function BusinessAnalytics({ navigation }: ScreenProps<'BusinessAnalytics'>) {
  const productId = useSelector(getProductId);
  const period = useSelector(filterScreenPeriod);
  const { dateRange } = useSelector(getBusinessAnalyticFilters);
  // False for the first second. An empty box of the same height stands in for the filters until
  // then.
  const [hasFilters, setHasFilters] = useState(false);
  const [areSettingsOpen, setAreSettingsOpen] = useState(false);

  // Runs once for each opening of the screen. Leaving within the second clears the timer, so no
  // state is set after the screen has gone.
  useEffect(() => {
    AnalyticsService.reportEvent(TEvent.BA_Show_Screen);
    const timer = setTimeout(() => setHasFilters(true), FILTER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  /** A banner may have opened the reports in another tab: there they would lie over its own menu for good. */
  const goHome = () => {
    // The order matters: the reports are taken off their own stack first, and only then is the
    // home screen brought up. The header's back button and the switching off both leave this way.
    navigation.goBack();
    NavigationService.navigate('Dashboard');
  };

  const { send } = useSend({
    loader: switchBALoader,
    // An answer alone isn't enough. The result of switchBALite inside it has to be successful too,
    // otherwise a refusal with a status of its own would pass for success.
    isAccepted: ({ graphAPI }) => isSuccessful(graphAPI.data.switchBALite),
    order: { recognition: recogniseOption(productId ?? '', IServices.BA_LITE) },
  });

  // Nothing here waits for the server. The request goes out first, then the event is reported and
  // the screen closes; a failure is still told to the user on the home screen.
  const disableBA = () => {
    // Without a product there is nothing to switch off, so neither the request nor the way home is
    // taken. Past this line productId is known to be a filled string.
    if (!productId) return;
    send(businessAnalyticsAC.switchBusinessAnalytics({ productId, status: false }));
    AnalyticsService.reportEvent(TEvent.BA_Off);
    goHome();
  };

  return (
    <Page
      title={title}
      subTitle={calculateSubtitle(period, dateRange)}
      isTransparent
      backButtonAction={goHome}
      rightNavBarItem={{ icon: TImage.ic_settings, onPress: () => setAreSettingsOpen(true) }}
      contentStyle={styles.content}
    >
      {hasFilters ? <TopFilters screen="BusinessAnalytics" /> : <View style={styles.filters} />}
      <QualityCallsReport navigation={navigation} />
      <IncomingRecallsReport navigation={navigation} />
      <LostCallsTimeReport />
      <MissedCallsReasonsReport navigation={navigation} />
      <InfoModal
        visible={areSettingsOpen}
        onClose={() => setAreSettingsOpen(false)}
        disableTheService={disableBA}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  // Nothing moves when the filters come.
  filters: { height: 32 },
});
