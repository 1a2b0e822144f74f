/*
 * Assembles the store from the reducer, the middleware and the epics. Each call gives a separate
 * store with its own epic middleware.
 */
import { configureStore as createStore, Tuple } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import { connectInspector } from '@/platform/inspector';
import type { AnyAction } from '@/server/requestOptions';
import { maskText } from '@/services/Log';
import { createInitialState, initialState } from './initialState';
import { outcomes } from './outcomes';
import { rootEpic } from './rootEpic';
import { rootReducer } from './rootReducer';
import type { RootState } from './state';

const inspect = connectInspector(maskText);

/** Builds a store from a copy of the given state, with the epics listening. */
export function configureStore(state = initialState) {
  const epics = createEpicMiddleware<AnyAction, AnyAction, RootState>();
  const store = createStore({
    reducer: rootReducer,
    preloadedState: createInitialState(state),
    // This list replaces the toolkit's default middleware, thunks included. Actions reach
    // `outcomes` before the epics.
    middleware: () => new Tuple(outcomes, epics),
    // The inspector is put in front of the default enhancers, and only when one is connected.
    enhancers: (defaults) => (inspect ? defaults().prepend(inspect) : defaults()),
    devTools: __DEV__,
  });
  // The epics can run only once the store has taken in their middleware.
  epics.run(rootEpic);
  return store;
}

export type AppStore = ReturnType<typeof configureStore>;
