import { onAppStateChange } from '@/platform/device/appState';

/**
 * Runs something after a pause for second thoughts, or at once when the user turns to another application or closes the
 * page: he may never come back. The answer calls it off.
 */
export function runLater(run: () => void, milliseconds: number): () => void {
  const callOff = () => {
    clearTimeout(timer);
    stop();
  };
  const go = () => {
    callOff();
    run();
  };
  const timer = setTimeout(go, milliseconds);
  const stop = onAppStateChange(go);
  return callOff;
}
