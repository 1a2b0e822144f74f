import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import {
  callRecTariffLoader,
  isRequestStateLoading,
  planInfoLoader,
  productInfoLoader,
  switchPlanLoader,
} from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC, paymentsAC, productAC, tariffPlanAC } from '@/store/actionCreatorIndex';
import { getLoadersRequestState, getPlanInfo, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { useSend } from '@/store/useSend';
import { IScreensNames } from '@/texts/enumIndex';
import { PlanDetail } from './PlanDetail';

const isSwitching = (state: RootState) =>
  isRequestStateLoading(getLoadersRequestState(state, switchPlanLoader.key));
const isPlanLoading = (state: RootState) =>
  isRequestStateLoading(getLoadersRequestState(state, planInfoLoader.key));

/** The list and this screen. */
const SCREENS_OF_THE_CHOICE = 2;

/** What a plan costs and brings, and the switch to it. */
export function AvailablePlanDetail({ navigation, route }: ScreenProps<'AvailablePlanDetail'>) {
  const productId = useSelector(getProductId) ?? '';
  const planInfo = useSelector(getPlanInfo);
  const isOtherSwitchRunning = useSelector(isSwitching);
  const isCurrentUnknown = useSelector(isPlanLoading) || !planInfo;
  const { plan_id, ...known } = route.params.plan;
  const plan = planInfo?.available_plans?.find((offer) => offer.plan_id === plan_id) ?? { plan_id, ...known };

  const { send, isSending } = useSend({
    loader: switchPlanLoader,
    readAgain: () => [
      accountAC.getCallRecTariffStart({ loader: callRecTariffLoader, productId }),
      tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader }),
      productAC.startLoadProductInfo({ productId, loader: productInfoLoader }),
      paymentsAC.autoPaymentSuccess(),
    ],
    onDone: () => navigation.replace(IScreensNames.PlanChangeInfoSuccess, { plan }, SCREENS_OF_THE_CHOICE),
  });

  return (
    <PlanDetail
      plan={plan}
      isBusy={isSending || isOtherSwitchRunning}
      canSwitch={!isCurrentUnknown && plan_id !== planInfo.plan_id}
      onSwitch={() => {
        // Begun before this screen was left and opened again.
        if (isOtherSwitchRunning) return;
        AnalyticsService.reportEvent(TEvent.Version_Change, { type: plan.plan_name });
        send(tariffPlanAC.startSwitchPlan({ planId: plan_id, productId, loader: switchPlanLoader }));
      }}
      onOpenRestrictions={() => navigation.navigate(IScreensNames.PlanChangeRestrictionsInfo, { plan })}
    />
  );
}
