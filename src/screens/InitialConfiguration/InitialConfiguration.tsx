/*
 * Connects the first-settings steps to the store, the storage and the navigation. The step comes
 * from the route, getScreenData turns it into texts and two ways out, and the view draws them. On
 * mount the account is loaded if needed, and once account and exchange are both known the plan
 * follows. The buttons report their event first and navigate last.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenRequest } from '@/navigation/nextState';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { TabBarNavigationOptionsService } from '@/navigation/TabBarNavigationOptionsService';
import { hideSplash } from '@/platform/device/splash';
import {
  accountLoader,
  isRequestStateError,
  isRequestStateInitialOrLoading,
  productInfoLoader,
  RequestState,
  tariffPlanLoader,
} from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEventRoleType } from '@/services/analytics/events';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { LocalStore } from '@/services/LocalStore';
import { NeedShowOnBoardingService } from '@/services/NeedShowOnBoardingService';
import { accountAC, appAC, productAC, tariffPlanAC } from '@/store/actionCreatorIndex';
import { readRole } from '@/store/auth/role';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import { getAccount, getCurrentTariffPlan, getProduct, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { IServices } from '@/texts/enums/services';
import { getScreenData } from './getScreenData';
import { InitialConfigurationView } from './InitialConfigurationView';

/**
 * Built once outside the component, so useSelector gets the same function at each render.
 */
const getAccountState = selectRequestState(accountLoader.key);
const getInfoState = selectRequestState(productInfoLoader.key);
const getPlanState = selectRequestState(tariffPlanLoader.key);

const onBoarding = NeedShowOnBoardingService.getInstance();

/** Leads the owner of a new exchange through its first settings. The screens that do the tasks come back here. */
export function InitialConfiguration({ route }: ScreenProps<'InitialConfiguration'>) {
  const step = route.params?.step || InitialConfigurationSteps.step1;
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const product = useSelector(getProduct);
  const plan = useSelector(getCurrentTariffPlan);
  const accountState = useSelector(getAccountState);
  const infoState = useSelector(getInfoState);
  const planState = useSelector(getPlanState);
  const groups = usePaidOption(IServices.ALLOW_GROUPS);
  // Undefined until the stored role has been read. Until then open navigates without preparing the
  // tabs.
  const [role, setRole] = useState<TEventRoleType>();

  useEffect(hideSplash);
  useEffect(() => {
    readRole().then(setRole);
    dispatch(appAC.setStatusBarColor(IVeltoStatusBarStyle.initialConfiguration));
    return () => {
      dispatch(appAC.setStatusBarColor(IVeltoStatusBarStyle.default));
    };
  }, [dispatch]);

  // A restart comes back to the same step.
  useEffect(() => {
    const isLast = step === InitialConfigurationSteps.step5;
    // The last step leaves no record, so a finished setup isn't resumed.
    if (isLast) LocalStore.removeData('INITIAL_CONFIGURATION_STEP');
    else LocalStore.storeData('INITIAL_CONFIGURATION_STEP', step);
    // Each step blocks the onboarding. Only the main button of the finishing step releases it.
    onBoarding.blockOnBoarding(true);
  }, [step]);

  // The account may have been read already, but its exchange not chosen: that alone brings what belongs to it.
  const loadAccount = useHandler(() => {
    if (!account || infoState === RequestState.initial) dispatch(accountAC.receiveAccountStart());
  });
  useEffect(loadAccount, [loadAccount]);

  // The choice of the exchange brings its services, roles, groups and lines along.
  const loadPlan = useHandler(() => {
    // Both are needed: the plan request takes the product, and without an account nothing may be
    // asked yet.
    if (!product || !account) return;
    if (!plan) dispatch(tariffPlanAC.getCurrentTariffPlan({ product, loader: tariffPlanLoader }));
    // Only a failed request is repeated here, since the choice of the exchange has started the
    // first one itself.
    if (isRequestStateError(infoState)) {
      dispatch(productAC.startLoadProductInfo({ productId: product.id, loader: productInfoLoader }));
    }
  });
  // Stays undefined until the account is there, so the effect runs again when the account arrives
  // after the product.
  const productId = account && product?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each exchange
  useEffect(loadPlan, [loadPlan, productId]);

  // Until the info has arrived this is false and step1 leads straight to step3. A plan not yet
  // known doesn't rule groups out, as undefined differs from the id.
  const hasGroups =
    infoState === RequestState.success &&
    isSubscribed(groups) &&
    plan?.plan_id !== texts.initialConfiguration.virtualNumberTariffPlanId;
  // The two ways are taken out because the view gets handlers in their place. The rest goes to it
  // unchanged.
  const { primary, skip, ...data } = getScreenData(step, hasGroups);

  const open = ({ name, params }: ScreenRequest) => {
    // By name alone the screen would open among all five tabs.
    if (role === TEventRoleType.ruk_GR) NavigationService.goToMainScreenWithoutFinance();
    NavigationService.dispatch({ type: 'navigate', name, params });
  };

  return (
    <InitialConfigurationView
      {...data}
      hasFailed={!account && isRequestStateError(accountState)}
      onRetry={loadAccount}
      isLoading={isRequestStateInitialOrLoading(planState, infoState)}
      onPrimary={() => {
        AnalyticsService.reportEvent(primary.event);
        // Released before the navigation, so the screen that opens next no longer finds the
        // onboarding blocked.
        if (data.isFinish) onBoarding.blockOnBoarding(false);
        open(primary.to);
      }}
      onSkip={
        skip && (planState === RequestState.success || planState === RequestState.initial)
          ? () => {
              // Offered when the plan request has succeeded or was never made, as with a plan
              // already in the store. While it runs or after it fails there is no skip button.
              AnalyticsService.reportEvent(skip.event);
              // The tabs are set before the navigation, so the target opens with its own tab
              // active and the others disabled.
              TabBarNavigationOptionsService.getInstance().setActiveItemAndDisableOther(skip.tab);
              open(skip.to);
            }
          : undefined
      }
    />
  );
}
