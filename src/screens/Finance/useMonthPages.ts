import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler, useNewDay } from '@/components/hooks';
import { type ILoaderName, Loader, RequestState } from '@/server/loaders';
import type { MonthWindow } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { selectRequestState } from '@/store/selectorIndex';

const PAGE_SIZE = 30;

interface MonthPages {
  loaderName: ILoaderName;
  /** Gives the action that asks for a page. */
  toAction: (page: MonthWindow) => AnyAction;
  /** How many months are shown, and the number of the last page among them. */
  count: number;
  lastPage: number;
}

/** Asks for months page by page, back to the one in which the account began. */
export function useMonthPages({ loaderName, toAction, count, lastPage }: MonthPages) {
  const dispatch = useDispatch();
  const state = useSelector(selectRequestState(new Loader(loaderName).key));
  /** The page asked for last: a retry asks for it once more. */
  const [offset, setOffset] = useState(0);
  const [isPulled, setIsPulled] = useState(false);

  const load = useHandler((next: number) => {
    setOffset(next);
    dispatch(toAction({ limit: PAGE_SIZE, offset: next }));
  });
  useEffect(() => load(0), [load]);
  const renew = () => {
    setIsPulled(false);
    load(0);
  };
  useNewDay(renew);

  const isUnderWay = state === RequestState.initial || state === RequestState.in_progress;
  return {
    state,
    /** The first page takes the place of all others. */
    isLoadingAnew: isUnderWay && offset === 0 && (isPulled || count === 0),
    refresh: () => {
      setIsPulled(true);
      load(0);
    },
    /** Nobody has asked for it: until the answer the months stay in sight. */
    renew,
    retry: () => load(offset),
    // An account that is younger than the time asked for has shown all its months.
    hasMore: count > 0 && count === PAGE_SIZE * (lastPage + 1),
    loadMore: () => load(lastPage + 1),
  };
}
