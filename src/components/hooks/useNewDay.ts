import { useEffect, useRef } from 'react';
import { getAppState, onAppStateChange, TAppState } from '@/platform/device/appState';
import { PlaybackState, TrackPlayer } from '@/services/player/TrackPlayer';
import { useHandler } from './useHandler';
import { useIsInFront } from './useIsInFront';

const getDay = () => new Date().toDateString();
const getMsToMidnight = () => new Date().setHours(24, 0, 0, 0) - Date.now();

/** A list that is read anew would end it. */
const isListening = () =>
  [PlaybackState.Playing, PlaybackState.Buffering].includes(TrackPlayer.getState().playback);

/**
 * Tells whoever looks at a page on another day than the one it shows: "today" has become yesterday. That is at midnight,
 * or when he comes back, and after a recording that he is hearing. Gives what a page calls that has just been read anew for
 * another reason.
 */
export function useNewDay(onNewDay: () => void) {
  const isInFront = useIsInFront();
  const shown = useRef(getDay());
  const markRead = useHandler(() => {
    shown.current = getDay();
  });
  const check = useHandler(() => {
    if (shown.current === getDay() || !isInFront || isListening()) return;
    if (getAppState() !== TAppState.Active) return;
    markRead();
    onNewDay();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back from another page
  useEffect(check, [check, isInFront]);
  useEffect(() => onAppStateChange(check), [check]);
  useEffect(() => TrackPlayer.subscribe(check), [check]);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const waitForMidnight = () => {
      timer = setTimeout(() => {
        check();
        waitForMidnight();
      }, getMsToMidnight());
    };
    waitForMidnight();
    return () => clearTimeout(timer);
  }, [check]);
  return markRead;
}
