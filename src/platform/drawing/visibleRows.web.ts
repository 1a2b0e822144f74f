import { startTransition, useEffect, useState } from 'react';
import type { RowRange, UseVisibleRows } from './visibleRows.types';

/** The range moves in steps, so that most scroll events change nothing. */
const STEP = 8;
const FIRST_ROWS = 8;
const MARGIN = 400;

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
    // Lists also move without being scrolled: a sheet slides in, a part above them folds. The room kept for
    // missing rows comes into sight then. The first call follows the first drawing, which measures would hold up.
    const observer = new IntersectionObserver(update);
    for (const part of element.children) observer.observe(part);
    // Scroll events don't bubble, but they can be caught on their way down.
    document.addEventListener('scroll', update, { capture: true, passive: true });
    window.addEventListener('resize', update);
    return () => {
      observer.disconnect();
      document.removeEventListener('scroll', update, { capture: true });
      window.removeEventListener('resize', update);
    };
  }, [rows, count, rowHeight]);

  // A search may have left a few rows of a long list that was scrolled far down.
  if (count <= FIRST_ROWS) return { first: 0, end: count };
  return { first: Math.min(range.first, count), end: Math.min(range.end, count) };
};
