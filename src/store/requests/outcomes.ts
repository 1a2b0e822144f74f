import type { Dispatch, Middleware } from 'redux';
import type { Loader } from '@/server/loaders';
import { askerOf, ErrorHandler, isSameRequest, Reauthorization } from '@/server/pipeline';
import { isChange } from '@/server/pipeline/runningLoaders';
import type { AnyAction } from '@/server/requestOptions';
import { AuthActions, GraphAPIActions } from '../actionTypeIndex';
import type { LoaderEntry } from '../graphAPI/actions';

/**
 * How one request ended. A dropped one ended for nobody: a newer one took its place, or the sign-in ended. Then it
 * may be lost, if it still waited for the connection or for a new token.
 */
export type Outcome =
  | { end: 'done'; isStored?: boolean }
  | { end: 'failed'; error: unknown; isAnswerLost?: boolean; words?: string }
  | { end: 'dropped'; isLost?: boolean; isSignedOut?: boolean };

interface Follower {
  action: AnyAction;
  loader: Loader;
  tell: (outcome: Outcome) => void;
  /** Those of its kind that were sent after it. */
  later: WeakSet<AnyAction>;
}

const ENDS: string[] = [GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError];

let followers: Follower[] = [];

/** Tells how the request of this very action ends, once. The store holds its answer by then. */
export const followOutcome = (action: AnyAction, loader: Loader, tell: Follower['tell']) => {
  followers.push({ action, loader, tell, later: new WeakSet() });
};

/** Sends an action and waits for the end of its request, also when the screen closes meanwhile. */
export const sendAndWait = (dispatch: Dispatch, action: AnyAction, loader: Loader): Promise<Outcome> =>
  new Promise((resolve) => {
    followOutcome(action, loader, resolve);
    dispatch(action);
  });

function settle(isSettled: (follower: Follower) => boolean, outcome: Outcome) {
  const settled = followers.filter(isSettled);
  followers = followers.filter((follower) => !settled.includes(follower));
  for (const { tell } of settled) tell(outcome);
}

const isWaiting = ({ action }: Follower) =>
  ErrorHandler.isWaiting(action) || Reauthorization.isWaiting(action);

/** A newer reading takes the place of the one before, whose own end never comes. A change always has one. */
const isOvertaken = ({ action, later }: Follower, asker?: AnyAction) =>
  Boolean(asker && later.has(asker)) && !isChange(action);

function noteLater(action: AnyAction) {
  for (const follower of followers) {
    if (follower.action !== action && follower.action.type === action.type) follower.later.add(action);
  }
}

function tellEnd(told: AnyAction) {
  const asker = askerOf(told);
  for (const { loader, error, isAnswerLost, isStored, words } of [
    told.payload ?? [],
  ].flat() as LoaderEntry[]) {
    const isMine = (follower: Follower) =>
      follower.loader.key === loader?.key && (!asker || isSameRequest(follower.action, asker));
    if (told.type === GraphAPIActions.LoaderError)
      settle(isMine, { end: 'failed', error, isAnswerLost, words });
    // A success that nobody asked for ends a loader whose request was dropped.
    else settle(isMine, asker ? { end: 'done', isStored } : { end: 'dropped' });
    settle((follower) => follower.loader.key === loader?.key && isOvertaken(follower, asker), {
      end: 'dropped',
    });
  }
}

/** There was nothing to ask the server for, as without a chosen exchange. */
export const tellUnsent = (action: AnyAction) =>
  settle((follower) => follower.action === action, { end: 'failed', error: undefined });

/** Watches every outcome on its way through the store. */
export const outcomes: Middleware = () => (next) => (action) => {
  const told = action as AnyAction;
  noteLater(told);
  const result = next(action);
  if (followers.length === 0) return result;
  if (told.type === AuthActions.LogoffStart) {
    settle(isWaiting, { end: 'dropped', isLost: true, isSignedOut: true });
    settle(() => true, { end: 'dropped', isSignedOut: true });
  } else if (ENDS.includes(told.type)) tellEnd(told);
  return result;
};
