import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventRoleType } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { LocalStore } from '@/services/LocalStore';
import { authAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { AuthScreenState, SuccessAuthState } from '@/store/auth/state';
import { getAuthState } from '@/store/selectorIndex';

/** The first screen, blank: it finds out where the user belongs and is gone once it has sent him there. */
export function Start() {
  const dispatch = useDispatch();
  const currentState = useSelector(getAuthState);
  const role = useRef<string | null>(null);

  const restoreSignIn = useHandler(async () => {
    const signIn = await readSignIn();
    role.current = await LocalStore.retrieveData('ROLE');
    if (signIn) dispatch(authAC.initToken(signIn));
    else NavigationService.goToLogin();
    AnalyticsService.reportEvent(TEvent.StartApp);
  });

  const openTabs = useHandler((isLocked: boolean) => {
    if (isLocked) dispatch(authAC.switchVerifyCode(true));
    const isLeader = role.current === TEventRoleType.ruk_GR;
    AnalyticsService.setRole(isLeader ? TEventRoleType.ruk_GR : TEventRoleType.admin);
    if (isLeader) NavigationService.goToMainScreenWithoutFinance();
    else NavigationService.goToMainScreen();
  });

  useEffect(() => {
    restoreSignIn();
  }, [restoreSignIn]);

  useEffect(() => {
    if (currentState === AuthScreenState.updateTokenError) NavigationService.goToLogin();
    if (!(currentState in SuccessAuthState)) return;
    let isPast = false;
    BiometricService.getBiometricData().then(({ codeVerify }) => {
      if (!isPast) openTabs(codeVerify);
    });
    return () => {
      isPast = true;
    };
  }, [currentState, openTabs]);

  return null;
}
