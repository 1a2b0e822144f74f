/*
 * Links the sign-in form to the store. A login or a request for a code goes out as an action, and
 * the watchers on currentState and step1 react when it ends: they open a code screen or start a
 * wait. One wait serves both ways to sign in, so a delay from either blocks both. The last
 * credentials sent are kept aside for the second factor, which may have to repeat the login.
 */
import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { EAlert, VeltoAlertManager } from '@/components';
import { useChange } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventPropValue } from '@/services/analytics/events';
import { authAC } from '@/store/actionCreatorIndex';
import { SECOND_FACTOR_REQUIRED } from '@/store/auth/answers';
import { AuthScreenState, type AuthStep } from '@/store/auth/state';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { toOnlyDigits } from '@/texts/format';
import { isSigningIn } from '../shared/isSigningIn';
import { SignInPage } from '../shared/SignInPage';
import { useFresh } from '../shared/useFresh';
import { AuthView, type AuthViewProps } from './AuthView';
import { RefusalAlert } from './RefusalAlert';
import { useSmsVerification } from './useSmsVerification';

const { success, otherErrors } = texts.api.authService.codes;
const SHORTEST_NUMBER = 10;

/**
 * Typed so that a lookup can give undefined, which makes the fallback in getPhoneError necessary.
 */
const phoneErrors: Readonly<Record<string, AuthViewProps['phoneError']>> = texts.auth.errors;

/**
 * Gives the message for a failed request for a code, and nothing in any other state.
 */
function getPhoneError(step?: AuthStep) {
  // A lost connection has a screen of its own.
  if (step?.currentState !== RequestState.error || isNetworkError(step.data)) return undefined;
  // A missing or unlisted result ends up at the general message.
  return phoneErrors[step.data?.result ?? ''] ?? phoneErrors.other;
}

/** Signing in by mobile number, or by account and password. Stays open below the screens for the codes. */
export function Auth() {
  const dispatch = useDispatch();
  const { currentState, data, error, step1 } = useSelector((state: RootState) => state.auth);
  const [wait, setWait] = useState(0);
  const [refusal, dismissRefusal] = useFresh(error);
  // The whole step goes in, not just an error text, because getPhoneError needs its state and
  // data.
  const [codeRefusal, dismissCodeRefusal] = useFresh(step1);
  // A ref, since nothing drawn depends on it. It is undefined until a login is sent from here and
  // again once a recovery is begun.
  const credentials = useRef<{ username: string; password: string }>(undefined);

  const login = (username: string, password: string) => {
    // Stored before the dispatch, so the pair is there when the answer asks for a second factor.
    credentials.current = { username, password };
    dispatch(authAC.login({ username, password }));
    // For analytics, an @ tells the two kinds of name apart: 'demo' is reported as admin_ls,
    // 'demo@host' as sip.
    AnalyticsService.setLoginType(username.includes('@') ? TEventPropValue.sip : TEventPropValue.admin_ls);
  };

  const sendCode = (phone: string) => {
    // Digits alone count: '+7 900 000-00-01' has 11 and goes out, '900 000' has 6. A short number
    // is refused through the store without a request, so its error takes the same path as a
    // server's.
    if (toOnlyDigits(phone).length < SHORTEST_NUMBER) {
      dispatch(authAC.mobileAuthStep1Error({ data: { result: otherErrors } }));
      return;
    }
    dispatch(authAC.mobileAuthStep1Start({ mobile: phone }));
    AnalyticsService.setLoginType(TEventPropValue.mobile);
  };

  const goToPasswordRecovery = async () => {
    // openVerificationTwoFa takes the absence of a pair as the sign that the login came from a
    // recovery. An old pair left here would be sent again on a resend.
    credentials.current = undefined;
    await AnalyticsService.reportEvent(TEvent.ForgotPass);
    NavigationService.navigate(IScreensNames.PasswordRecoveryStep1);
  };

  const openVerification = () => {
    // The form that asked for the code may have been closed and opened again since.
    const { mobile: phone = '' } = step1;
    // The resend and the check are both bound to the number the code was requested for, whatever
    // the field holds by then.
    NavigationService.navigate(IScreensNames.Verification, {
      phone,
      resendAction: authAC.mobileAuthStep1Start({ mobile: phone }),
      checkCode: (code: string) => authAC.mobileAuthStep2Start({ code, mobile: phone }),
      useSmsVerification,
    });
  };

  const openVerificationTwoFa = () => {
    // Read now and closed over, so the code is checked with the token of the answer that opened
    // the screen.
    const { token = '' } = data;
    const used = credentials.current;
    // The screens of a password recovery are done with: the way back from the code leads to this form.
    if (!used) NavigationService.navigate(IScreensNames.Auth);
    NavigationService.navigate(IScreensNames.VerificationTwoFa, {
      // After a password recovery only the user knows the password: he signs in with it here.
      resend: () => (used ? dispatch(authAC.login(used)) : NavigationService.navigate(IScreensNames.Auth)),
      checkCode: (code: string) => authAC.authTwoFaStart({ code, token }),
    });
  };

  useChange(currentState, (previous) => {
    // Only a sign-in that was running and has failed counts; an error reached from another state
    // opens nothing.
    if (previous !== AuthScreenState.authorising || currentState !== AuthScreenState.error) return;
    if (data.result === SECOND_FACTOR_REQUIRED) openVerificationTwoFa();
    // Not an alternative to the line above: an answer may both ask for a second factor and carry a
    // delay.
    if (data.delay) setWait(data.delay);
  });

  useChange(step1.currentState, (previous) => {
    if (previous !== RequestState.in_progress) return;
    // A request that succeeded may still carry another result, and then no code screen opens.
    if (step1.currentState === RequestState.success && step1.data?.result === success) openVerification();
    if (step1.currentState === RequestState.error && step1.data?.delay) setWait(step1.data.delay);
  });

  useChange(error, () => {
    if (error.inAlert) VeltoAlertManager.addAlert({ id: EAlert.error, title: error.inAlert, content: '' });
  });

  const endWait = () => {
    setWait(0);
    // A wait may also stem from a refused login, with no result in the phone step to clear.
    if (step1.data?.result) dispatch(authAC.mobileAuthStep1Clear());
  };

  return (
    <SignInPage title={texts.auth.title}>
      <AuthView
        isAuthorising={isSigningIn(currentState)}
        isSendingCode={step1.currentState === RequestState.in_progress}
        wait={wait}
        phoneError={getPhoneError(codeRefusal)}
        loginError={refusal?.inBody}
        onEdit={() => {
          // Editing any field withdraws the refusals of both ways, as the form reports edits
          // without saying where.
          dismissRefusal();
          dismissCodeRefusal();
        }}
        onSubmit={() => dispatch(authAC.clearLoginError())}
        onWaitEnd={endWait}
        login={login}
        sendCode={sendCode}
        goToPasswordRecovery={goToPasswordRecovery}
      />
      {refusal?.inModal && <RefusalAlert refusal={refusal.inModal} onClose={dismissRefusal} />}
    </SignInPage>
  );
}
