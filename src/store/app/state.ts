import { TAppState } from '@/platform/device/appState';
import type { AuthError } from '@/server/auth/AuthAnswer';
import { RequestState } from '@/server/loaders';
import { IEnv } from '@/services/IEnv';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';

/** Whether the user allowed notifications. */
export enum EPushNotificationEnableState {
  initial = 'initial',
  enabled = 'enabled',
  disabled = 'disabled',
}

/** What belongs to the device, not to the user: it outlives the log-off. */
export interface AppState {
  pushToken: string;
  pushNotificationEnableState: EPushNotificationEnableState;
  error: AuthError;
  /** The server can be reached. */
  internet: boolean;
  internetRetryState: RequestState;
  env: IEnv;
  showRateAppControl: boolean;
  statusBarStyle: IVeltoStatusBarStyle;
  appState: TAppState;
  prevAppState?: TAppState;
}

export const initialApp: AppState = {
  pushToken: '',
  pushNotificationEnableState: EPushNotificationEnableState.initial,
  error: { inAlert: '', inBody: '' },
  internet: true,
  internetRetryState: RequestState.initial,
  env: IEnv.prod,
  showRateAppControl: false,
  statusBarStyle: IVeltoStatusBarStyle.default,
  appState: TAppState.Active,
  prevAppState: undefined,
};
