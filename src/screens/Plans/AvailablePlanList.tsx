import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable, Page } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { planInfoLoader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { tariffPlanAC } from '@/store/actionCreatorIndex';
import { getPlanInfo, getProductId, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { PlanList } from './PlanList';

/** The plans that the exchange could have. Offers of what only a larger plan has lead here. */
export function AvailablePlanList({ navigation }: ScreenProps<'AvailablePlanList'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const planInfo = useSelector(getPlanInfo);
  const requestState = useSelector(selectRequestState(planInfoLoader.key));
  const load = useHandler(() => {
    if (productId) dispatch(tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader }));
  });
  // Which plans are open to the exchange depends on its groups and employees.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another exchange has other plans
  useEffect(load, [load, productId]);

  return (
    <Page title={texts.dashboard.settings.plan.title} contentStyle={{ gap: 0, paddingTop: 0 }}>
      <Loadable state={requestState} data={planInfo} onRetry={load}>
        {(info) => (
          <PlanList
            info={info}
            onOpen={(plan) => {
              AnalyticsService.reportEvent(TEvent.Version_Details, { type: plan.plan_name });
              navigation.navigate(IScreensNames.AvailablePlanDetail, { plan });
            }}
          />
        )}
      </Loadable>
    </Page>
  );
}
