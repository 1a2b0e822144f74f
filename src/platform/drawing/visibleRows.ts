import { type RefObject, useContext, useEffect, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { ScrollMoves } from './scrollMoves';
import type { RowRange, UseVisibleRows } from './visibleRows.types';

const STEP = 20;
/** What a quick flick passes before the next rows are drawn. */
const MARGIN = 1000;

/** The rows near the screen, in a scroll view that tells of its moves. */
function useRowsInSight(rows: RefObject<View | null>, count: number, rowHeight: number) {
  const moves = useContext(ScrollMoves);
  const [range, setRange] = useState<RowRange>({ first: 0, end: STEP });
  useEffect(() => {
    if (!moves || count <= STEP) return;
    const update = () =>
      rows.current?.measureInWindow((_x, top) => {
        const toStep = (y: number) => Math.max(Math.floor((y - top) / rowHeight / STEP) * STEP, 0);
        const first = toStep(-MARGIN);
        const end = toStep(Dimensions.get('window').height + MARGIN) + STEP;
        setRange((before) => (before.first === first && before.end === end ? before : { first, end }));
      });
    // The first drawing has to be laid out.
    const frame = requestAnimationFrame(update);
    const stop = moves(update);
    return () => {
      cancelAnimationFrame(frame);
      stop();
    };
  }, [moves, rows, count, rowHeight]);
  if (!moves) return undefined;
  return count <= STEP
    ? { first: 0, end: count }
    : { first: Math.min(range.first, count), end: Math.min(range.end, count) };
}

/** All rows, but some at a time, without ever holding up a finger. */
function useJoiningRows(count: number) {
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
}

/** Phones don't tell where a view stands in a scroll view that keeps its moves to itself. */
export const useVisibleRows: UseVisibleRows = (rows, count, rowHeight) => {
  const inSight = useRowsInSight(rows, count, rowHeight);
  const joining = useJoiningRows(inSight ? 0 : count);
  return inSight ?? joining;
};
