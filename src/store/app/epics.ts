import { combineEpics, ofType, type StateObservable } from 'redux-observable';
import { catchError, EMPTY, filter, from, map, mergeMap, type Observable, of, switchMap, tap } from 'rxjs';
import { ConfigService } from '@/app/ConfigService';
import { LocalStore } from '@/app/LocalStore';
import { NavigationService } from '@/navigation/NavigationService';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { openURL } from '@/platform/links';
import { getPushState } from '@/platform/push';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { NOT_ENOUGH_RIGHTS } from '@/server/graphql/requestErrors';
import { checkVersionQuery, settingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { graphHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { IScreensNames } from '@/texts/enumIndex';
import { appAC, authAC } from '../actionCreatorIndex';
import { AlertActions, AppActions, SettingsActions } from '../actionTypeIndex';
import { getTicket } from '../auth/getTicket';
import type { RootState } from '../state';
import { errorHandlerEpic, networkErrorsRetryEpic } from './offlineEpics';

type Actions = Observable<AnyAction>;
type State = StateObservable<RootState>;

const getPushSettingsEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    ofType(SettingsActions.GetPushSettings),
    switchMap((action) =>
      graphHandler(settingsQueryOptions(state$.value.app.pushToken), action, action$, state$),
    ),
  );

const setPushTokenEpic = (action$: Actions) =>
  action$.pipe(
    ofType(AppActions.SetPushToken),
    tap(({ payload }) =>
      LocalStore.storeData(LocalStore.names.ONESIGNAL_PUSH_NOTIFICATION_TOKEN, payload.token),
    ),
    mergeMap(() => EMPTY),
  );

/** Whoever lost the right to use the application is signed off, whichever request found out. */
const checkPermissionEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    filter(
      ({ type, payload }) =>
        type.toLowerCase().includes('error') &&
        payload?.error?.status === NOT_ENOUGH_RIGHTS &&
        Boolean(state$.value.auth.data.auth_token),
    ),
    map(() => authAC.logoffStart()),
  );

const appStateEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    ofType(AppActions.SetAppState),
    filter(
      ({ payload }) =>
        payload.appState === 'active' && ['inactive', 'background'].includes(payload.prevAppState),
    ),
    mergeMap((): AnyAction[] => {
      const { app, auth } = state$.value;
      const isSignedIn = Boolean(auth.data.account_id);
      if (isSignedIn) PushNotificationService.getInstance().init();
      return [
        ...(app.internet ? [] : [appAC.networkErrorsRetryStart()]),
        ...(isSignedIn ? [appAC.checkPushNotificationEnableState()] : []),
      ];
    }),
  );

const checkAppVersionEpic = (action$: Actions) =>
  action$.pipe(
    ofType(AppActions.CheckAppVersionStart),
    mergeMap(() =>
      RxGraphAPI.query(checkVersionQuery()).pipe(
        map(({ appVersionCheck }) => {
          if (appVersionCheck === false) NavigationService.navigate(IScreensNames.UpdateVersion);
          return appAC.checkAppVersionSuccess(appVersionCheck);
        }),
        catchError((error) => of(appAC.checkAppVersionError(error))),
      ),
    ),
  );

const openLinkWithAuthorizationEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    ofType(AppActions.OpenLinkWithAuthorization),
    mergeMap(({ payload: { url, queryString = '', anchor } }) =>
      getTicket(state$.value).pipe(
        tap((ticket) => {
          const place = anchor ? `#${anchor}` : '';
          openURL(`${url}/?auth_ticket=${encodeURIComponent(ticket)}${queryString}${place}`);
        }),
      ),
    ),
    mergeMap(() => EMPTY),
  );

const closeAlertsEpic = (action$: Actions) =>
  action$.pipe(
    ofType(AlertActions.CloseAllAlerts),
    map(() => appAC.setStatusBarColor(IVeltoStatusBarStyle.default)),
  );

const checkPushNotificationEnableStateEpic = (action$: Actions) =>
  action$.pipe(
    ofType(AppActions.CheckPushNotificationEnableState),
    mergeMap(() => from(getPushState())),
    filter((state) => state !== undefined),
    map((state) => appAC.setPushNotificationEnableState({ state })),
  );

export const appEpics = combineEpics(
  getPushSettingsEpic,
  setPushTokenEpic,
  checkPermissionEpic,
  appStateEpic,
  errorHandlerEpic,
  networkErrorsRetryEpic,
  checkAppVersionEpic,
  openLinkWithAuthorizationEpic,
  closeAlertsEpic,
  checkPushNotificationEnableStateEpic,
);
