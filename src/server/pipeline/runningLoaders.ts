import type { Loader } from '../loaders';
import type { AnyAction } from '../requestOptions';

interface Run {
  loaders: Loader[];
  order: number;
  startedAt: number;
  isChange: boolean;
}

// Which slots a start action keeps turning, so that they can be ended when the action is given up.
const runs = new WeakMap<AnyAction, Run>();
let started = 0;

export const rememberLoaders = (action: AnyAction, loaders: Loader[], isChange = false) => {
  runs.set(action, { loaders, order: ++started, startedAt: Date.now(), isChange });
};

export const loadersOf = (action: AnyAction): Loader[] =>
  runs.get(action)?.loaders ?? (action.payload?.loader ? [action.payload.loader] : []);

export const isChange = (action: AnyAction): boolean => Boolean(runs.get(action)?.isChange);

/** Whether it was on its way before that time already. */
export const ranBefore = (time: number, action: AnyAction) =>
  (runs.get(action)?.startedAt ?? Infinity) < time;

/** An action that no runner has seen yet is the newest. */
export const startedLater = (action: AnyAction, than: AnyAction): boolean =>
  (runs.get(action)?.order ?? Number.POSITIVE_INFINITY) > (runs.get(than)?.order ?? Number.POSITIVE_INFINITY);

/** Whether an action only reads what these loaders were turning for. */
export const isReadingFor = (loaders: Loader[], action: AnyAction): boolean => {
  const run = runs.get(action);
  return Boolean(
    run?.loaders.length && !run.isChange && run.loaders.every((loader) => loaders.includes(loader)),
  );
};
