import type { StateObservable } from 'redux-observable';
import { catchError, filter, map, mergeMap, type Observable, of } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { checkVersionQuery } from '@/server/operations/queryBuilderIndex';
import { ErrorHandler, loaderErrors } from '@/server/pipeline';
import { takeUp } from '@/server/pipeline/places';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { appAC } from '../actionCreatorIndex';
import { AppActions, AuthActions, GraphAPIActions, HistoryActions } from '../actionTypeIndex';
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

/** The request can't be sent now. Its action waits, if it was handed over with the failure. */
function goOffline(failed: unknown, state: RootState): AnyAction[] {
  const givenUp = isAction(failed) ? ErrorHandler.keep(failed, getAccountId(state)) : [];
  return [...loaderErrors(givenUp, texts.api.mainError), appAC.setInternetState(false)];
}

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
export const errorHandlerEpic = (action$: Observable<AnyAction>, state$: StateObservable<RootState>) =>
  action$.pipe(
    filter(({ type }) => /error|success/i.test(type) && !NO_OUTCOMES.includes(type)),
    mergeMap(({ type, payload }) => {
      const isLost = /error/i.test(type) && isNetworkError({ message: messageOf(payload) });
      if (isLost) return goOffline(payload.action, state$.value);
      return state$.value.app.internet ? [] : backOnline(state$.value);
    }),
  );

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
