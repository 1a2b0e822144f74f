/*
 * Shows one plan and carries out the switch to it. The route says which plan is meant, but its
 * data come from the store's plan info as long as the plan is listed there. A press sends the
 * request through `useSwitch`, which also gets a way to read the plan info again and to recognise
 * in it that the switch took place.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { planInfoLoader, switchPlanLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { tariffPlanAC } from '@/store/actionCreatorIndex';
import { useFound } from '@/store/hooks/useFound';
import { getPlanInfo, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { PlanDetail } from './PlanDetail';
import { useSwitch } from './useSwitch';

const { lostAnswer, success } = texts.dashboard.settings.plan;
/** The list and this screen. */
const SCREENS_OF_THE_CHOICE = 2;

/** What a plan costs and brings, and the switch to it. */
export function AvailablePlanDetail({ navigation, route }: ScreenProps<'AvailablePlanDetail'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const planInfo = useSelector(getPlanInfo);
  const { plan_id } = route.params.plan;
  // Another exchange may have been chosen since: it has prices of its own, or no such plan.
  const offer = planInfo?.available_plans?.find((one) => one.plan_id === plan_id);
  // The copy from the route keeps the page filled when there is no such offer. It can only be
  // looked at, as `canSwitch` requires `offer`.
  const plan = offer ?? route.params.plan;
  const isInUse = plan_id === planInfo?.plan_id;
  const { found, forget } = useFound(planInfo?.plan_id);
  const readInfo = () => tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader });

  const { switchTo, isBusy, infoState } = useSwitch({
    loader: switchPlanLoader,
    recognition: {
      read: readInfo,
      loader: planInfoLoader,
      // Compares with the id from the route, so the switch can be recognised from the plan info
      // alone, without its own answer.
      marks: (state) => [getPlanInfo(state)?.plan_id === plan_id],
    },
    lostText: lostAnswer,
    doneText: success.title,
    onEnd: forget,
    // Going back from the success screen must not lead to the choice again, so the count takes the
    // list away together with this screen.
    onDone: () => navigation.replace(IScreensNames.PlanChangeInfoSuccess, { plan }, SCREENS_OF_THE_CHOICE),
  });

  return (
    <PlanDetail
      plan={plan}
      current={planInfo?.plan_name}
      isBusy={isBusy}
      canSwitch={Boolean(offer) && !isInUse}
      infoState={infoState}
      onRetry={() => dispatch(readInfo())}
      onSwitch={() => {
        // Reported at the press, before the outcome is known, so a refused switch is counted as
        // well.
        AnalyticsService.reportEvent(TEvent.Version_Change, { type: plan.plan_name });
        switchTo(
          tariffPlanAC.startSwitchPlan({ planId: plan_id, seen: found, productId, loader: switchPlanLoader }),
        );
      }}
      onOpenRestrictions={() => navigation.navigate(IScreensNames.PlanChangeRestrictionsInfo, { plan })}
    />
  );
}
