import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';

interface Run {
  loaders: Loader[];
  order: number;
}

// Which slots a start action keeps turning, so that they can be ended when the action is given up.
const runs = new WeakMap<AnyAction, Run>();
let started = 0;

export const rememberLoaders = (action: AnyAction, loaders: Loader[]) => {
  runs.set(action, { loaders, order: ++started });
};

export const loadersOf = (action: AnyAction): Loader[] =>
  runs.get(action)?.loaders ?? (action.payload?.loader ? [action.payload.loader] : []);

/** An action that no runner has seen yet is the newest. */
export const startedLater = (action: AnyAction, than: AnyAction): boolean =>
  (runs.get(action)?.order ?? Number.POSITIVE_INFINITY) > (runs.get(than)?.order ?? Number.POSITIVE_INFINITY);
