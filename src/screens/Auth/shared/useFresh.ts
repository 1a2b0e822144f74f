import { useState } from 'react';

/**
 * An answer of the server, until it is dismissed: the user goes on typing, or has closed its window.
 * What was there before the screen opened is old news.
 */
export function useFresh<T extends object>(answer: T): [fresh: T | undefined, dismiss: () => void] {
  const [old, setOld] = useState(answer);
  return [answer === old ? undefined : answer, () => setOld(answer)];
}
