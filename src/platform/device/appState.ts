/*
 * Passes on React Native's application state, when asked and at each change; the casts to
 * `TAppState` check nothing at run time.
 */
import { AppState } from 'react-native';
import { TAppState } from './appState.types';

export { TAppState };

export const getAppState = () => AppState.currentState as TAppState;

/** Tells every change; the answer ends it. */
export function onAppStateChange(listener: (state: TAppState) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state as TAppState));
  return () => subscription?.remove();
}
