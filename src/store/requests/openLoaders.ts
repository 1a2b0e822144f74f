import { EMPTY, type Observable, of } from 'rxjs';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { graphAPIAC } from '../actionCreatorIndex';
import { GraphAPIActions } from '../actionTypeIndex';
import type { LoaderEntry } from '../graphAPI/actions';

const ENDED: string[] = [GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError];

const loadersIn = ({ payload }: AnyAction): Loader[] =>
  ([payload ?? []].flat() as LoaderEntry[]).flatMap(({ loader, isTurning }) =>
    isTurning ? [] : (loader ?? []),
  );

/** Follows which loaders a run keeps turning, so that whoever drops the run can end them. */
export class OpenLoaders {
  private readonly loaders = new Map<string, Loader>();

  watch = (action: AnyAction) => {
    const { type, payload } = action;
    if (type === GraphAPIActions.LoaderClear) this.loaders.delete(payload.key);
    if (type === GraphAPIActions.LoaderStart)
      for (const loader of loadersIn(action)) this.loaders.set(loader.key, loader);
    if (ENDED.includes(type)) this.leave(action);
  };

  /** Whoever else starts a loader anew is the one to end it. */
  leave = (action: AnyAction) => {
    for (const { key } of loadersIn(action)) this.loaders.delete(key);
  };

  has = ({ key }: Loader) => this.loaders.has(key);

  /** Gives the open ones away: they are followed no more. */
  release = (): Loader[] => {
    const released = [...this.loaders.values()];
    this.loaders.clear();
    return released;
  };
}

/** Nobody waits any more for what these loaders showed, so they end well. */
export const endLoaders = (loaders: Loader[]): Observable<AnyAction> =>
  loaders.length ? of(graphAPIAC.loaderSuccess(loaders.map((loader) => ({ loader })))) : EMPTY;
