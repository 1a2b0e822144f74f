import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  share,
  take,
  tap,
  timeout,
} from 'rxjs';
import { TAppState } from '@/platform/device/appState.types';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { checkVersionQuery } from '@/server/operations/queryBuilderIndex';
import { ErrorHandler, loaderErrors, onBehalfOf } from '@/server/pipeline';
import { takeUp } from '@/server/pipeline/places';
import { isChange, loadersOf, ranBefore } from '@/server/pipeline/runningLoaders';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { appAC } from '../actionCreatorIndex';
import {
  AppActions,
  AuthActions,
  GraphAPIActions,
  HistoryActions,
  PasswordRecoveryActions,
} from '../actionTypeIndex';
import { isAction } from '../base/isAction';
import { getAccountId } from '../selectorIndex';
import type { RootState } from '../state';

/** The server can be reached again: what waited for it is sent. */
const backOnline = (state: RootState): AnyAction[] => [
  appAC.setInternetState(true),
  appAC.networkErrorsRetryFinish(),
  ...ErrorHandler.take(getAccountId(state)).filter((action) => !takeUp(action)),
];

const messageOf = (payload: AnyAction['payload']): unknown =>
  payload?.data?.message ?? payload?.message ?? payload?.error?.message ?? payload?.error?.data?.message;

/** Its action waits, if it was handed over with the failure. */
function setAside(failed: unknown, state: RootState): AnyAction[] {
  const givenUp = isAction(failed) ? ErrorHandler.keep(failed, getAccountId(state)) : [];
  return loaderErrors(givenUp, texts.api.mainError);
}

/** How long a server may take for a sign of life. */
const PATIENCE_MS = 5000;

/** Whether the server answers anything at all. Requests that break off together ask once. */
const watchServer = () =>
  defer(() => RxGraphAPI.query(checkVersionQuery())).pipe(
    map(() => true),
    catchError((error) => of(!isNetworkError(error))),
    timeout({ first: PATIENCE_MS, with: () => of(false) }),
    share(),
  );

/**
 * Phones break off what is loading when their user turns to another application. Tells of such a reading once he is back;
 * sent again, it has begun later and counts as any other.
 */
const watchAbsence = (action$: Observable<AnyAction>, state$: StateObservable<RootState>) => {
  let returnedAt = Number.NEGATIVE_INFINITY;
  return {
    noted$: action$.pipe(
      filter(({ type, payload }) => type === AppActions.SetAppState && payload.appState === TAppState.Active),
      tap(() => {
        returnedAt = Date.now();
      }),
      ignoreElements(),
    ),
    onceBack: (reading: AnyAction) => {
      const isAway = state$.value.app.appState !== TAppState.Active;
      if (!isAway && !ranBefore(returnedAt, reading)) return undefined;
      const accountId = getAccountId(state$.value);
      return state$.pipe(
        filter(({ app }) => app.appState === TAppState.Active),
        take(1),
        // The sign-in may have ended meanwhile.
        filter((state) => getAccountId(state) === accountId),
        map(() => reading),
      );
    },
  };
};

type OnceBack = ReturnType<typeof watchAbsence>['onceBack'];

/**
 * Only these requests got no answer: a change is sent again, a reading ends where its user can ask for it again, unless
 * it broke off because he was away.
 */
const goOn = (state: RootState, onceBack: OnceBack): Observable<AnyAction> =>
  from(ErrorHandler.take(getAccountId(state))).pipe(
    mergeMap((action) => {
      if (takeUp(action)) return EMPTY;
      if (isChange(action)) return of(action);
      return (
        onceBack(action) ??
        from(loaderErrors(loadersOf(action), texts.api.mainError)).pipe(onBehalfOf(action))
      );
    }),
  );

/** One broken request is no lost connection: nothing is covered while the server answers others. */
const judgeConnection = (
  isServerThere$: Observable<boolean>,
  state$: StateObservable<RootState>,
  onceBack: OnceBack,
): Observable<AnyAction> =>
  isServerThere$.pipe(
    mergeMap((isThere) => {
      if (!isThere) return of(appAC.setInternetState(false));
      return state$.value.app.internet ? goOn(state$.value, onceBack) : from(backOnline(state$.value));
    }),
  );

/** A form that signs in has no words of its own for a lost connection. */
const SIGNING_IN: string[] = [...Object.values(AuthActions), ...Object.values(PasswordRecoveryActions)];

/** Named like outcomes, but they also come without an answer: when a loader is dropped, or at a log-off. */
const NO_OUTCOMES: string[] = [
  AppActions.NetworkErrorsRetryStart,
  GraphAPIActions.LoaderSuccess,
  GraphAPIActions.LoaderError,
  HistoryActions.HistoryFilterSuccess,
  AuthActions.ClearLoginError,
  AuthActions.LogoffError,
];

/** Reads from the type and payload of every outcome whether the server can be reached. */
export const errorHandlerEpic = (action$: Observable<AnyAction>, state$: StateObservable<RootState>) => {
  const { noted$, onceBack } = watchAbsence(action$, state$);
  const connection$ = judgeConnection(watchServer(), state$, onceBack);
  const told$ = action$.pipe(
    filter(({ type }) => /error|success/i.test(type) && !NO_OUTCOMES.includes(type)),
    mergeMap(({ type, payload }) => {
      const isLost = /error/i.test(type) && isNetworkError({ message: messageOf(payload) });
      if (isLost && SIGNING_IN.includes(type)) return [appAC.setInternetState(false)];
      const { internet } = state$.value.app;
      if (isLost) return concat(setAside(payload.action, state$.value), internet ? connection$ : EMPTY);
      return internet ? [] : backOnline(state$.value);
    }),
  );
  return merge(noted$, told$);
};

/** Asks the server for a sign of life. Any answer is one. */
export const networkErrorsRetryEpic = (action$: Observable<AnyAction>, state$: StateObservable<RootState>) =>
  action$.pipe(
    filter(({ type }) => type === AppActions.NetworkErrorsRetryStart),
    mergeMap(() =>
      RxGraphAPI.query(checkVersionQuery()).pipe(
        map(() => null),
        catchError((error) => of(error)),
        mergeMap((error) =>
          isNetworkError(error) ? [appAC.networkErrorsRetryError(error)] : backOnline(state$.value),
        ),
      ),
    ),
  );
