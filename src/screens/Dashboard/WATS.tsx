/*
 * Composes the home screen from the account, the user's chosen cards and the notices around them.
 * Loading the account comes first, and the same loading serves the start, a pull to refresh and a
 * retry. Its outcome decides what the page holds: the cards, an error with a retry, or a hint to
 * choose cards when none are switched on. The sheet for choosing an exchange and the request for a
 * rating lie beside this content and open on their own conditions.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NarrowNotification } from '@/blocks/AccountNotice';
import { RateApp } from '@/blocks/RateApp';
import { EAlert, LoadState, Page, Pressable, type VeltoBottomSheetHandle } from '@/components';
import { useNewDay } from '@/components/hooks';
import { OnboardingWidgetIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import { shownOn } from '@/navigation/shownOn';
import { touchArea } from '@/platform/presses/touchArea';
import { accountLoader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { RateAppService } from '@/services/RateAppService';
import { accountAC, appAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getAccount, getIsRatingAsked, selectIsOpen } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { ProductPicker } from './components/ProductPicker';
import { ProductTitle } from './components/ProductTitle';
import { DownloadBar } from './DownloadBar';
import { useUpdateOffer } from './useUpdateOffer';
import { useWidgets } from './useWidgets';
import { widgetsByTag } from './widgets';

const { configure, onboarding } = texts.dashboard.home;

/**
 * Returns the press handler as props to spread into an item of the navigation bar. The event is
 * reported before the navigation starts. Both items are built once, outside the component, so they
 * stay the same objects through every render.
 */
const reportAndOpen = (
  event: TEvent,
  route: IScreensNames.ATSSettings | IScreensNames.SupportRequestsList,
) => ({
  onPress: () => {
    AnalyticsService.reportEvent(event);
    NavigationService.navigate(route);
  },
});
const settingsItem = {
  icon: TImage.ic_settings,
  ...reportAndOpen(TEvent.Showscreen_Main_Settings, IScreensNames.ATSSettings),
};
const supportItem = {
  icon: TImage.ic_message,
  ...reportAndOpen(TEvent.Support_Enter, IScreensNames.SupportRequestsList),
};

/**
 * Stands below the cards, or below the hint when there are none. `navigateTo` is called while
 * rendering and gives back the handler for the press.
 */
const ConfigureLink = () => (
  <Pressable
    activeOpacity={0.5}
    {...touchArea(12)}
    onPress={NavigationService.navigateTo(IScreensNames.MainScreenSettings)}
    style={styles.configure}
  >
    <VeltoText style={styles.link}>{configure}</VeltoText>
  </Pressable>
);

/** The home screen. The chosen exchange brings all else that it shows, the banners too. */
export function WATS() {
  const account = useSelector(getAccount);
  const dispatch = useDispatch();
  // Only asks for the dialog. While the news are open it stays hidden, and since the flag in the
  // store remains set, it appears once they are closed. Closing the dialog clears the flag.
  const isRatingAsked = useSelector(getIsRatingAsked);
  // One question after the other.
  const isNewsOpen = useSelector(selectIsOpen(EAlert.whatsNew));
  const widgets = useWidgets();
  useUpdateOffer();
  // Shared by two children: ProductPicker attaches its sheet to it, and a press on the title opens
  // that sheet. Before the sheet is attached, the press does nothing.
  const picker = useRef<VeltoBottomSheetHandle>(null);
  // `loadOnStart` asks for the account without any press. `requestState` then drives the refresh
  // indicator, the title and the failure below.
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: accountAC.receiveAccountStart,
    loader: accountLoader,
    loadOnStart: true,
  });
  // The day's fees may have blocked the account. The cards read their own figures.
  useNewDay(() => dispatch(appAC.pageInFront(shownOn.Dashboard)));

  // Runs once for each mounting of the screen, not at every render.
  useEffect(() => {
    RateAppService.process();
  }, []);

  // Without the account there is no exchange that the cards could ask about.
  const hasFailed = !account && requestState === RequestState.error;
  // A failed refresh with an account already there keeps the cards. Only a failure without one
  // empties `shown`, which hides the link below them too. The hint further down looks at `widgets`
  // and needs an account, so it never appears together with the error, nor while the first loading
  // runs.
  const shown = hasFailed ? [] : widgets;

  return (
    <Page
      isTabRoot
      transparentWATS
      leftNavBarItem={settingsItem}
      rightNavBarItem={supportItem}
      titleView={
        <ProductTitle
          isLoading={requestState !== RequestState.error}
          onOpenPicker={() => picker.current?.setVisible(true)}
        />
      }
      top={<DownloadBar />}
      background={EViewColors.backgroundSecondary}
      onRefresh={loadData}
      isLoading={requestState === RequestState.in_progress}
      contentStyle={styles.content}
    >
      <NarrowNotification />
      {hasFailed && <LoadState state={requestState} onRetry={loadData} />}
      {shown.map((widget) => {
        // A tag without a component in `widgetsByTag` is passed over and draws nothing, so a
        // stored card that isn't known here doesn't break the page.
        const Widget = widgetsByTag[widget.tag];
        return Widget && <Widget key={widget.tag} widget={widget} />;
      })}
      {shown.length > 0 && <ConfigureLink />}
      {widgets.length === 0 && account && (
        <View style={styles.onboarding}>
          <OnboardingWidgetIcon />
          <VeltoText style={styles.text}>{onboarding}</VeltoText>
          <ConfigureLink />
        </View>
      )}
      <ProductPicker sheet={picker} />
      <RateApp
        isVisible={isRatingAsked && !isNewsOpen}
        account={account}
        close={() => dispatch(appAC.setShowRateAppControl(false))}
        alertId={EAlert.rateAppWATS}
      />
    </Page>
  );
}

/**
 * `flexGrow` lets the hint take the free height of the page, and without it there would be no room
 * to centre it vertically.
 */
const styles = StyleSheet.create({
  content: { paddingTop: 8 },
  configure: { alignSelf: 'center', marginVertical: 8 },
  link: textStyles.link,
  onboarding: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  text: { ...textStyles.paragraph, maxWidth: 250, textAlign: 'center' },
});
