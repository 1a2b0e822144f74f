/*
 * Carries password recovery through its three requests and ends by signing the user in. The first
 * two steps go to the auth API, where a refusal and a thrown failure are brought to the same form
 * and reported by one function for each step. The second step stores the token from its answer,
 * and the third sends the new password through GraphQL and then dispatches a login. Errors are
 * caught inside each request, so the epics go on listening after a failure.
 */
import { combineEpics } from 'redux-observable';
import { catchError, defer, filter, map, mergeMap, of, switchMap } from 'rxjs';
import { AuthResponseHandler } from '@/server/auth/AuthResponseHandler';
import { api } from '@/server/auth/api';
import type { Handled } from '@/server/auth/handled';
import { PasswordResponseHandler } from '@/server/auth/PasswordResponseHandler';
import { RequestMapper } from '@/server/auth/RequestMapper';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import type { AnswerData, AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { authAC, passwordRecoveryAC } from '../actionCreatorIndex';
import { PasswordRecoveryActions } from '../actionTypeIndex';
import { isAccepted, storeEarlyToken, toAnswer, withWords } from '../auth/answers';
import { untilNextSignIn } from '../auth/untilNextSignIn';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';

const { codes } = texts.api.authService;

/**
 * Words the refusals of the first step only; the second has its own handler, as the same codes
 * mean something else there.
 */
const accountHandler = new PasswordResponseHandler();
const wrongCode = texts.passwordRecovery.error;
/** Account and e-mail were right a step ago: whatever the server has against them now, it is the code. */
const codeHandler = new AuthResponseHandler({
  [codes.missingRequiredParameter]: wrongCode,
  [codes.invalidUsernamePasswordOrAccessCode]: wrongCode,
  [codes.noEmailOrPhone]: wrongCode,
});

/**
 * Takes both an answer that was not accepted and a failure that toAnswer has put in that form, so
 * the user gets words either way.
 */
const refuseStep1 = (answer: Handled) =>
  passwordRecoveryAC.PasswordRecoveryStep1Error(withWords(accountHandler.handle(answer)));
const refuseStep2 = (answer: Handled) =>
  passwordRecoveryAC.PasswordRecoveryStep2Error(withWords(codeHandler.handle(answer)));

/**
 * Here defer makes the call on subscription, so even an exception thrown while calling the API
 * reaches catchError and becomes a refusal.
 */
const passwordRecoveryStep1Epic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(PasswordRecoveryActions.PasswordRecoveryStep1Start),
    // The user may have gone back and asked for another account: only that answer counts.
    switchMap(({ payload }) =>
      defer(() => api.users.passwordRecoveryStep1(payload)).pipe(
        map((outcome) =>
          isAccepted(outcome)
            ? passwordRecoveryAC.PasswordRecoveryStep1Success(outcome)
            : refuseStep1(outcome.data),
        ),
        catchError((failure) => of(refuseStep1(toAnswer(failure)))),
      ),
    ),
  );

/**
 * A second code doesn't cancel the request for the first, unlike in step 1: mergeMap lets both run
 * to their end.
 */
const passwordRecoveryStep2Epic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(PasswordRecoveryActions.PasswordRecoveryStep2Start),
    mergeMap(({ payload }) =>
      defer(() => api.users.passwordRecoveryStep2(payload)).pipe(
        untilNextSignIn(action$),
        map((outcome) => {
          // Must come first: the data of a refusal goes to the handler and never to
          // storeEarlyToken.
          if (!isAccepted(outcome)) return refuseStep2(outcome.data);
          // Stored before the success goes out, so whatever reacts to the success already finds
          // the token.
          storeEarlyToken(outcome.data);
          return passwordRecoveryAC.PasswordRecoveryStep2Success(outcome);
        }),
        catchError((failure) => of(refuseStep2(toAnswer(failure)))),
      ),
    ),
  );

/**
 * The status in the answer that means the password was taken; any other one is a refusal.
 */
const SAVED = 1000;

/** Why the server didn't take the new password, in its words or in ours for its code. */
function getRefusal({ accountPasswordUpdate }: AnswerData): string | undefined {
  // An answer without this part leaves the status undefined. That counts as a refusal too, and
  // falls through to the general error.
  const { status, details } = accountPasswordUpdate ?? {};
  if (status === SAVED) return undefined;
  // Our text for the code goes first, then the server's details, then the general error. Details
  // may be one string or a list: wrapped and flattened, 'a' and ['a', 'b'] both give 'a'.
  return texts.api.passwordErrorsCode[Number(status)] ?? [details].flat()[0] ?? texts.api.mainError;
}

/**
 * A start without a query or credentials is filtered out and gets neither a success nor an error
 * from here. The empty default for the credentials only satisfies the types, as the filter has
 * already ruled that case out.
 */
const passwordRecoveryStep3Epic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(PasswordRecoveryActions.SetPasswordStart),
    filter(({ payload }) => Boolean(payload.newPassword && payload.authCredentials)),
    mergeMap(({ payload: { newPassword, authCredentials = { username: '', password: '' } } }) =>
      RxGraphAPI.query(newPassword).pipe(
        untilNextSignIn(action$),
        mergeMap((answer): AnyAction[] => {
          // A refused password comes as an ordinary answer, not as an error of the stream, so it
          // has to be looked for here. Without a refusal the success goes out first and the login
          // after it.
          const refusal = getRefusal(answer);
          return refusal
            ? [passwordRecoveryAC.SetPasswordError(refusal)]
            : [
                passwordRecoveryAC.SetPasswordSuccess(answer),
                authAC.login(RequestMapper.passwordRecoveryStep3(authCredentials)),
              ];
        }),
        catchError(() => of(passwordRecoveryAC.SetPasswordError(texts.api.mainError))),
      ),
    ),
  );

/**
 * The steps are not chained here: each waits for its own start action, so their order is up to
 * whoever dispatches those.
 */
export const passwordRecoveryEpics = combineEpics(
  passwordRecoveryStep1Epic,
  passwordRecoveryStep2Epic,
  passwordRecoveryStep3Epic,
);
