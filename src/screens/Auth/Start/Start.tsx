import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventRoleType } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { authAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { readRole } from '@/store/auth/role';
import { AuthScreenState, SuccessAuthState } from '@/store/auth/state';
import { getAuthState } from '@/store/selectorIndex';

/** The first screen, blank: it finds out where the user belongs and is gone once it has sent him there. */
export function Start() {
  const dispatch = useDispatch();
  const currentState = useSelector(getAuthState);

  const restoreSignIn = useHandler(async () => {
    const signIn = await readSignIn();
    if (signIn) dispatch(authAC.initToken(signIn));
    else NavigationService.goToLogin();
    AnalyticsService.reportEvent(TEvent.StartApp);
  });

  const openTabs = useHandler((role: TEventRoleType, isLocked: boolean) => {
    if (isLocked) dispatch(authAC.switchVerifyCode(true));
    AnalyticsService.setRole(role);
    if (role === TEventRoleType.ruk_GR) NavigationService.goToMainScreenWithoutFinance();
    else NavigationService.goToMainScreen();
  });

  useEffect(() => {
    restoreSignIn();
  }, [restoreSignIn]);

  useEffect(() => {
    if (currentState === AuthScreenState.updateTokenError) NavigationService.goToLogin();
    if (!(currentState in SuccessAuthState)) return;
    let isPast = false;
    Promise.all([readRole(), BiometricService.getBiometricData()]).then(([role, { codeVerify }]) => {
      if (!isPast) openTabs(role, codeVerify);
    });
    return () => {
      isPast = true;
    };
  }, [currentState, openTabs]);

  return null;
}
