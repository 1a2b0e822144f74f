import type { Store } from 'redux';
import { DATA_CHANGED, isRequestStateError, isRequestStateLoading, type Loader } from '@/server/loaders';
import { originalOf } from '@/server/pipeline/askers';
import type { AnyAction } from '@/server/requestOptions';
import { getLoadersRequestState, getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import { sendAndWait } from './outcomes';

/** How an order shows in the store, for when its answer gets lost: it may have been carried out all the same. */
export interface Recognition {
  /** Reads what the order changes. */
  read: (order: AnyAction) => AnyAction;
  /** Of that reading. */
  loader: Loader;
  /**
   * What stands there: ids, names, amounts, or whether it is as ordered. A mark that wasn't there before the order is
   * its doing. Nothing while it isn't known.
   */
  marks: (state: RootState, order: AnyAction) => readonly unknown[] | null | undefined;
}

/** What was changed meanwhile isn't ordered either: see `readFirst`. */
export type Fate = 'done' | 'not done' | 'changed' | 'unknown' | 'signed out';

/** Somebody else's reading of the same may take the place of this one. */
const MOST_READINGS = 3;

const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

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

/**
 * What a change makes stale is read as soon as everybody has heard of its end. Waits for that reading and tells how it
 * went, or nothing if there is none: one that had begun before may show what stood there before.
 */
export async function whenReadAgain(store: Store<RootState>, loader: Loader) {
  const getLoad = () => getLoadersRequestState(store.getState(), loader.key);
  if (isRequestStateLoading(getLoad())) return undefined;
  let hasBegun = false;
  const stop = store.subscribe(() => {
    hasBegun ||= isRequestStateLoading(getLoad());
  });
  await nextTurn();
  stop();
  if (!hasBegun) return undefined;
  await whenIdle(store, loader);
  return getLoad();
}

interface Watched {
  recognition?: Recognition;
  /** What stood there before the order. */
  before?: ReturnType<Recognition['marks']>;
}

const watched = new WeakMap<AnyAction, Watched>();

/** Remembers what stands there before an order, and tells by it what became of the order. */
export function watchOrder(store: Store<RootState>, order: AnyAction, ownRecognition?: Recognition) {
  const { getState, dispatch, subscribe } = store;
  const own: Watched = { recognition: ownRecognition, before: ownRecognition?.marks(getState(), order) };
  watched.set(order, own);
  // Whoever leaves, comes back and presses again shares the first order, which may show already by then.
  const getWatched = () => watched.get(originalOf(order)) ?? own;
  const productId = getProductId(getState());
  // Once another exchange is chosen, nobody reads of the former one any more.
  const isSameProduct = () => getProductId(getState()) === productId;
  const isShown = () => {
    const { recognition, before } = getWatched();
    const now = isSameProduct() ? recognition?.marks(getState(), order) : undefined;
    return before && now?.some((mark) => !before.includes(mark));
  };
  const toFate = (isRead: boolean): Fate => {
    const isDone = isRead ? isShown() : undefined;
    return isDone === undefined ? 'unknown' : isDone ? 'done' : 'not done';
  };

  return {
    /** Reads again what the order changes. */
    findFate: async (): Promise<Fate> => {
      const { recognition, before } = getWatched();
      if (!recognition || !before) return 'unknown';
      const { read, loader } = recognition;
      const state = await whenReadAgain(store, loader);
      if (state) {
        if (!getState().auth.data.auth_token) return 'signed out';
        return toFate(!isRequestStateError(state));
      }
      for (let reading = 0; reading < MOST_READINGS && isSameProduct(); reading++) {
        const question = read(order);
        // Only of the chosen exchange anything is read, and there may be none yet.
        if ((question.payload?.productId ?? productId) !== productId) return 'unknown';
        const outcome = await sendAndWait(dispatch, question, loader);
        if (outcome.end === 'dropped' && outcome.isSignedOut) return 'signed out';
        await whenIdle(store, loader);
        if (outcome.end === 'dropped') continue;
        return toFate(outcome.end === 'done');
      }
      return 'unknown';
    },

    /** Waits for a later reading, whoever asks for it. Gives what ends the wait. */
    whenShown: (tell: () => void) => {
      const stop = subscribe(() => {
        if (!isShown()) return;
        stop();
        tell();
      });
      return stop;
    },
  };
}

/** Sends one of the orders that make up a purchase, and waits until it is known what became of it. */
export async function sendOrder(
  store: Store<RootState>,
  order: AnyAction,
  loader: Loader,
  recognition: Recognition,
  /** Told why the server has refused, in its own words. */
  onRefused?: (words?: string) => void,
): Promise<Fate> {
  const { findFate } = watchOrder(store, order, recognition);
  const outcome = await sendAndWait(store.dispatch, order, loader);
  if (outcome.end === 'failed') onRefused?.(outcome.words);
  if (outcome.end === 'failed' && outcome.error === DATA_CHANGED) return 'changed';
  if (outcome.end === 'failed' && outcome.isAnswerLost) return findFate();
  return outcome.end === 'done' ? 'done' : 'not done';
}
