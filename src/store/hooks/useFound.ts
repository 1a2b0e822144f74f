import { useState } from 'react';

/**
 * What the user found when his screen opened, for presses that are judged by it (`readFirst`). He may overlook what is
 * read quietly since: the press tells him, and from then on that counts.
 */
export function useFound<T>(now: T | undefined) {
  const [found, setFound] = useState(now);
  if (found === undefined && now !== undefined) setFound(now);
  return { found, forget: () => setFound(undefined) };
}
