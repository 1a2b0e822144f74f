/*
 * Joins the settings page to the store: account and card state go into getMenu, and
 * MainSettingsView draws the groups that come back. Mounting starts the loading of the automatic
 * payment card, and each focus tries to mark the visit. Log-off goes two ways: the button asks
 * first and then reports, whereas a change of environment logs off directly. The rating row only
 * sets local state, which shows RateApp.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { RateApp } from '@/blocks/RateApp';
import { SkippedStep } from '@/blocks/SkippedStep';
import { EAlert } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { NeedShowOnBoardingService } from '@/services/NeedShowOnBoardingService';
import { authAC, paymentsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCardInfo, getProduct } from '@/store/selectorIndex';
import { askToLogOff } from './askToLogOff';
import { MainSettingsView } from './MainSettingsView';
import { getMenu } from './menu';

/** The first visit after a sign-in, unless the first steps still lead the user through the application. */
async function markVisit() {
  // Asked anew at each focus: a visit that isn't marked now can still be marked by a later one.
  if (!(await NeedShowOnBoardingService.getInstance().needShowOnSettingsScreen())) return;
  await LocalStore.storeData('ONBOARDING_SETTINGS_SHOWN', 'true');
}

/** The "More" tab. */
export function MainSettings({ navigation, route: { params } }: ScreenProps<'MainSettings'>) {
  const dispatch = useDispatch();
  const product = useSelector(getProduct);
  const account = useSelector(getAccount);
  // Without an account the contract counts as running, so no row is hidden. Missing card
  // information likewise counts as no automatic payment.
  const isCanceled = account?.isCanceled ?? false;
  const hasAutoPayment = useSelector(getCardInfo)?.active ?? false;

  const [isRateAppControlVisible, setIsRateAppControlVisible] = useState(false);

  // What addListener returns becomes the effect's cleanup. markVisit stands outside the component,
  // so navigation is the only dependency.
  useEffect(() => navigation.addListener('focus', markVisit), [navigation]);
  // Serves as the effect itself: the function it returns runs at unmounting and pairs the start
  // with a stop.
  const loadCard = useHandler(() => {
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
    return () => {
      dispatch(paymentsAC.stopLoadAutoPayment());
    };
  });
  useEffect(loadCard, [loadCard]);

  const logOff = () => dispatch(authAC.logoffStart());
  const reportAndLogOff = async () => {
    // The log-off starts only once this report has resolved.
    await AnalyticsService.reportEvent(TEvent.Login_Out);
    logOff();
  };

  return (
    <>
      <MainSettingsView
        title={product?.name}
        groups={getMenu({ isCanceled, hasAutoPayment, onRate: () => setIsRateAppControlVisible(true) })}
        onLogOff={() => askToLogOff(reportAndLogOff)}
        onEnvChange={logOff}
      />
      <RateApp
        isVisible={isRateAppControlVisible}
        account={account}
        close={() => setIsRateAppControlVisible(false)}
        alertId={EAlert.rateAppSettings}
      />
      <SkippedStep skipped={params?.initialConfigurationReject} />
    </>
  );
}
