import { useEffect, useRef } from 'react';
import { useHandler } from '../hooks';

interface NextPage {
  /** Another list for each page. */
  rows: unknown;
  /** False while a request runs, after one failed and when nothing is left. */
  isAllowed: boolean;
  onMore?: () => void;
}

/** Gives the handler for a list's end. One end asks for one page, if need be as soon as it is allowed. */
export function useNextPage({ rows, isAllowed, onMore }: NextPage) {
  const isWanted = useRef(false);
  const isAsked = useRef(false);

  const ask = useHandler(() => {
    if (!isWanted.current || isAsked.current || !isAllowed) return;
    isWanted.current = false;
    // The loader tells of the request only with the next drawing, and the end may be reported again before.
    isAsked.current = true;
    onMore?.();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that has come moves the end away
  useEffect(() => {
    isWanted.current = false;
    isAsked.current = false;
  }, [rows]);

  useEffect(() => {
    isAsked.current = false;
    if (!isAllowed) return;
    // The loader may tell of its success before the store holds the page.
    const timer = setTimeout(ask);
    return () => clearTimeout(timer);
  }, [isAllowed, ask]);

  return useHandler(() => {
    isWanted.current = true;
    ask();
  });
}
