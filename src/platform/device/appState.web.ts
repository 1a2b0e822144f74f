import { TAppState } from './appState.types';

export { TAppState };

let isLeft = false;
const listeners = new Set<(state: TAppState) => void>();

export function getAppState(): TAppState {
  if (isLeft) return TAppState.Leaving;
  return globalThis.document?.visibilityState === 'hidden' ? TAppState.Background : TAppState.Active;
}

const tell = (state: TAppState) => {
  for (const listener of listeners) listener(state);
};

/** Not every browser hides a page before it leaves it. */
const leave = () => {
  if (getAppState() === TAppState.Active) tell(TAppState.Background);
  isLeft = true;
  tell(TAppState.Leaving);
};

/** The browser's own button may bring a page back as it was. */
const comeBack = () => {
  if (!isLeft) return;
  isLeft = false;
  tell(getAppState());
};

globalThis.document?.addEventListener('visibilitychange', () => {
  if (!isLeft) tell(getAppState());
});
globalThis.addEventListener?.('pagehide', leave);
globalThis.addEventListener?.('pageshow', comeBack);

/** Tells every change; the answer ends it. */
export function onAppStateChange(listener: (state: TAppState) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
