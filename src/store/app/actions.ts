import type { TAppState } from '@/platform/device/appState';
import type { IEnv } from '@/services/IEnv';
import type { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { Shown } from '../requests/shown';
import type { EPushNotificationEnableState } from './state';

export enum AppActions {
  SetPushToken = 'SetPushToken',
  CheckPushNotificationEnableState = 'CheckPushNotificationEnableState',
  SetPushNotificationEnableState = 'SetPushNotificationEnableState',
  SetInternetState = 'SetInternetState',
  NetworkErrorsRetryStart = 'NetworkErrorsRetryStart',
  NetworkErrorsRetryFinish = 'NetworkErrorsRetryFinish',
  NetworkErrorsRetryError = 'NetworkErrorsRetryError',
  SetAppState = 'SetAppState',
  PageInFront = 'PageInFront',
  SheetInFront = 'SheetInFront',
  ReadShown = 'ReadShown',
  CheckAppVersionStart = 'CheckAppVersionStart',
  CheckAppVersionSuccess = 'CheckAppVersionSuccess',
  CheckAppVersionError = 'CheckAppVersionError',
  SetEnv = 'SetEnv',
  ShowRateAppControl = 'ShowRateAppControl',
  OpenLinkWithAuthorization = 'OpenLinkWithAuthorization',
  SetStatusBarColor = 'SetStatusBarColor',
}

export class AppActionCreator extends BaseActionCreator {
  setPushToken = (payload: { token: string }) => ({ type: AppActions.SetPushToken, payload }) as const;
  checkPushNotificationEnableState = () => ({ type: AppActions.CheckPushNotificationEnableState }) as const;
  setPushNotificationEnableState = (payload: { state: EPushNotificationEnableState }) =>
    ({ type: AppActions.SetPushNotificationEnableState, payload }) as const;
  setInternetState = (payload: boolean) => ({ type: AppActions.SetInternetState, payload }) as const;
  networkErrorsRetryStart = () => ({ type: AppActions.NetworkErrorsRetryStart }) as const;
  networkErrorsRetryFinish = () => ({ type: AppActions.NetworkErrorsRetryFinish }) as const;
  networkErrorsRetryError = (payload: unknown) =>
    ({ type: AppActions.NetworkErrorsRetryError, payload }) as const;
  setAppState = (payload: { appState: TAppState; prevAppState?: TAppState }) =>
    ({ type: AppActions.SetAppState, payload }) as const;
  /** With what that page shows or judges by: what is old of it is read again, also when the user comes back later. */
  pageInFront = (payload: readonly Shown[]) => ({ type: AppActions.PageInFront, payload }) as const;
  /** The same for what lies over a page. */
  sheetInFront = (payload: readonly Shown[]) => ({ type: AppActions.SheetInFront, payload }) as const;
  /** Reads it however new it is. No loader turns, and a failure isn't told. */
  readShown = (payload: readonly Shown[]) => ({ type: AppActions.ReadShown, payload }) as const;
  checkAppVersionStart = () => ({ type: AppActions.CheckAppVersionStart }) as const;
  checkAppVersionSuccess = (payload: boolean) =>
    ({ type: AppActions.CheckAppVersionSuccess, payload }) as const;
  checkAppVersionError = (payload: unknown) => ({ type: AppActions.CheckAppVersionError, payload }) as const;
  setEnv = (payload: IEnv) => ({ type: AppActions.SetEnv, payload }) as const;
  setShowRateAppControl = (payload: boolean) => ({ type: AppActions.ShowRateAppControl, payload }) as const;
  openLinkWithAuthorization = (url: string, queryString?: string, anchor?: string) =>
    ({ type: AppActions.OpenLinkWithAuthorization, payload: { url, queryString, anchor } }) as const;
  setStatusBarColor = (payload: IVeltoStatusBarStyle) =>
    ({ type: AppActions.SetStatusBarColor, payload }) as const;
}

export const appAC = new AppActionCreator();
