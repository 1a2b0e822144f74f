import { useEffect, useState } from 'react';
import type { UseVisibleRows } from './visibleRows.types';

const STEP = 20;

/**
 * Phones don't tell where a view stands in somebody else's scroll view, so the rows join some at a time,
 * without ever holding up a finger, and stay.
 */
export const useVisibleRows: UseVisibleRows = (_rows, count) => {
  const [end, setEnd] = useState(STEP);
  useEffect(() => {
    if (end >= count) {
      // A search leaves a few rows of many: once it is over, the others join as they did at first.
      setEnd(Math.max(count, STEP));
      return;
    }
    const frame = requestAnimationFrame(() => setEnd(end + STEP));
    return () => cancelAnimationFrame(frame);
  }, [end, count]);
  return { first: 0, end: Math.min(end, count) };
};
