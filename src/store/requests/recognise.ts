import type { Store } from 'redux';
import { isRequestStateLoading, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { getLoadersRequestState, getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import { sendAndWait } from './outcomes';

/** How an order shows in the store, for when its answer gets lost: it may have been carried out all the same. */
export interface Recognition {
  /** Reads what the order changes. */
  read: () => AnyAction;
  /** Of that reading. */
  loader: Loader;
  /**
   * What stands there: ids, names, amounts. A mark that wasn't there before the order is its doing. Nothing while it
   * isn't known.
   */
  marks: (state: RootState) => readonly unknown[] | undefined;
}

export type Fate = 'done' | 'not done' | 'unknown';

/** Somebody else's reading of the same may take the place of this one. */
const MOST_READINGS = 3;

const whenIdle = ({ getState, subscribe }: Store<RootState>, { key }: Loader) =>
  new Promise<void>((resolve) => {
    let unsubscribe = () => {};
    const check = () => {
      if (isRequestStateLoading(getLoadersRequestState(getState(), key))) return;
      unsubscribe();
      resolve();
    };
    unsubscribe = subscribe(check);
    check();
  });

/** Remembers what stands there before an order. The function that it gives reads again and tells what became of it. */
export function watchOrder(store: Store<RootState>, { read, loader, marks }: Recognition) {
  const before = marks(store.getState());
  const productId = getProductId(store.getState());

  return async (): Promise<Fate> => {
    if (!before) return 'unknown';
    for (let reading = 0; reading < MOST_READINGS; reading++) {
      const outcome = await sendAndWait(store.dispatch, read(), loader);
      await whenIdle(store, loader);
      if (getProductId(store.getState()) !== productId) return 'unknown';
      if (outcome.end === 'dropped') continue;
      const after = outcome.end === 'done' ? marks(store.getState()) : undefined;
      if (!after) return 'unknown';
      return after.some((mark) => !before.includes(mark)) ? 'done' : 'not done';
    }
    return 'unknown';
  };
}
