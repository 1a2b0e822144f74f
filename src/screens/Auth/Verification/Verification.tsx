/*
 * Runs the SMS code step for whichever flow has opened it: the route params bring the phone, the
 * actions for checking and resending, and the hook that reads the state of that flow. A submitted
 * code leaves as a dispatched action, and its outcome comes back through the hook as a change of
 * step2State or delayAllowIn. Those changes set the local refusal and wait, which go down to the
 * view; the view reports edits and the end of the wait back up.
 */
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useChange } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import texts from '@/texts/catalogue';
import { SignInPage } from '../shared/SignInPage';
import { useFailedResend } from '../shared/useFailedResend';
import { VerificationView } from './VerificationView';

const { authService, graphService, mainError } = texts.api;
/**
 * Results that mean a wrong code. Any other result, undefined included, gets the general error
 * text.
 */
const WRONG_CODE: readonly unknown[] = [
  authService.codes.invalidUsernamePasswordOrAccessCode,
  graphService.codes.smsCodeNotValid,
];

const getErrorText = (result: unknown) =>
  WRONG_CODE.includes(result) ? texts.verification.errorCode : mainError;

/** Asks for the code of an SMS, for a sign-in as well as for a sign-up. */
export function Verification({ route: { params } }: ScreenProps<'Verification'>) {
  const { phone, resendAction, checkCode, useSmsVerification } = params;
  const dispatch = useDispatch();
  // This hook arrives as a parameter, so it has to stay the same function while the screen is
  // mounted; another one could change the order of hooks that React relies on.
  const { delay, step1State, step2State, step2Code, ...verification } = useSmsVerification();
  const { delayAllowIn, additionalDataLoading, onSuccessCodeVerification } = verification;
  const [isRefused, setIsRefused] = useState(false);
  // Only an answer to this screen makes it wait: the one that the store still holds may be hours old.
  const [wait, setWait] = useState(0);

  useOpeningEvent(TEvent.Login_Mobile);

  useFailedResend(step1State === RequestState.error);

  useChange(step2State, () => {
    if (step2State === RequestState.success) onSuccessCodeVerification?.();
    if (step2State !== RequestState.error) return;
    setIsRefused(true);
    AnalyticsService.reportEvent(TEvent.Login_Mobile_Error);
  });

  useChange(delayAllowIn, () => {
    // A delay of 0 or undefined leaves a running wait alone, which ends through onWaitEnd.
    if (delayAllowIn) setWait(delayAllowIn);
  });

  const submit = (code: string) => {
    // Cleared before the dispatch, so that the old refusal isn't held against the code now being
    // checked.
    setIsRefused(false);
    AnalyticsService.reportEvent(TEvent.Login_Mobile_Sms);
    dispatch(checkCode(code));
  };

  return (
    <SignInPage title={texts.verification.title} isBusy={step1State === RequestState.in_progress}>
      <VerificationView
        phone={phone}
        errorText={isRefused ? getErrorText(step2Code) : undefined}
        delay={delay}
        wait={wait}
        isChecking={step2State === RequestState.in_progress}
        isBusy={step1State === RequestState.in_progress || additionalDataLoading}
        onEdit={() => setIsRefused(false)}
        onSubmit={submit}
        onResend={() => dispatch(resendAction)}
        onWaitEnd={() => setWait(0)}
      />
    </SignInPage>
  );
}
