import { useDispatch, useSelector } from 'react-redux';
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
import { getLoadersRequestState, getPlanInfo, getProductId, selectRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { useSend } from '@/store/useSend';
import { IScreensNames } from '@/texts/enumIndex';
import { PlanDetail } from './PlanDetail';

const isSwitching = (state: RootState) =>
  isRequestStateLoading(getLoadersRequestState(state, switchPlanLoader.key));
const getInfoState = selectRequestState(planInfoLoader.key);

/** The list and this screen. */
const SCREENS_OF_THE_CHOICE = 2;

/** What a plan costs and brings, and the switch to it. */
export function AvailablePlanDetail({ navigation, route }: ScreenProps<'AvailablePlanDetail'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const planInfo = useSelector(getPlanInfo);
  const isOtherSwitchRunning = useSelector(isSwitching);
  const { plan_id } = route.params.plan;
  // Another exchange may have been chosen since: it has prices of its own, or no such plan.
  const offer = planInfo?.available_plans?.find((one) => one.plan_id === plan_id);
  const plan = offer ?? route.params.plan;
  const readInfo = () => tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader });

  const { send, isSending } = useSend({
    loader: switchPlanLoader,
    readAgain: () => [
      accountAC.getCallRecTariffStart({ loader: callRecTariffLoader, productId }),
      readInfo(),
      productAC.startLoadProductInfo({ productId, loader: productInfoLoader }),
      paymentsAC.autoPaymentSuccess(),
    ],
    onDone: () => navigation.replace(IScreensNames.PlanChangeInfoSuccess, { plan }, SCREENS_OF_THE_CHOICE),
  });

  return (
    <PlanDetail
      plan={plan}
      isBusy={isSending || isOtherSwitchRunning}
      canSwitch={Boolean(offer) && plan_id !== planInfo?.plan_id}
      infoState={useSelector(getInfoState)}
      onRetry={() => dispatch(readInfo())}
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
