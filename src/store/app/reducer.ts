/*
 * Turns app-level actions into new copies of the slice; nothing is changed in place, and fields
 * that an action doesn't name keep their values.
 */
import { RequestState } from '@/server/loaders';
import { AppActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type AppState, initialApp } from './state';

// A failed retry also ends as a success: the state only tells whether one is running.
const retryEnded = (_: unknown, state: AppState) => ({ ...state, internetRetryState: RequestState.success });

export const AppReducer = reduce<AppState>(
  {
    [AppActions.SetPushToken]: ({ payload }, state) => ({ ...state, pushToken: payload.token }),
    [AppActions.SetPushNotificationEnableState]: ({ payload }, state) => ({
      ...state,
      pushNotificationEnableState: payload.state,
    }),
    // The payload is the bare flag. The error handler epic reads it back: while it is false, the
    // next outcome that isn't a lost connection counts as the return of the server.
    [AppActions.SetInternetState]: ({ payload }, state) => ({ ...state, internet: payload }),
    [AppActions.NetworkErrorsRetryStart]: (_, state) => ({
      ...state,
      internetRetryState: RequestState.in_progress,
    }),
    [AppActions.NetworkErrorsRetryFinish]: retryEnded,
    [AppActions.NetworkErrorsRetryError]: retryEnded,
    [AppActions.SetEnv]: ({ payload }, state) => ({ ...state, env: payload }),
    [AppActions.ShowRateAppControl]: ({ payload }, state) => ({ ...state, showRateAppControl: payload }),
    [AppActions.SetStatusBarColor]: ({ payload }, state) => ({ ...state, statusBarStyle: payload }),
    // Laid over the slice whole, so a payload without prevAppState leaves the former one standing.
    [AppActions.SetAppState]: ({ payload }, state) => ({ ...state, ...payload }),
  },
  initialApp,
);
