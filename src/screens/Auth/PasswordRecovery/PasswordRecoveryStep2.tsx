/*
 * Checks the e-mailed code for the account and address given in the route, then passes the account
 * on to the third step. The code goes to the store with the second step's action, and
 * useStepOutcome turns the answer into a wait, an alert or the next screen. A resend repeats the
 * first step's action, so this screen reads step1 as well.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { passwordRecoveryAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import { IScreensNames } from '@/texts/enumIndex';
import { useFailedResend } from '../shared/useFailedResend';
import { useFresh } from '../shared/useFresh';
import { PasswordRecoveryStep2View } from './PasswordRecoveryStep2View';
import { useStepOutcome } from './useStepOutcome';

/**
 * Stands in when the first step's answer holds no delay or a delay of 0, as || passes over both.
 */
const DEFAULT_DELAY = 180;

/** Takes the code from the e-mail. */
export function PasswordRecoveryStep2({ route }: ScreenProps<'PasswordRecoveryStep2'>) {
  const { account, email } = route.params;
  const dispatch = useDispatch();
  const { step1, step2 } = useSelector((state: RootState) => state.passwordRecovery);
  const [refusal, dismissRefusal] = useFresh(step2.error);
  const [wait, setWait] = useState(0);

  useFailedResend(step1.currentState === RequestState.error);
  // Replacing takes this screen off the stack, so the way back from the third step doesn't lead to
  // a code already accepted.
  useStepOutcome(step2, setWait, () =>
    NavigationService.replace(IScreensNames.PasswordRecoveryStep3, { account }),
  );

  return (
    <PasswordRecoveryStep2View
      email={email}
      errorText={refusal?.inBody}
      delay={step1.data?.delay || DEFAULT_DELAY}
      wait={wait}
      isLoading={step2.currentState === RequestState.in_progress}
      onEdit={dismissRefusal}
      onWaitEnd={() => setWait(0)}
      onSubmit={(code) => dispatch(passwordRecoveryAC.PasswordRecoveryStep2Start({ account, code, email }))}
      onResend={() => dispatch(passwordRecoveryAC.PasswordRecoveryStep1Start({ account, email }))}
    />
  );
}
