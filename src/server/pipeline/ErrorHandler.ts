import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';
import { loadersOf, startedLater } from './runningLoaders';

interface OfflineEntry {
  action: AnyAction;
  /** Who asked: nobody else may send it again. Before a sign-in it was nobody, and anybody may. */
  accountId?: string;
}

/** A request that breaks the connection each time must not keep the user from everything else. */
const MOST_TRIES = 3;
const tries = new WeakMap<AnyAction, number>();

/** Holds, by type, the last action of each type that waits for the network. It lives as long as the process. */
// biome-ignore lint/complexity/noStaticOnlyClass: one process-wide holder, known by this name
export class ErrorHandler {
  static readonly networkErrorsQueue = new Map<string, OfflineEntry>();

  /** Of two actions of one type the later stays; gives the loaders of the one that won't run again. */
  static keep(action: AnyAction, accountId?: string): Loader[] {
    if ((tries.get(action) ?? 0) >= MOST_TRIES) return loadersOf(action);
    const queue = ErrorHandler.networkErrorsQueue;
    const other = queue.get(action.type)?.action;
    const stays = other && other !== action && startedLater(other, action) ? other : action;
    const goes = stays === action ? other : action;
    if (stays === action) queue.set(action.type, { action, accountId });
    if (!goes || goes === stays) return [];
    const turning = new Set(loadersOf(stays).map(({ key }) => key));
    return loadersOf(goes).filter(({ key }) => !turning.has(key));
  }

  /** The server has answered: what waited before it to fill the same places is out of date. */
  static answered(action: AnyAction) {
    const waiting = ErrorHandler.networkErrorsQueue.get(action.type)?.action;
    if (!waiting || startedLater(waiting, action)) return;
    const filled = loadersOf(action).map(({ key }) => key);
    if (loadersOf(waiting).every(({ key }) => filled.includes(key))) {
      ErrorHandler.networkErrorsQueue.delete(action.type);
    }
  }

  /** Hands over what the account may send again, in the order in which the types were first queued. */
  static take(accountId?: string): AnyAction[] {
    const waiting = [...ErrorHandler.networkErrorsQueue.values()].filter(
      (entry) => entry.accountId === undefined || entry.accountId === accountId,
    );
    return waiting.map(({ action }) => {
      ErrorHandler.networkErrorsQueue.delete(action.type);
      tries.set(action, (tries.get(action) ?? 0) + 1);
      return action;
    });
  }
}
