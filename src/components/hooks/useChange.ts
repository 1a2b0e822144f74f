import { useEffect, useRef } from 'react';
import { useHandler } from './useHandler';

/** Runs after each drawing in which the value is another one than in the drawing before. */
export function useChange<T>(value: T, onChange: (previous: T) => void) {
  const previous = useRef(value);
  const handle = useHandler(onChange);

  useEffect(() => {
    const before = previous.current;
    previous.current = value;
    if (before !== value) handle(before);
  }, [value, handle]);
}
