import { useEffect } from 'react';
import { onAppStateChange, TAppState } from '@/platform/device/appState';
import { useHandler } from './useHandler';

/** Saves what still waits when the user turns to another application or closes the page: he may never come back. */
export function useTurningAway(save: () => void) {
  const turn = useHandler((state: TAppState) => {
    if (state !== TAppState.Active) save();
  });
  useEffect(() => onAppStateChange(turn), [turn]);
}
