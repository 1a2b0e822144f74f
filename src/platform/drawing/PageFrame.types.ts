import type { ReactNode } from 'react';

export interface PageFrameProps {
  navigation: {
    addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
    isFocused: () => boolean;
  };
  /** Its heading is nobody's business: the browser's history outlives a log-off. */
  isPrivate: boolean;
  children: ReactNode;
}
