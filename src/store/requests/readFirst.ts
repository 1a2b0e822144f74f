import { catchError, concat, map, mergeMap, type Observable, of } from 'rxjs';
import { DATA_CHANGED, type Loader, optimisticLoader } from '@/server/loaders';
import type { ServerData } from '@/server/operations/serverData';
import { ErrorHandler, graphHandler, loaderErrors } from '@/server/pipeline';
import type { AnyAction, QueryOptions } from '@/server/requestOptions';
import { graphAPIAC } from '../actionCreatorIndex';
import type { ActionOfType, StoreAction } from '../base/action';
import { getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import type { RootEpic } from './requestEpics';
import { readingFailure, readNow, sendInTurn } from './saveOver';

/** A press whose user went by something that others change, too. */
interface Press<Read> {
  loader?: Loader;
  reading: QueryOptions | QueryOptions[];
  /** Whether what he went by still stands there. */
  isAsSeen: (read: Read) => boolean;
  /** What is left to send; nothing if that stands there already: then it counts as done. */
  toRequest: (read: Read) => QueryOptions | undefined;
}

function press<Read extends Partial<ServerData>>(
  { loader = optimisticLoader, reading, isAsSeen, toRequest }: Press<Read>,
  action: AnyAction,
  ...[action$, state$]: Parameters<RootEpic>
): Observable<AnyAction> {
  if (__DEV__ && ErrorHandler.mayTryAgain(action)) {
    throw new Error(`${action.type} must be made by sentOnce: it would go out later, unseen`);
  }
  const show = (read: Read) => {
    const isShown = [undefined, getProductId(state$.value)].includes(action.payload?.productId);
    return isShown ? [graphAPIAC.graphAPISuccess(read)] : [];
  };
  return readNow<Read>(reading, state$).pipe(
    map((read) => {
      const request = toRequest(read);
      if (!request) return concat(show(read), of(graphAPIAC.loaderSuccess({ loader, isStored: true })));
      if (!isAsSeen(read)) return concat(show(read), loaderErrors([loader], DATA_CHANGED));
      return graphHandler(request, action, action$, state$);
    }),
    catchError((error) => of(readingFailure(error, action, loader))),
    mergeMap((told$) => told$),
  );
}

/**
 * Reads for each action of a type what its user went by. Where somebody has changed that meanwhile, or it can't be read,
 * nothing is sent, also later: the screen shows what holds now, and `useSend` tells.
 */
export const readFirst = <T extends StoreAction['type'], Read extends Partial<ServerData>>(
  type: T,
  toPress: (action: ActionOfType<T>, state: RootState) => Press<Read> | undefined,
): RootEpic => sendInTurn(type, toPress, press);
