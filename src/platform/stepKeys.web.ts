import type { KeyboardEvent } from 'react';

const STEPS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** For a focusable part that keys move by steps. */
export const stepKeys = (onStep: (direction: 1 | -1) => void): object => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    onStep(step);
  },
});
