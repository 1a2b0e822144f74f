import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';
import { loadersOf, startedLater } from './runningLoaders';

interface OfflineEntry {
  action: AnyAction;
  /** The account that made the change: it alone may send it again. */
  accountId: unknown;
}

/** Holds, by type, the last action of each type that waits for the network. It lives as long as the process. */
// biome-ignore lint/complexity/noStaticOnlyClass: one process-wide holder, known by this name
export class ErrorHandler {
  static readonly networkErrorsQueue = new Map<string, OfflineEntry>();

  /** Of two actions of one type the later stays; gives the loaders of the one that won't run again. */
  static keep(action: AnyAction, accountId: unknown): Loader[] {
    const queue = ErrorHandler.networkErrorsQueue;
    const other = queue.get(action.type)?.action;
    const stays = other && other !== action && startedLater(other, action) ? other : action;
    const goes = stays === action ? other : action;
    if (stays === action) queue.set(action.type, { action, accountId });
    if (!goes || goes === stays) return [];
    const turning = new Set(loadersOf(stays).map(({ key }) => key));
    return loadersOf(goes).filter(({ key }) => !turning.has(key));
  }

  /** What the account may send again, in the order in which the types were first queued. */
  static waitingFor(accountId: unknown): AnyAction[] {
    return [...ErrorHandler.networkErrorsQueue.values()]
      .filter((entry) => entry.accountId === accountId)
      .map(({ action }) => action);
  }
}
