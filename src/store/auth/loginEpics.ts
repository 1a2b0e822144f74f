/*
 * Turns requests to sign in into calls of the authentication API, and the answers into actions for
 * the store. Password, SMS code and second-factor sign-ins meet in `accept`, which stores the
 * token and emits the actions that let the account be opened. Failures are caught inside the
 * stream of a single request, because an error that reached the outer stream would end the epic.
 * The second-factor check also remembers the code being checked, and a registration only has its
 * record kept, with no action emitted.
 */
import {
  catchError,
  defer,
  EMPTY,
  filter,
  finalize,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
} from 'rxjs';
import { showAlert } from '@/platform/dialogs/dialogs';
import type { AuthTokenData } from '@/server/auth/AuthAnswer';
import { api } from '@/server/auth/api';
import { getRefusal } from '@/server/auth/handled';
import { PasswordResponseHandler } from '@/server/auth/PasswordResponseHandler';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { statusOf } from '@/server/http/httpFailure';
import type { AnyAction } from '@/server/requestOptions';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { appAC, authAC } from '../actionCreatorIndex';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { newCustomer } from '../selfPurchase/newCustomer';
import {
  authHandler,
  isAccepted,
  storeEarlyToken,
  storeToken,
  toAnswer,
  withModal,
  withWords,
} from './answers';
import { clearData } from './clearData';
import type { AuthOutcome } from './state';
import { untilNextSignIn } from './untilNextSignIn';

const { codes, codesNames, tooManyTries } = texts.api.authService;

const TOO_MANY_REQUESTS = 429;

/**
 * Serves failures of the first mobile step only; the password sign-in and the second mobile step
 * use `authHandler`.
 */
const codeHandler = new PasswordResponseHandler({
  [codes.authenticationRequestLimitExceeded]: codesNames[codes.authenticationRequestLimitExceeded] ?? '',
});

/** From here on the user is signed in; what follows is up to `loginSuccessEpic`. */
function accept(outcome: AuthOutcome): AnyAction[] {
  // `storeToken` is called before the actions are returned, so it precedes whatever they set off.
  storeToken(outcome.data);
  AnalyticsService.reportEvent(TEvent.Login, { success: true });
  return [authAC.setToken(outcome), authAC.loginSuccess()];
}

/**
 * Takes answers that arrived but don't amount to a sign-in. A call that throws goes to
 * `catchError` in `login` instead, which neither clears data nor reports an event.
 */
function refuse(outcome: AuthOutcome): AnyAction[] {
  clearData();
  AnalyticsService.reportEvent(TEvent.Login, { success: false });
  return [authAC.loginError(withWords(withModal(outcome)))];
}

/**
 * An accepted result is not enough: without an `account_id`, or with an error text for the form or
 * an alert, the outcome goes to `refuse`. So an accepted answer with tokens but no account signs
 * nobody in.
 */
const isSignIn = (outcome: AuthOutcome): boolean =>
  isAccepted(outcome) &&
  Boolean(outcome.data?.account_id) &&
  !outcome.error?.inBody &&
  !outcome.error?.inAlert;

type Credentials = ReturnType<typeof authAC.login>['payload'];
type SecondFactor = ReturnType<typeof authAC.authTwoFaStart>['payload'];

/**
 * `defer` puts off the call until subscription and turns even a synchronous throw into an error
 * that `catchError` sees. The failure is first brought into the form of an answer, so that
 * `authHandler` can treat it like one.
 */
export const login = (credentials: Credentials): Observable<AnyAction> =>
  defer(() => api.users.login(credentials)).pipe(
    mergeMap((outcome) => (isSignIn(outcome) ? accept(outcome) : refuse(outcome))),
    catchError((failure) =>
      of(authAC.loginError(withWords(withModal(authHandler.handle(toAnswer(failure)))))),
    ),
  );

export const SSOLogin = (fields: Record<string, unknown>): Observable<AnyAction> =>
  defer(() => api.users.ssoLogin(fields)).pipe(
    catchError((failure) => of(authHandler.handle(failure))),
    map((outcome) => authAC.loginError(outcome)),
  );

export const loginEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.LoginStart),
    mergeMap(({ payload }) => login(payload)),
  );

export const SSOLoginEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.SSOLoginStart),
    mergeMap(({ payload }) => SSOLogin(payload)),
  );

