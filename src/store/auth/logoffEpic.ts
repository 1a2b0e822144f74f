import { catchError, defer, exhaustMap, map, mergeMap, of } from 'rxjs';
import { NavigationService } from '@/navigation/NavigationService';
import { api } from '@/server/auth/api';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { clearPushToken } from '@/server/operations/queryBuilderIndex';
import { ErrorHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { LocalStore } from '@/services/LocalStore';
import { ofAction } from '../action';
import { alertAC, authAC, historyAC, productAC } from '../actionCreatorIndex';
import { AuthActions } from '../actionTypeIndex';
import type { RootEpic } from '../requestEpics';
import { clearData } from './clearData';

/** Whatever the servers say, nobody stays signed in on this device. */
export const logoffEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AuthActions.LogoffStart),
    exhaustMap(() => {
      // A restart in the middle of it must neither bring the user back nor leave what was his to the next one.
      LocalStore.clearAll();
      // Pushes that can't be stopped must not keep the sign-in open on the server.
      return defer(() => RxGraphAPI.queryAnswer(clearPushToken(state$.value.app.pushToken))).pipe(
        mergeMap(() => api.users.logoff(state$.value.auth.data.auth_token)),
        map((): AnyAction => authAC.logoffSuccess()),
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
