import { useEffect, useRef } from 'react';
import { onAppStateChange, TAppState } from '@/platform/device/appState';
import { useHandler } from './useHandler';
import { useIsInFront } from './useIsInFront';

const getDay = () => new Date().toDateString();

/**
 * Tells whoever comes back to a page on another day than the one it shows: "today" has become yesterday. Gives what a
 * page calls that has just been read anew for another reason.
 */
export function useNewDay(onNewDay: () => void) {
  const isInFront = useIsInFront();
  const shown = useRef(getDay());
  const markRead = useHandler(() => {
    shown.current = getDay();
  });
  const check = useHandler(() => {
    if (!isInFront || shown.current === getDay()) return;
    markRead();
    onNewDay();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back from another page
  useEffect(check, [check, isInFront]);
  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === TAppState.Active) check();
      }),
    [check],
  );
  return markRead;
}
