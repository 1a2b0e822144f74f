import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { NavigationService } from '@/navigation/NavigationService';
import { RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { passwordRecoveryAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import { IScreensNames } from '@/texts/enumIndex';
import { isSigningIn } from '../shared/isSigningIn';
import { useFresh } from '../shared/useFresh';
import { PasswordRecoveryStep1View } from './PasswordRecoveryStep1View';
import { useStepOutcome } from './useStepOutcome';

/** Asks for a code by e-mail. */
export function PasswordRecoveryStep1() {
  const dispatch = useDispatch();
  const step = useSelector((state: RootState) => state.passwordRecovery.step1);
  /** A code checked before the user came here was right: a recovery begun now would mix up the two accounts. */
  const isAccountOpening = useSelector((state: RootState) => isSigningIn(state.auth.currentState));
  const [refusal, dismissRefusal] = useFresh(step.error);
  const [wait, setWait] = useState(0);
  /** What this screen waits for: a code asked for on the next one, or before a way back, is none of its business. */
  const [sent, setSent] = useState<{ account: string; email: string }>();

  useStepOutcome(step, setWait, () => {
    if (sent) NavigationService.navigate(IScreensNames.PasswordRecoveryStep2, sent);
    setSent(undefined);
  });

  return (
    <PasswordRecoveryStep1View
      errorText={sent && refusal?.inBody}
      wait={wait}
      isLoading={isAccountOpening || (Boolean(sent) && step.currentState === RequestState.in_progress)}
      onEdit={dismissRefusal}
      onWaitEnd={() => setWait(0)}
      onSubmit={() => AnalyticsService.reportEvent(TEvent.RecoveryPass)}
      askForCode={(account, email) => {
        setSent({ account, email });
        dispatch(passwordRecoveryAC.PasswordRecoveryStep1Start({ account, email }));
      }}
    />
  );
}
