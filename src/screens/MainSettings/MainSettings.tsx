import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { initialConfigurationReject as SkippedStep } from '@/blocks/SkippedStep';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { authAC, paymentsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCardInfo, getProduct } from '@/store/selectorIndex';
import { askToLogOff } from './askToLogOff';
import { MainSettingsView } from './MainSettingsView';
import { getMenu } from './menu';
import { useSettingsOnboarding } from './useSettingsOnboarding';

/** The "More" tab. */
export function MainSettings({ navigation, route: { params } }: ScreenProps<'MainSettings'>) {
  const dispatch = useDispatch();
  const product = useSelector(getProduct);
  const isCanceled = useSelector(getAccount)?.isCanceled ?? false;
  const hasAutoPayment = useSelector(getCardInfo)?.active ?? false;

  useSettingsOnboarding(navigation);
  const loadCard = useHandler(() => {
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
    return () => {
      dispatch(paymentsAC.stopLoadAutoPayment());
    };
  });
  useEffect(loadCard, [loadCard]);

  const logOff = () => dispatch(authAC.logoffStart());
  const reportAndLogOff = async () => {
    await AnalyticsService.reportEvent(TEvent.Login_Out);
    logOff();
  };

  return (
    <>
      <MainSettingsView
        title={product?.name}
        groups={getMenu({ isCanceled, hasAutoPayment })}
        onLogOff={() => askToLogOff(reportAndLogOff)}
        onEnvChange={logOff}
      />
      <SkippedStep skipped={params?.initialConfigurationReject} />
    </>
  );
}