/**
 * A refusal can come in two ways, as an ordinary answer that `isAccepted` turns down or as a
 * thrown failure. Both end in the same error action, but only the thrown one passes through
 * `codeHandler`.
 */
export const mobileAuthStep1Epic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.MobileAuthStep1Start),
    mergeMap(({ payload }) =>
      defer(() => api.users.mobileAuthStep1(payload)).pipe(
        map((outcome) =>
          isAccepted(outcome) ? authAC.mobileAuthStep1Success(outcome) : authAC.mobileAuthStep1Error(outcome),
        ),
        catchError((failure) => of(authAC.mobileAuthStep1Error(codeHandler.handle(failure)))),
      ),
    ),
  );

/**
 * An accepted code emits three actions in the order of the array: `checkToken`, then the two from
 * `accept`. A refused one emits only the step's error and leaves the stored data alone.
 */
export const mobileAuthStep2Epic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AuthActions.MobileAuthStep2Start),
    mergeMap(({ payload }) =>
      defer(() => api.users.mobileAuthStep2(payload)).pipe(
        untilNextSignIn(action$),
        mergeMap((outcome): AnyAction[] =>
          isAccepted(outcome)
            ? [authAC.checkToken(outcome), ...accept(outcome)]
            : [authAC.mobileAuthStep2Error(outcome)],
        ),
        catchError((failure) => of(authAC.mobileAuthStep2Error(authHandler.handle(failure)))),
      ),
    ),
  );

/**
 * The API gives bare data here, so it is wrapped as `{ data }` to suit `isAccepted` and `accept`.
 * The success of the second factor is emitted before the sign-in itself.
 */
const checkTwoFa = (payload: SecondFactor, action$: Observable<AnyAction>): Observable<AnyAction> =>
  defer(() => api.users.loginTwoFA(payload)).pipe(
    untilNextSignIn(action$),
    mergeMap((data) =>
      isAccepted({ data }) ? [authAC.authTwoFaSuccess(), ...accept({ data })] : [authAC.authTwoFaError()],
    ),
    catchError((failure) => {
      // A lost connection is told by its own screen.
      if (isNetworkError(failure)) return of(appAC.setInternetState(false));
      const refusal = getRefusal(failure);
      // Too many tries can be told by the HTTP status or by the result code in the refusal. A 429
      // without a readable refusal therefore still gets its own message.
      const isTooOften =
        statusOf(failure) === TOO_MANY_REQUESTS ||
        refusal?.result === codes.authenticationRequestLimitExceeded;
      // Too many tries must be ruled out first, since they can come as a refusal too and would
      // otherwise be shown as a wrong code.
      if (refusal && !isTooOften) return of(authAC.authTwoFaError());
      // Two cases get here: too many tries, and a failure with no refusal in it, such as a broken
      // server. Each shows an alert and emits no action.
      showAlert(isTooOften ? tooManyTries : { title: texts.global.errorMessage });
      return EMPTY;
    }),
  );

export const verificationTwoFaEpic: RootEpic = (action$) => {
  // Lives in the closure of the running epic, not in the store; undefined means that no check is
  // under way.
  let underWay: string | undefined;
  return action$.pipe(
    ofAction(AuthActions.CheckTwoFATokenStart),
    // A code is good for one sign-in: a second press would be told that it is wrong. A corrected code replaces it.
    filter(({ payload }) => payload.code !== underWay),
    switchMap(({ payload }) => {
      // With 1234 under way, another 1234 is filtered out, while 1235 passes. `switchMap`
      // unsubscribes from the former check before calling this function, so the former `finalize`
      // has already cleared the variable and can't wipe the new code.
      underWay = payload.code;
      // `finalize` runs on completion, on error and on unsubscription alike, so the same code can
      // be sent again after a lost connection.
      return checkTwoFa(payload, action$).pipe(
        finalize(() => {
          underWay = undefined;
        }),
      );
    }),
  );
};

/** A new customer is signed in by his registration; the store has taken the same record already. */
export const SetRegistrationTokenEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AuthActions.SetRegistrationToken),
    mergeMap(({ payload }) => {
      // Epics get an action after the reducers have run, so the state already holds the ids as
      // numbers, while `payload.billingClient` still has them as they were sent.
      const record: AuthTokenData = state$.value.auth.data;
      storeEarlyToken(record);
      newCustomer.keep(payload.billingClient);
      return EMPTY;
    }),
  );
