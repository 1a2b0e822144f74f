import { useDispatch, useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { RequestState } from '@/server/loaders';
import { newPassword } from '@/server/operations/queryBuilderIndex';
import { passwordRecoveryAC } from '@/store/actionCreatorIndex';
import { getAuthState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { isSigningIn } from '../shared/isSigningIn';
import { useFresh } from '../shared/useFresh';
import { NewPasswordForm } from './NewPasswordForm';

/** Takes the new password; once it is saved the user is signed in with it. */
export function PasswordRecoveryStep3({ route }: ScreenProps<{ account: string }>) {
  const dispatch = useDispatch();
  const { currentState, error } = useSelector((state: RootState) => state.passwordRecovery.setPassword);
  const isEntering = isSigningIn(useSelector(getAuthState));
  const [refusal, dismissRefusal] = useFresh(error);

  return (
    <NewPasswordForm
      errorText={refusal?.inBody}
      isLoading={isEntering || currentState === RequestState.in_progress}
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
