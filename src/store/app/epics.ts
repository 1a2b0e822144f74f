import { combineEpics, type StateObservable } from 'redux-observable';
import {
  catchError,
  EMPTY,
  exhaustMap,
  filter,
  finalize,
  from,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  scan,
  startWith,
  switchMap,
  take,
  tap,
  withLatestFrom,
} from 'rxjs';
import { EAlert } from '@/components/VeltoAlert/EAlert';
import { NavigationService } from '@/navigation/NavigationService';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { TAppState } from '@/platform/device/appState';
import { openLater } from '@/platform/links/links';
import { getPushState } from '@/platform/notifications/push';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { NOT_ENOUGH_RIGHTS } from '@/server/graphql/requestErrors';
import { checkVersionQuery, settingsQueryOptions } from '@/server/operations/queryBuilderIndex';
import { graphHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ErrorHandler } from '@/services/ErrorHandler';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { LocalStore } from '@/services/LocalStore';
import { IScreensNames } from '@/texts/enumIndex';
import { alertAC, appAC, authAC, graphAPIAC } from '../actionCreatorIndex';
import { AlertActions, AppActions, AuthActions, GraphAPIActions, SettingsActions } from '../actionTypeIndex';
import { authHandler } from '../auth/answers';
import { getTicket } from '../auth/getTicket';
import { AuthScreenState } from '../auth/state';
import { untilLogoff } from '../auth/untilLogoff';
import { ofAction } from '../base/action';
import { getIsLoggingOff } from '../selectorIndex';
import type { RootState } from '../state';
import { errorHandlerEpic, networkErrorsRetryEpic } from './offlineEpics';
import { EPushNotificationEnableState } from './state';

type Actions = Observable<AnyAction>;
type State = StateObservable<RootState>;

/** What the user changes while the settings are read stays changed. */
const getPushSettingsEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    ofAction(SettingsActions.GetPushSettings),
    switchMap((action) => {
      const change$ = action$.pipe(
        ofAction(SettingsActions.SetSettings),
        scan((changes, { payload }) => ({ ...changes, ...payload }), {}),
        startWith({}),
      );
      const options = settingsQueryOptions(state$.value.app.pushToken);
      return graphHandler(options, action, action$, state$).pipe(
        withLatestFrom(change$, (told, changes): AnyAction => {
          const settings = told.type === GraphAPIActions.GraphAPISuccess && told.payload.settings;
          return settings ? graphAPIAC.graphAPISuccess({ settings: { ...settings, ...changes } }) : told;
        }),
      );
    }),
  );

const setPushTokenEpic = (action$: Actions) =>
  action$.pipe(
    ofAction(AppActions.SetPushToken),
    tap(({ payload }) => LocalStore.storeData('ONESIGNAL_PUSH_NOTIFICATION_TOKEN', payload.token)),
    mergeMap(() => EMPTY),
  );

/** Whoever lost the right to use the application is signed off, whichever request found out, and told why. */
const checkPermissionEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    filter(
      ({ type, payload }) =>
        type.toLowerCase().includes('error') &&
        payload?.error?.status === NOT_ENOUGH_RIGHTS &&
        Boolean(state$.value.auth.data.auth_token) &&
        state$.value.auth.currentState !== AuthScreenState.logoffing,
    ),
    exhaustMap(() => {
      const { error } = authHandler.handle({ result: NOT_ENOUGH_RIGHTS });
      // The log-off closes all that is open: only after it the reason stays.
      const reason$ = action$.pipe(
        ofAction(AuthActions.LogoffSuccess, AuthActions.LogoffError),
        take(1),
        map(() => alertAC.addAlert({ id: EAlert.error, title: error.inAlert, content: '' })),
      );
      return merge(reason$, of(authAC.logoffStart()));
    }),
  );

const appStateEpic = (action$: Actions, state$: State) =>
  action$.pipe(
    ofAction(AppActions.SetAppState),
    filter(
      ({ payload }) =>
        payload.appState === TAppState.Active &&
        payload.prevAppState !== undefined &&
        payload.prevAppState !== TAppState.Active,
    ),
    mergeMap((): AnyAction[] => {
      const { app, auth } = state$.value;
      const isSignedIn = Boolean(auth.data.account_id) && !getIsLoggingOff(state$.value);
      if (isSignedIn) PushNotificationService.getInstance().init();
      return [
        ...(app.internet ? [] : [appAC.networkErrorsRetryStart()]),
        ...(isSignedIn ? [appAC.checkPushNotificationEnableState()] : []),
      ];
    }),
  );

const checkAppVersionEpic = (action$: Actions) =>
  action$.pipe(
    ofAction(AppActions.CheckAppVersionStart),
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
    ofAction(AppActions.OpenLinkWithAuthorization),
    mergeMap(({ payload: { url, queryString = '', anchor } }) => {
      const place = anchor ? `#${anchor}` : '';
      // The browser opens a tab only during the press, before the ticket is here.
      const link = openLater();
      return getTicket(state$.value).pipe(
        mergeMap((ticket) =>
          link.open(`${url}/?auth_ticket=${encodeURIComponent(ticket)}${queryString}${place}`),
        ),
        catchError(() => {
          ErrorHandler.alert();
          return EMPTY;
        }),
        finalize(link.cancel),
      );
    }),
    mergeMap(() => EMPTY),
  );

const closeAlertsEpic = (action$: Actions) =>
  action$.pipe(
    ofAction(AlertActions.CloseAllAlerts),
    map(() => appAC.setStatusBarColor(IVeltoStatusBarStyle.default)),
  );

const checkPushNotificationEnableStateEpic = (action$: Actions) =>
  action$.pipe(
    ofAction(AppActions.CheckPushNotificationEnableState),
    mergeMap(() => from(getPushState())),
    filter((state) => state !== undefined),
    map(({ isAllowed }) =>
      appAC.setPushNotificationEnableState({
        state: isAllowed ? EPushNotificationEnableState.enabled : EPushNotificationEnableState.disabled,
      }),
    ),
  );

export const appEpics = combineEpics(
  untilLogoff(getPushSettingsEpic, openLinkWithAuthorizationEpic),
  setPushTokenEpic,
  checkPermissionEpic,
  appStateEpic,
  errorHandlerEpic,
  networkErrorsRetryEpic,
  checkAppVersionEpic,
  closeAlertsEpic,
  checkPushNotificationEnableStateEpic,
);
