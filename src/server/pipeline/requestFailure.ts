import { EMPTY, from, type Observable } from 'rxjs';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { isReplayable } from '@/store/requests/replay';
import texts from '@/texts/catalogue';
import { isNetworkError, isServerFailure, isUnauthorised } from '../graphql/requestErrors';
import { statusOf } from '../http/httpFailure';
import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';
import { ErrorHandler } from './ErrorHandler';
import { keepPlace } from './places';
import { Reauthorization } from './Reauthorization';

export const loaderErrors = (loaders: Loader[], error: unknown, isAnswerLost?: boolean): AnyAction[] =>
  loaders.map((loader) => graphAPIAC.loaderError({ loader, error, isAnswerLost }));

/** Nobody knows what became of a change. */
export const lostAnswer = (loaders: Loader[]) => from(loaderErrors(loaders, texts.api.mainError, true));

/** The server may have acted all the same: no answer came, or it broke on the way. */
const isLostAnswer = (error: unknown): boolean =>
  isNetworkError(error) || isServerFailure(error) || Number(statusOf(error)) >= 500;

function getMostTries(error: unknown, action: AnyAction): number {
  // A token can be taken away again before the action had its turn.
  if (isUnauthorised(error)) return 3;
  // The server may have acted before it broke: what must not happen twice is left to the user.
  return isServerFailure(error) && isReplayable(action) ? 1 : 0;
}

/** True when the action now waits for a new token and will run again: nothing is to be told yet. */
function waitsForToken(error: unknown, action: AnyAction): boolean {
  const mostTries = getMostTries(error, action);
  if (!Reauthorization.canRefresh() || !Reauthorization.mayTryAgain(action, mostTries)) return false;
  keepPlace(action);
  Reauthorization.addAction(action, isServerFailure(error));
  return true;
}

/** A failure's number, the transport's English and what the reading of an answer stumbles over tell a user nothing. */
export const readableError = (error: unknown): unknown =>
  error instanceof Error ||
  isUnauthorised(error) ||
  isServerFailure(error) ||
  isNetworkError(error) ||
  statusOf(error)
    ? texts.api.mainError
    : error;

export function requestSucceeded(action: AnyAction) {
  ErrorHandler.answered(action);
  Reauthorization.succeeded(action);
}

/** A lost connection: the action goes along with the news if it waits for the next one. */
function tellLost(error: unknown, action: AnyAction) {
  if (!ErrorHandler.mayTryAgain(action)) return graphAPIAC.graphAPIError(error);
  keepPlace(action);
  return graphAPIAC.graphAPIError(error, action);
}

/** The one road of a failed request: wait for the network, wait for a token, or end the loaders in error. */
export function requestFailure(error: unknown, action: AnyAction, loaders: Loader[]): Observable<AnyAction> {
  if (isNetworkError(error)) {
    const told = tellLost(error, action);
    return from(told.payload.action ? [told] : [told, ...loaderErrors(loaders, readableError(error), true)]);
  }
  ErrorHandler.answered(action);
  return waitsForToken(error, action)
    ? EMPTY
    : from(loaderErrors(loaders, readableError(error), isLostAnswer(error)));
}

/**
 * The road of a request that tells its failure by actions of its own. After a lost connection it is told, and asked
 * again once there is one.
 */
export function reportFailure(error: unknown, action: AnyAction, told: AnyAction[]): Observable<AnyAction> {
  if (isNetworkError(error)) {
    return from([...told, tellLost(error, action)]);
  }
  ErrorHandler.answered(action);
  return waitsForToken(error, action) ? EMPTY : from(told);
}
