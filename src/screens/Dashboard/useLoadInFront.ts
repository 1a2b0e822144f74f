import { useEffect, useRef, useState } from 'react';
import { useHandler, useNewDay } from '@/components/hooks';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { onAppStateChange, TAppState } from '@/platform/device/appState';

/** Whoever comes back later than this sees new figures, and the old ones until they are there. */
const OLD_MS = 5 * 60_000;

interface Options {
  /** What is asked about. Another object or text asks anew; nothing waits. */
  about: unknown;
  /** The cards take turns, so that the first ones are there soon. */
  delay?: number;
  load: () => void;
}

/**
 * Loads a card of the home screen, only while that is in front, and again for whoever comes back later. Tells whether it
 * has asked about what is shown now.
 */
export function useLoadInFront({ about, delay = 0, load }: Options): boolean {
  const navigation = useOwnNavigation();
  const [asked, setAsked] = useState<unknown>();
  const isDue = useRef(false);
  /** Until the first time nothing is old. */
  const askedAt = useRef(Number.POSITIVE_INFINITY);

  const markRead = useNewDay(() => {
    if (asked === undefined) return;
    isDue.current = true;
    loadInFront();
  });
  const loadInFront = useHandler(() => {
    if (Date.now() - askedAt.current > OLD_MS) isDue.current = true;
    // While the account is read again there is no exchange to ask about.
    if (!about || !isDue.current || !(navigation?.isFocused() ?? true)) return;
    isDue.current = false;
    askedAt.current = Date.now();
    markRead();
    load();
    setAsked(about);
  });

  useEffect(() => {
    if (!about) return;
    const timer = setTimeout(() => {
      isDue.current = true;
      loadInFront();
    }, delay);
    return () => clearTimeout(timer);
  }, [about, delay, loadInFront]);

  useEffect(() => navigation?.addListener('focus', loadInFront), [navigation, loadInFront]);
  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === TAppState.Active) loadInFront();
      }),
    [loadInFront],
  );

  return Boolean(about) && asked === about;
}
