import { catchError, defer, filter, map, mergeMap, type Observable, of, takeUntil } from 'rxjs';
import { api } from '@/server/auth/api';
import { getRefusal } from '@/server/auth/handled';
import { UNAUTHORISED } from '@/server/graphql/requestErrors';
import { type HttpFailure, statusOf } from '@/server/http/httpFailure';
import { Reauthorization } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { authAC } from '../actionCreatorIndex';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { storeToken } from './answers';
import { isNextSignIn } from './untilNextSignIn';

const { codes } = texts.api.authService;

const { LogoffStart, LoginError, UpdateTokenStart } = AuthActions;

/** The server knows this sign-in no longer. It may say so with any error status. */
const isTokenRefused = (failure: HttpFailure) =>
  statusOf(failure) === UNAUTHORISED || getRefusal(failure)?.result === codes.invalidToken;

const ENDINGS: readonly string[] = [LogoffStart, LoginError];

/** An answer that comes after a log-off, a failed sign-in or the beginning of another would write the sign-in back. */
const untilSignInEnds = (action$: Observable<AnyAction>) =>
  takeUntil<AnyAction>(
    action$.pipe(filter((action) => ENDINGS.includes(action.type) || isNextSignIn(action))),
  );

/** What is told of a token that is being renewed would put it back in the new one's place. */
const untilRenewed = (action$: Observable<AnyAction>) =>
  takeUntil<AnyAction>(action$.pipe(ofAction(UpdateTokenStart)));

export const initTokenEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.InitToken),
    map(({ payload }) => authAC.checkToken(payload)),
  );

export const checkTokenEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.CheckTokenStart),
    mergeMap(({ payload }) =>
      defer(() => api.users.checkToken(payload.data?.auth_token)).pipe(
        map((answer): AnyAction => authAC.checkTokenSuccess({ ...payload.data, ...answer })),
        catchError((failure) =>
          of(isTokenRefused(failure) ? authAC.updateToken(payload) : authAC.checkTokenError(failure)),
        ),
        untilSignInEnds(action$),
        untilRenewed(action$),
      ),
    ),
  );

/** Without a new token nothing works, unless it was only tried because another server had broken. */
const notRenewed = (failure: unknown): AnyAction =>
  Reauthorization.isOnlyTried ? authAC.keepToken() : authAC.updateTokenError(failure);

export const updateTokenEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.UpdateTokenStart),
    mergeMap(({ payload }) =>
      defer(() => api.users.refreshToken(payload.data ?? {})).pipe(
        map((answer): AnyAction => {
          if (answer.result === codes.invalidToken) return authAC.logoffStart();
          if (answer.result && answer.result !== codes.success) return notRenewed(answer);
          const record = { ...payload.data, ...answer };
          storeToken(record);
          return authAC.updateTokenSuccess(record);
        }),
        catchError((failure) => of(isTokenRefused(failure) ? authAC.logoffStart() : notRenewed(failure))),
        untilSignInEnds(action$),
      ),
    ),
  );
