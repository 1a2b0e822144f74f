import { isReplayable } from '@/store/requests/replay';
import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';
import { isSameRequest } from './askers';
import { isChange, loadersOf, startedLater } from './runningLoaders';

interface OfflineEntry {
  action: AnyAction;
  /** Who asked: nobody else may send it again. Before a sign-in it was nobody, and anybody may. */
  accountId?: string;
}

/** A request that breaks the connection each time must not keep the user from everything else. */
const MOST_TRIES = 3;
const tries = new WeakMap<AnyAction, number>();

/** One type may read several lists: its flags tell which. */
const flagsOf = ({ payload }: AnyAction) =>
  Object.keys(payload ?? {}).filter((name) => payload[name] === true);

/** What is read again replaces the older reading of its kind. A change stands for itself: none may get lost. */
const keyOf = (action: AnyAction) => (isChange(action) ? action : [action.type, ...flagsOf(action)].join());

/** Holds what waits for the network: each change, and of the readings the last of each kind. It lives as long as the process. */
// biome-ignore lint/complexity/noStaticOnlyClass: one process-wide holder, known by this name
export class ErrorHandler {
  static readonly networkErrorsQueue = new Map<string | AnyAction, OfflineEntry>();

  /** Whether an action that lost its connection waits for the next one; else its failure has to be told. */
  static mayTryAgain = (action: AnyAction): boolean =>
    isReplayable(action) && (tries.get(action) ?? 0) < MOST_TRIES;

  static isWaiting = (request: AnyAction): boolean =>
    [...ErrorHandler.networkErrorsQueue.values()].some(({ action }) => isSameRequest(action, request));

  /** Of two readings of one kind the later stays; gives the loaders of the one that won't run again. */
  static keep(action: AnyAction, accountId?: string): Loader[] {
    const queue = ErrorHandler.networkErrorsQueue;
    const other = queue.get(keyOf(action))?.action;
    const stays = other && other !== action && startedLater(other, action) ? other : action;
    const goes = stays === action ? other : action;
    if (stays === action) queue.set(keyOf(action), { action, accountId });
    if (!goes || goes === stays) return [];
    const turning = new Set(loadersOf(stays).map(({ key }) => key));
    return loadersOf(goes).filter(({ key }) => !turning.has(key));
  }

  /** The server has answered: what waited before it to fill the same places is out of date. */
  static answered(action: AnyAction) {
    const waiting = ErrorHandler.networkErrorsQueue.get(keyOf(action))?.action;
    // Of a change in several steps one may wait while another is answered.
    if (!waiting || waiting === action || startedLater(waiting, action)) return;
    const filled = loadersOf(action).map(({ key }) => key);
    if (loadersOf(waiting).every(({ key }) => filled.includes(key))) {
      ErrorHandler.networkErrorsQueue.delete(keyOf(action));
    }
  }

  /** Hands over what the account may send again, in the order in which it was queued. */
  static take(accountId?: string): AnyAction[] {
    const waiting = [...ErrorHandler.networkErrorsQueue].filter(
      ([, entry]) => entry.accountId === undefined || entry.accountId === accountId,
    );
    return waiting.map(([key, { action }]) => {
      ErrorHandler.networkErrorsQueue.delete(key);
      tries.set(action, (tries.get(action) ?? 0) + 1);
      return action;
    });
  }
}
