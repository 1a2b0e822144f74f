import { mergeMap, tap } from 'rxjs';
import { askerOf } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { GraphAPIActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import type { RootEpic } from './requestEpics';
import { readings, topicsOf } from './stale';

/** Reads again what a change has made stale, however it ended: its answer may only have got lost. */
export const readStaleEpic: RootEpic = (action$, state$) => {
  const productOf = new WeakMap<AnyAction, string | undefined>();
  const remember = (action: AnyAction, state: RootState) => {
    if (topicsOf(action, state)) productOf.set(action, action.payload?.productId ?? getProductId(state));
  };

  return action$.pipe(
    tap((action) => remember(action, state$.value)),
    ofAction(GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError),
    mergeMap((told) => {
      const change = askerOf(told);
      const state = state$.value;
      const productId = getProductId(state);
      // What another exchange shows is read when that is chosen again.
      if (!change || !productId || productOf.get(change) !== productId) return [];
      const topics = topicsOf(change, state) ?? [];
      const asked = topics.includes('exchange')
        ? topics.filter((topic) => topic === 'exchange' || topic === 'account')
        : topics;
      return [...new Set(asked)].flatMap((topic) => readings[topic](productId, state));
    }),
  );
};
