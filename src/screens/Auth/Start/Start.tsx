import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { BillingClient } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, type TEventRoleType } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { LocalStore } from '@/services/LocalStore';
import { RateAppService } from '@/services/RateAppService';
import { authAC, selfPurchaseAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { openTabs, readRole } from '@/store/auth/role';
import { SuccessAuthState } from '@/store/auth/state';
import { getAuthState } from '@/store/selectorIndex';
import { newCustomer } from '@/store/selfPurchase/newCustomer';
import { IScreensNames } from '@/texts/enumIndex';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';

/**
 * The first screen, blank: it finds out where the user belongs and is gone once it has sent him there. While the
 * server can't tell, it waits below the connection's page; a refusal ends in a log-off, which leads on by itself.
 */
export function Start() {
  const dispatch = useDispatch();
  const currentState = useSelector(getAuthState);

  const restoreSignIn = useHandler(async () => {
    const signIn = await readSignIn();
    if (signIn) dispatch(authAC.initToken(signIn));
    else NavigationService.goToLogin();
    AnalyticsService.reportEvent(TEvent.StartApp);
  });

  const open = useHandler(
    (role: TEventRoleType, isLocked: boolean, step: string | null, client?: BillingClient) => {
      if (isLocked) dispatch(authAC.switchVerifyCode(true));
      AnalyticsService.setRole(role);
      // A sign-in that was cut short has kept none, and by it other tabs of a browser learn of the log-off.
      RateAppService.setLoginTime();
      if (client) {
        dispatch(selfPurchaseAC.resumeRegistration(client));
        NavigationService.navigate('Login');
        return NavigationService.replaceRoute(IScreensNames.Address);
      }
      // The first settings of a new exchange go on where they were left.
      if (step && step in InitialConfigurationSteps) {
        NavigationService.navigate(IScreensNames.InitialConfiguration, {
          step: step as InitialConfigurationSteps,
        });
      } else openTabs(role);
    },
  );

  useEffect(() => {
    restoreSignIn();
  }, [restoreSignIn]);

  useEffect(() => {
    if (!(currentState in SuccessAuthState)) return;
    let isPast = false;
    Promise.all([
      readRole(),
      BiometricService.getBiometricData(),
      LocalStore.retrieveData('INITIAL_CONFIGURATION_STEP'),
      newCustomer.read(),
    ]).then(([role, { codeVerify }, step, client]) => {
      if (!isPast) open(role, codeVerify, step, client || undefined);
    });
    return () => {
      isPast = true;
    };
  }, [currentState, open]);

  return null;
}
