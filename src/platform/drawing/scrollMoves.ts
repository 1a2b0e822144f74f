import { createContext } from 'react';

type Listener = () => void;

/** Through it the lists inside a scroll view hear that it has moved; without it they don't know their place. */
export const ScrollMoves = createContext<((listener: Listener) => Listener) | undefined>(undefined);

export function createMoves() {
  const listeners = new Set<Listener>();
  return {
    announce: () => {
      for (const listener of listeners) listener();
    },
    subscribe: (listener: Listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}
