import type { StateObservable } from 'redux-observable';
import { catchError, defer, exhaustMap, firstValueFrom, map, mergeMap, of, race, timer } from 'rxjs';
import { NavigationService } from '@/navigation/NavigationService';
import { api } from '@/server/auth/api';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { clearPushToken } from '@/server/operations/queryBuilderIndex';
import { changesAtRest, ErrorHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { alertAC, authAC, historyAC, productAC } from '../actionCreatorIndex';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import type { RootState } from '../state';
import { clearData, forgetUser } from './clearData';

/** Nobody has to watch longer how servers are told something that changes nothing on this device. */
const PATIENCE_MS = 3000;

/**
 * Goes on however long the servers take, past the end of the log-off on the screen. So it takes from the state only
 * what is there at its start, and tells nobody of a failure: a new user may be signed in by then.
 */
async function tellServers(state$: StateObservable<RootState>) {
  const { app, auth } = state$.value;
  // Sent at once, and so in the name of the user who leaves.
  const unregistered = RxGraphAPI.sendRequest(clearPushToken(app.pushToken));
  // A sign-in that has run out can't stop the pushes, but its refresh token must go all the same.
  await unregistered.catch(() => undefined);
  // What the user changed last would be refused after it.
  await firstValueFrom(changesAtRest(state$));
  await firstValueFrom(api.users.logoff(auth.data.auth_token));
  await unregistered;
}

/** Whatever the servers say, nobody stays signed in on this device. */
export const logoffEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AuthActions.LogoffStart),
    exhaustMap(() => {
      // A restart in the middle of it must neither bring the user back nor leave what was his to the next one.
      forgetUser();
      return race(
        defer(() => tellServers(state$)).pipe(map((): AnyAction => authAC.logoffSuccess())),
        timer(PATIENCE_MS).pipe(map((): AnyAction => authAC.logoffError())),
      ).pipe(
        catchError(() => of(authAC.logoffError())),
        mergeMap((outcome) => {
          clearData();
          ErrorHandler.networkErrorsQueue.clear();
          NavigationService.goToLogin();
          return [productAC.setProduct(null), alertAC.closeAllAlerts(), historyAC.clearAllHistory(), outcome];
        }),
      );
    }),
  );
