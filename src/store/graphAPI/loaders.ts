/*
 * Stores how each request is getting on under the key of its loader, where the loader selectors
 * look it up. All four actions go through mark and differ only in the state it writes.
 */
import { RequestState } from '@/server/loaders';
import { GraphAPIActions } from '../actionTypeIndex';
import type { Handlers } from '../base/reduce';
import type { LoaderEntry } from './actions';
import type { GraphAPIState } from './state';

const mark =
  (requestState: RequestState) =>
  ({ payload }: { payload?: LoaderEntry | LoaderEntry[] }, state: GraphAPIState): GraphAPIState => {
    const loaders = { ...state.loaders };
    // One entry, an array of them or no payload at all become one list.
    for (const { loader, error, isTurning } of [payload ?? []].flat()) {
      if (loader?.key && !isTurning) {
        // Replaces the whole entry, so an earlier error goes with any new state.
        loaders[loader.key] = {
          state: requestState,
          error: requestState === RequestState.error ? error : undefined,
        };
      }
    }
    return { ...state, loaders };
  };

/** Keeps what the screens see of each request. */
export const loaders: Handlers<GraphAPIState> = {
  [GraphAPIActions.LoaderStart]: mark(RequestState.in_progress),
  [GraphAPIActions.LoaderSuccess]: mark(RequestState.success),
  [GraphAPIActions.LoaderError]: mark(RequestState.error),
  [GraphAPIActions.LoaderClear]: ({ payload: loader }, state) =>
    mark(RequestState.initial)({ payload: { loader } }, state),
};
