import type { AnyAction } from '@/server/requestOptions';
import type { ActionOfType, StoreAction } from './action';

/** What a slice does on the actions that concern it, by their types. */
export type Handlers<State> = {
  [Type in StoreAction['type']]?: (action: ActionOfType<Type>, state: State) => State;
};

/** Makes a slice's reducer. An action without a handler gives back the very same state. */
export const reduce = <State>(handlers: Handlers<State>, defaultState: State) => {
  const byType = new Map<string, (action: never, state: State) => State>(Object.entries(handlers));
  return (state: State = defaultState, action: AnyAction): State =>
    byType.get(action.type)?.(action as never, state) ?? state;
};
