/*
 * Connects the second-factor form to the auth state: the route brings the resend function and the
 * maker of the check action, and the store brings the progress. A check that changes to an error
 * raises a local flag, which gives the form its error text until the user edits or submits again.
 * A failed resend is told apart from that, by a toast.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { isSigningIn } from '../shared/isSigningIn';
import { SignInPage } from '../shared/SignInPage';
import { useFailedResend } from '../shared/useFailedResend';
import { VerificationTwoFaView } from './VerificationTwoFaView';

/** Asks for the second factor of an account and password. */
export function VerificationTwoFa({ route }: ScreenProps<'VerificationTwoFa'>) {
  const { resend, checkCode } = route.params;
  const dispatch = useDispatch();
  const { currentState, error, twoFA } = useSelector((state: RootState) => state.auth);
  // The state may hold no twoFA yet; undefined then counts as no refusal.
  const checkState = twoFA?.currentState;
  const [isRefused, setIsRefused] = useState(false);

  // The sign-in form writes this refusal under its fields, where nobody sees it now.
  useFailedResend(Boolean(error.inBody));

  useChange(checkState, () => {
    if (checkState === RequestState.error) setIsRefused(true);
  });

  return (
    <SignInPage title={texts.verification.title}>
      <VerificationTwoFaView
        errorText={isRefused ? texts.verification.errorCode : undefined}
        isBusy={isSigningIn(currentState)}
        onEdit={() => setIsRefused(false)}
        onSubmit={(code) => {
          // Lowered before the dispatch, so that only the outcome of the new check can raise it
          // again.
          setIsRefused(false);
          dispatch(checkCode(code));
        }}
        onResend={resend}
      />
    </SignInPage>
  );
}
