import { findStops } from './dialogFocus.web';
import type { FollowRow } from './panelFocus.types';

let row: HTMLElement | undefined;

export const followRow: FollowRow = (view) => {
  const panel = view as unknown as HTMLElement;
  const focused = document.activeElement as HTMLElement | null;
  if (focused?.closest('[role="listitem"]')) row = focused;
  else if (row?.isConnected) {
    // The panel has become small again, without the button that had enlarged it, and sinks to the page's end.
    findStops(panel)[0]?.focus({ preventScroll: true });
    document.documentElement.scrollTop = document.documentElement.scrollHeight;
  }

  const handleKey = (event: KeyboardEvent) => {
    if (event.key !== 'Tab' || event.defaultPrevented || !row?.isConnected) return;
    const stops = findStops(panel);
    const [from, to] = event.shiftKey ? [stops[0], row] : [row, stops[0]];
    if (document.activeElement === from) {
      event.preventDefault();
      to?.focus();
    } else if (!event.shiftKey && document.activeElement === stops.at(-1)) {
      // From there the browser takes the step itself.
      row.focus();
    }
  };
  document.addEventListener('keydown', handleKey);
  return () => document.removeEventListener('keydown', handleKey);
};
