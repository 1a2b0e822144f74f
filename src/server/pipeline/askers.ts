import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import type { AnyAction } from '../requestOptions';

// Loaders are shared. Whoever pressed a button learns from here which outcome is his own.
const askers = new WeakMap<AnyAction, AnyAction>();
const originals = new WeakMap<AnyAction, AnyAction>();

/** Notes for which start action a stream tells what it tells. */
export const onBehalfOf = <Told extends AnyAction>(action: AnyAction): MonoTypeOperatorFunction<Told> =>
  tap((told) => {
    if (!askers.has(told)) askers.set(told, action);
  });

/** A second press for the very same, or what goes on from a half-done step, shares the first one's outcome. */
export const standIn = (action: AnyAction, original: AnyAction) => originals.set(action, original);

/** Whose outcome an action shares; its own if nobody's. */
export const originalOf = (action: AnyAction): AnyAction => {
  const original = originals.get(action);
  return original ? originalOf(original) : action;
};

/** The start action behind an outcome, as far as one is known. */
export const askerOf = (told: AnyAction): AnyAction | undefined => {
  const asker = askers.get(told);
  return asker && originalOf(asker);
};

export const isSameRequest = (first: AnyAction, second: AnyAction) =>
  originalOf(first) === originalOf(second);
