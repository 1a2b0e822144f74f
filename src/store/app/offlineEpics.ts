import type { StateObservable } from 'redux-observable';
import { catchError, filter, map, mergeMap, type Observable, of } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { checkVersionQuery } from '@/server/operations/queryBuilderIndex';
import { ErrorHandler, loaderErrors } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { appAC } from '../actionCreatorIndex';
import { AppActions, GraphAPIActions } from '../actionTypeIndex';
import { isAction } from '../isAction';
import { isReplayable } from '../replay';
import type { RootState } from '../state';

const backOnline = () => [appAC.setInternetState(true), appAC.networkErrorsRetryFinish()];

const messageOf = (payload: AnyAction['payload']): unknown =>
  payload?.data?.message ?? payload?.message ?? payload?.error?.message ?? payload?.error?.data?.message;

const accountOf = ({ auth }: RootState) => auth.data.account_id;

/** Keeps an action for the time when the server answers again. */
const keep = (action: AnyAction, state: RootState): AnyAction[] =>
  isReplayable(action.type)
    ? loaderErrors(ErrorHandler.keep(action, accountOf(state)), texts.api.mainError)
    : [];

const IGNORED: string[] = [AppActions.NetworkErrorsRetryStart, GraphAPIActions.LoaderError];

/** Reads from every action's type and payload whether the server can be reached. */
export const errorHandlerEpic = (action$: Observable<AnyAction>, state$: StateObservable<RootState>) =>
  action$.pipe(
    filter(({ type }) => !IGNORED.includes(type)),
    mergeMap((action): AnyAction[] => {
      const isOnline = state$.value.app.internet;
      const type = action.type.toLowerCase();

      if (type.includes('error')) {
        if (!isNetworkError({ message: messageOf(action.payload) })) return isOnline ? [] : backOnline();
        const failed = action.payload?.action;
        return [...(isAction(failed) ? keep(failed, state$.value) : []), appAC.setInternetState(false)];
      }

      const given = type.includes('start') && !isOnline ? keep(action, state$.value) : [];
      if (!type.includes('success')) return given;
      ErrorHandler.networkErrorsQueue.delete(action.type.replace('Success', 'Start'));
      return isOnline ? given : [...given, ...backOnline()];
    }),
  );

/** Asks the server for a sign of life and sends what waited for it. */
export const networkErrorsRetryEpic = (
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
) => {
  const sendWaiting = () => {
    const waiting = ErrorHandler.waitingFor(accountOf(state$.value));
    return waiting.length ? waiting : backOnline();
  };
  return action$.pipe(
    filter(({ type }) => type === AppActions.NetworkErrorsRetryStart),
    mergeMap(() =>
      RxGraphAPI.query(checkVersionQuery()).pipe(
        map(() => null),
        catchError((error) => of(error)),
        mergeMap((error): AnyAction[] =>
          isNetworkError(error) ? [appAC.networkErrorsRetryError(error)] : sendWaiting(),
        ),
      ),
    ),
  );
};
