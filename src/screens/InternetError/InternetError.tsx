import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { NavigationService } from '@/navigation/NavigationService';
import { RequestState } from '@/server/loaders';
import { appAC, authAC } from '@/store/actionCreatorIndex';
import { readSignIn } from '@/store/auth/readSignIn';
import { AuthScreenState } from '@/store/auth/state';
import { getIsCutOff } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { InternetErrorPanel } from './InternetErrorPanel';

const BUSY_STATES = [AuthScreenState.checkingToken, AuthScreenState.updatingToken];

/** One look for three troubles: the sign-in could not be checked, not be renewed, or the connection is lost. */
export function InternetError() {
  const dispatch = useDispatch();
  const { checkTokenError, updateTokenError, currentState } = useSelector((state: RootState) => state.auth);
  const { internet, internetRetryState } = useSelector((state: RootState) => state.app);
  const isCutOff = useSelector(getIsCutOff);

  // A step of the sign-in takes the keyboard away, but after a refusal the user types on.
  useEffect(() => {
    if (currentState !== AuthScreenState.error) Keyboard.dismiss();
  }, [currentState]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: so does each change of the connection
  useEffect(Keyboard.dismiss, [internet, internetRetryState]);

  // At a start the store doesn't hold the tokens until the server has confirmed them.
  const retrySignIn = async () => {
    const signIn = await readSignIn();
    if (signIn) {
      dispatch(checkTokenError ? authAC.initToken(signIn) : authAC.updateToken(signIn));
      return;
    }
    // Nothing is left to try: a failed sign-in has removed its record.
    dispatch(authAC.logoffSuccess());
    NavigationService.goToLogin();
  };

  if (!isCutOff) return null;
  return (
    <InternetErrorPanel
      // A new check of the sign-in runs on below the panel of the lost connection.
      isBusy={BUSY_STATES.includes(currentState) || internetRetryState === RequestState.in_progress}
      onRetry={
        checkTokenError || updateTokenError ? retrySignIn : () => dispatch(appAC.networkErrorsRetryStart())
      }
    />
  );
}
