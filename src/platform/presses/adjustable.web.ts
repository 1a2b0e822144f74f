import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const STEPS: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  PageUp: 5,
  End: Number.POSITIVE_INFINITY,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageDown: -5,
  Home: Number.NEGATIVE_INFINITY,
};

/** For a control whose value a screen reader or a keyboard moves step by step. */
export const adjustable = (move: (steps: number) => void): ViewProps =>
  ({
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const steps = STEPS[event.key];
      if (!steps || event.ctrlKey || event.metaKey || event.altKey) return;
      event.preventDefault();
      move(steps);
    },
  }) as ViewProps;
