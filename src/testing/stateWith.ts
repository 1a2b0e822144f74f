import type { ServerData } from '@/server/operations/serverData';
import { rootReducer } from '@/store/root/rootReducer';
import type { RootState } from '@/store/state';

function freeze<T>(value: T): T {
  if (value && [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value))) {
    Object.values(value).forEach(freeze);
    Object.freeze(value);
  }
  return value;
}

/** A state in which the server has told this. Whoever changes a stored record fails. */
export function stateWith(data: Partial<ServerData>, slices: Partial<RootState> = {}): RootState {
  const state = { ...rootReducer(undefined, { type: 'start' }), ...slices };
  return freeze({ ...state, graphAPI: { ...state.graphAPI, data: { ...state.graphAPI.data, ...data } } });
}
