import { configureStore as createStore, Tuple } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import { connectInspector } from '@/platform/builds/inspector';
import type { AnyAction } from '@/server/requestOptions';
import { maskText } from '@/services/Log';
import { outcomes } from '../requests/outcomes';
import type { RootState } from '../state';
import { createInitialState, initialState } from './initialState';
import { rootEpic } from './rootEpic';
import { rootReducer } from './rootReducer';

const inspect = connectInspector(maskText);

/** Builds a store from a copy of the given state, with the epics listening. */
export function configureStore(state = initialState) {
  const epics = createEpicMiddleware<AnyAction, AnyAction, RootState>();
  const store = createStore({
    reducer: rootReducer,
    preloadedState: createInitialState(state),
    middleware: () => new Tuple(outcomes, epics),
    enhancers: (defaults) => (inspect ? defaults().prepend(inspect) : defaults()),
    devTools: __DEV__,
  });
  epics.run(rootEpic);
  return store;
}

export type AppStore = ReturnType<typeof configureStore>;
