import { useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange } from '@/components/hooks';
import { isRequestStateError, type Loader, RequestState } from '@/server/loaders';
import type { PageInfo } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { getProductId, selectRequestState } from '@/store/selectorIndex';

const PAGE_SIZE = 20;

interface Options<T> {
  /** What the store holds of the list, and where that ends. */
  rows: readonly T[];
  page?: PageInfo;
  loader: Loader;
  request: (productId: string, rows: { page?: number; heldRows?: number }) => AnyAction;
  /** What the rows are asked for by: search, order. Rows of another question are not shown. */
  question: string;
  /** What is known of the first page before it comes. */
  known?: readonly T[];
}

/** One list of the tab, page by page. */
export function usePagedRows<T>({ rows, page, loader, request, question, known = [] }: Options<T>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const account = useAccountReading();
  const requestState = useSelector(selectRequestState(loader.key));
  const asked = `${productId}\n${question}`;
  const [answered, setAnswered] = useState<string>();
  // Every answer brings a list of its own.
  useChange(rows, () => setAnswered(asked));

  const load = (wanted: Parameters<typeof request>[1] = {}) => {
    if (!productId) return;
    // The next request may wait a moment: until then the old failure would seem to be the answer.
    if (isRequestStateError(requestState)) dispatch(graphAPIAC.loaderClear(loader));
    dispatch(request(productId, wanted));
  };
  const isAnswered = answered === asked;
  /** Somebody has come or gone between two pages: what has moved from one to the other is missing, or here twice. */
  const isShifted = useRef(false);
  useChange(page, (earlier) => {
    const isFurther = Number(page?.page) > 1;
    isShifted.current = isFurther && (isShifted.current || page?.total !== earlier?.total);
    if (isShifted.current) load({ heldRows: rows.length });
  });
  // Whoever scrolls on before all is read anew gets the next page with it.
  const loadMore = () =>
    load(
      isShifted.current
        ? { heldRows: rows.length + PAGE_SIZE }
        : { page: Math.round(rows.length / PAGE_SIZE) },
    );

  const getState = () => {
    const state = productId ? requestState : account.state;
    return isAnswered || isRequestStateError(state) ? state : RequestState.in_progress;
  };

  const state = getState();
  const hasNextPage = Boolean(page?.page && page.pages && page.page < page.pages);
  // Below the known rows stands that the others are on their way, or that they failed.
  const isRestMissing = known.length === PAGE_SIZE || isRequestStateError(state);

  return {
    items: isAnswered ? rows : known.length > 0 ? known : undefined,
    state,
    hasMore: isAnswered ? hasNextPage : isRestMissing,
    load,
    loadMore,
    retry: () => {
      if (!productId) account.readAgain();
      else if (isAnswered && rows.length > 0) loadMore();
      else load();
    },
  };
}
