/*
 * Keeps the progress of the two recovery steps and of the new password, each in its own slot of
 * the state. A start marks its slot as in progress and clears the error; the matching success or
 * error then replaces that mark. An action changes one slot and copies the others, so what step 2
 * brought is still there while the password is being set.
 */
import { RequestState } from '@/server/loaders';
import { PasswordRecoveryActions } from '../actionTypeIndex';
import { type AuthOutcome, noError } from '../auth/state';
import { reduce } from '../base/reduce';
import { initialPasswordRecovery, type PasswordRecoveryState } from './state';

type Step = keyof PasswordRecoveryState;

const started = (step: Step) => (_: unknown, state: PasswordRecoveryState) => ({
  ...state,
  [step]: { ...state[step], currentState: RequestState.in_progress, error: noError },
});

/**
 * `currentState` comes after the payload, so the state given here wins over one that the payload
 * might carry.
 */
const ended =
  (step: Step, currentState: RequestState) =>
  ({ payload }: { payload: AuthOutcome }, state: PasswordRecoveryState) => ({
    ...state,
    [step]: { ...state[step], ...payload, currentState },
  });

export const PasswordRecoveryReducer = reduce<PasswordRecoveryState>(
  {
    [PasswordRecoveryActions.PasswordRecoveryStep1Start]: started('step1'),
    [PasswordRecoveryActions.PasswordRecoveryStep1Success]: ended('step1', RequestState.success),
    [PasswordRecoveryActions.PasswordRecoveryStep1Error]: ended('step1', RequestState.error),
    [PasswordRecoveryActions.PasswordRecoveryStep2Start]: started('step2'),
    [PasswordRecoveryActions.PasswordRecoveryStep2Success]: ended('step2', RequestState.success),
    [PasswordRecoveryActions.PasswordRecoveryStep2Error]: ended('step2', RequestState.error),
    [PasswordRecoveryActions.SetPasswordStart]: started('setPassword'),
    // Builds the slot anew; `result` is undefined when the answer has no `accountPasswordUpdate`.
    [PasswordRecoveryActions.SetPasswordSuccess]: ({ payload }, state) => ({
      ...state,
      setPassword: {
        data: { result: payload.accountPasswordUpdate?.status },
        currentState: RequestState.success,
        error: noError,
      },
    }),
    // Replaces the whole slot, so `data` of an earlier attempt is gone.
    [PasswordRecoveryActions.SetPasswordError]: ({ payload }, state) => ({
      ...state,
      setPassword: { currentState: RequestState.error, error: { inBody: payload.error, inAlert: '' } },
    }),
  },
  initialPasswordRecovery,
);
