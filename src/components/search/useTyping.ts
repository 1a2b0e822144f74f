import { useEffect, useState } from 'react';
import { useHandler } from '../hooks';
import { RxService, RxServiceTypes } from './RxService';

/** Gives the function that takes each typed text; the handler hears of it once the typing pauses. */
export function useTyping(onPause: (text: string) => void) {
  const [typing] = useState(() => new RxService<string>({ type: RxServiceTypes.debounce }));
  const handle = useHandler((text?: string) => onPause(text ?? ''));
  useEffect(() => {
    const subscription = typing.getSearchTypeSubject().subscribe(handle);
    return () => subscription.unsubscribe();
  }, [typing, handle]);
  return typing.next;
}
