import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useHandler } from '../hooks';

interface NextPage {
  /** Another list for each page. */
  rows: { readonly length: number } | null | undefined;
  /** False while a request runs, after one failed and when nothing is left. */
  isAllowed: boolean;
  onMore?: () => void;
}

/** Gives the handlers of a list that has an end. One end asks for one page, if need be as soon as it is allowed. */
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

  const rowCount = useRef(0);
  useEffect(() => {
    // A page that has come moves the end away; as many rows in place of those known before it leave it there.
    const count = rows?.length ?? 0;
    if (count !== rowCount.current) isWanted.current = false;
    rowCount.current = count;
    isAsked.current = false;
  }, [rows]);

  useEffect(() => {
    isAsked.current = false;
    if (!isAllowed) return;
    // The loader may tell of its success before the store holds the page.
    const timer = setTimeout(ask);
    return () => clearTimeout(timer);
  }, [isAllowed, ask]);

  const onEndReached = useHandler(() => {
    isWanted.current = true;
    ask();
  });
  /** In browsers a list doesn't notice an end that is reached at one leap. */
  const onScroll = useHandler(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    if (contentSize.height - contentOffset.y < 2 * layoutMeasurement.height) onEndReached();
  });
  return { onEndReached, onScroll };
}
