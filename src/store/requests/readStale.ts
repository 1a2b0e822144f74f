import { asapScheduler, auditTime, buffer, filter, map, mergeMap, share, tap } from 'rxjs';
import { askerOf } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { GraphAPIActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { getProductId } from '../selectorIndex';
import type { RootEpic } from './requestEpics';
import { readAgain, type Topic, topicsOf } from './stale';

interface Change {
  topics: readonly Topic[];
  productId: string;
}

/** Reads again what a change has made stale, however it ended: its answer may only have got lost. */
export const readStaleEpic: RootEpic = (action$, state$) => {
  const changes = new WeakMap<AnyAction, Change>();
  const remember = (action: AnyAction) => {
    const state = state$.value;
    const topics = topicsOf(action, state);
    const productId = action.payload?.productId ?? getProductId(state) ?? state.graphAPI.leftProductId ?? '';
    if (topics?.length) changes.set(action, { topics, productId });
  };

  const ended$ = action$.pipe(
    tap(remember),
    ofAction(GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError),
    map((told) => changes.get(askerOf(told) ?? told)),
    filter((change) => change !== undefined),
    share(),
  );
  return ended$.pipe(
    // What ends together is read once, after everybody has heard of his own end.
    buffer(ended$.pipe(auditTime(0, asapScheduler))),
    mergeMap((ended) =>
      [...new Set(ended.map(({ productId }) => productId))].flatMap((id) => {
        const ofProduct = ended.filter(({ productId }) => productId === id);
        return readAgain(
          ofProduct.flatMap(({ topics }) => topics),
          id,
          state$.value,
        );
      }),
    ),
  );
};
