import {
  catchError,
  defer,
  filter,
  map,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  takeUntil,
} from 'rxjs';
import type { AuthTokenData } from '@/server/auth/AuthAnswer';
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
import { readSignIn } from './readSignIn';
import { isNextSignIn } from './untilNextSignIn';

const { codes } = texts.api.authService;

const { LogoffStart, LoginError, UpdateTokenStart } = AuthActions;

/** These say nothing of the sign-in: it may be tried again. */
const PASSING: readonly unknown[] = [
  codes.authenticationRequestLimitExceeded,
  codes.authenticationProviderUnavailable,
  codes.otherErrors,
];

/** Whatever the reason, such as a blocked account: only another sign-in helps. */
const isEnding = (result: unknown) =>
  Boolean(result) && result !== codes.success && !PASSING.includes(result);

/** The server takes this sign-in no longer. It may say so with any error status. */
const isTokenRefused = (failure: HttpFailure) =>
  statusOf(failure) === UNAUTHORISED || isEnding(getRefusal(failure)?.result);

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

/** The sign-in is over, unless another tab of the browser has renewed it: then only this one's tokens are. */
async function refused({ auth_token, account_id }: AuthTokenData = {}): Promise<AnyAction> {
  const kept = (await readSignIn())?.data;
  const isRenewed = kept?.auth_token && kept.auth_token !== auth_token && kept.account_id === account_id;
  return isRenewed ? authAC.updateTokenSuccess(kept) : authAC.logoffStart();
}

export const updateTokenEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.UpdateTokenStart),
    mergeMap(({ payload }) =>
      defer(() => api.users.refreshToken(payload.data ?? {})).pipe(
        mergeMap((answer): ObservableInput<AnyAction> => {
          if (isEnding(answer.result)) return refused(payload.data);
          if (PASSING.includes(answer.result)) return of(notRenewed(answer));
          const record = { ...payload.data, ...answer };
          storeToken(record);
          return of(authAC.updateTokenSuccess(record));
        }),
        catchError((failure) => (isTokenRefused(failure) ? refused(payload.data) : of(notRenewed(failure)))),
        untilSignInEnds(action$),
      ),
    ),
  );
