import { useEffect, useRef } from 'react';

/** The value at the component's previous drawing; nothing at the first. */
export const usePrevValue = <T>(current: T): T | undefined => {
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = current;
  });
  return previous.current;
};
