import { useDispatch, useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
// biome-ignore lint/style/noRestrictedImports: this one action carries its document
import { newPassword } from '@/server/operations/queryBuilderIndex';
import { passwordRecoveryAC } from '@/store/actionCreatorIndex';
import { SECOND_FACTOR_REQUIRED } from '@/store/auth/answers';
import { AuthScreenState } from '@/store/auth/state';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { isSigningIn } from '../shared/isSigningIn';
import { useFresh } from '../shared/useFresh';
import { PasswordRecoveryStep3View } from './PasswordRecoveryStep3View';

const TOAST_DURATION = 4000;

/** Takes the new password; once it is saved the user is signed in with it. */
export function PasswordRecoveryStep3({ route }: ScreenProps<'PasswordRecoveryStep3'>) {
  const dispatch = useDispatch();
  const { currentState, error } = useSelector((state: RootState) => state.passwordRecovery.setPassword);
  const auth = useSelector((state: RootState) => state.auth);
  const [refusal, dismissRefusal] = useFresh(error);

  // The password is saved but didn't let the user in: the sign-in form says why and takes it again. Its alert must
  // stay, which `navigate` would close. A second factor has a screen of its own.
  useChange(auth.currentState, () => {
    if (auth.currentState !== AuthScreenState.error) return;
    if (auth.data.result !== SECOND_FACTOR_REQUIRED) {
      NavigationService.dispatch({ type: 'navigate', name: IScreensNames.Auth });
    }
    ToastService.getInstance().show(texts.passwordRecoveryNewPassword.successTitle, TOAST_DURATION);
  });

  return (
    <PasswordRecoveryStep3View
      errorText={refusal?.inBody}
      isLoading={isSigningIn(auth.currentState) || currentState === RequestState.in_progress}
      onEdit={dismissRefusal}
      onSubmit={(password) =>
        dispatch(
          passwordRecoveryAC.SetPasswordStart(newPassword(password), {
            username: route.params.account,
            password,
          }),
        )
      }
    />
  );
}
