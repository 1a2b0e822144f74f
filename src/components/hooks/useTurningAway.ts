import { useEffect, useRef } from 'react';
import { onAppStateChange, TAppState } from '@/platform/device/appState';
import { useHandler } from './useHandler';

/** Saves what still waits when the user turns to another application or closes the page: he may never come back. */
export function useTurningAway(save: () => void) {
  const isAway = useRef(false);
  const follow = useHandler((state: TAppState) => {
    const wasAway = isAway.current;
    isAway.current = state !== TAppState.Active;
    if (isAway.current && !wasAway) save();
  });
  useEffect(() => onAppStateChange(follow), [follow]);
}
