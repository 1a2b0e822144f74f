import { useState } from 'react';

/** Stays true from the first time on, as long as the screen is open. */
export function useOnceTrue(value: boolean) {
  const [wasTrue, setWasTrue] = useState(value);
  if (value && !wasTrue) setWasTrue(true);
  return value || wasTrue;
}
