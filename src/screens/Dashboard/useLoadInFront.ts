import { useEffect, useRef, useState } from 'react';
import { useHandler } from '@/components/hooks';
import { useOwnNavigation } from '@/navigation/screenNavigation';

interface Options {
  /** What is asked about. Another object or text asks anew; nothing waits. */
  about: unknown;
  /** The cards take turns, so that the first ones are there soon. */
  delay?: number;
  load: () => void;
}

/** Loads a card of the home screen, only while that is in front. Tells whether it has asked about what is shown now. */
export function useLoadInFront({ about, delay = 0, load }: Options): boolean {
  const navigation = useOwnNavigation();
  const [asked, setAsked] = useState<unknown>();
  const isDue = useRef(false);

  const loadInFront = useHandler(() => {
    // While the account is read again there is no exchange to ask about.
    if (!about || !isDue.current || !(navigation?.isFocused() ?? true)) return;
    isDue.current = false;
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

  return Boolean(about) && asked === about;
}
