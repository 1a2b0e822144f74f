import { startTransition, useEffect, useState } from 'react';
import type { RowRange, UseVisibleRows } from './visibleRows.types';

/** The range moves in steps, so that most scroll events change nothing. */
const STEP = 8;
const FIRST_ROWS = 8;
const MARGIN = 400;
const AFTER_DRAWING = 20;

const findScroller = (element: HTMLElement): HTMLElement => {
  const parent = element.parentElement;
  if (!parent) return element;
  return /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : findScroller(parent);
};

export const useVisibleRows: UseVisibleRows = (rows, count, rowHeight) => {
  const [range, setRange] = useState<RowRange>({ first: 0, end: FIRST_ROWS });

  useEffect(() => {
    const element = rows.current as unknown as HTMLElement | null;
    if (!element || count <= FIRST_ROWS) return;
    let scroller: HTMLElement | undefined;
    const update = () => {
      scroller ??= findScroller(element);
      const view = scroller.getBoundingClientRect();
      const { top } = element.getBoundingClientRect();
      const toStep = (y: number) => Math.floor((y - top) / rowHeight / STEP) * STEP;
      const first = Math.max(toStep(view.top - MARGIN), 0);
      const end = Math.max(toStep(view.bottom + MARGIN) + STEP, 0);
      startTransition(() =>
        setRange((before) => (before.first === first && before.end === end ? before : { first, end })),
      );
    };
    // Asked for at once, these measures would hold up the first drawing.
    const timer = setTimeout(update, AFTER_DRAWING);
    // Scroll events don't bubble, but they can be caught on their way down.
    document.addEventListener('scroll', update, { capture: true, passive: true });
    window.addEventListener('resize', update);
    return () => {
      clearTimeout(timer);
      document.removeEventListener('scroll', update, { capture: true });
      window.removeEventListener('resize', update);
    };
  }, [rows, count, rowHeight]);

  // A search may have left a few rows of a long list that was scrolled far down.
  if (count <= FIRST_ROWS) return { first: 0, end: count };
  return { first: Math.min(range.first, count), end: Math.min(range.end, count) };
};
