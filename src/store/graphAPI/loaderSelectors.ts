import { RequestState } from '@/server/loaders';
import type { RootState } from '../state';
import type { GraphAPIState } from './state';

const noLoaders: NonNullable<GraphAPIState['loaders']> = {};

export const getLoaders = ({ graphAPI }: RootState) => graphAPI.loaders ?? noLoaders;

/** The state of one request, or of several taken together: they succeed when every one of them did. */
export function getLoadersRequestState(state: RootState, keys: string | string[]): RequestState {
  const loaders = getLoaders(state);
  const stateOf = (key: string) => loaders[key]?.state ?? RequestState.initial;
  if (!Array.isArray(keys)) return stateOf(keys);

  const states = keys.map(stateOf);
  const unfinished = [RequestState.initial, RequestState.error, RequestState.in_progress];
  return unfinished.find((candidate) => states.includes(candidate)) ?? RequestState.success;
}

export const getLoadersRequestError = (state: RootState, key: string): unknown =>
  getLoaders(state)[key]?.error || '';

/** The selector of one request's state. */
export const selectRequestState = (key: string) => (state: RootState) => getLoadersRequestState(state, key);
