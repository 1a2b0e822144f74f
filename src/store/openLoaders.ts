import { EMPTY, type Observable, of } from 'rxjs';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { graphAPIAC } from './actionCreatorIndex';
import { GraphAPIActions } from './actionTypeIndex';
import type { LoaderEntry } from './graphAPI/actions';

const ENDED: string[] = [GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError];

/** Follows which loaders a run keeps turning, so that whoever drops the run can end them. */
export class OpenLoaders {
  private readonly loaders = new Map<string, Loader>();

  watch = ({ type, payload }: AnyAction) => {
    if (type === GraphAPIActions.LoaderClear) this.loaders.delete(payload.key);
    const named = ([payload ?? []].flat() as LoaderEntry[]).flatMap(({ loader }) => loader ?? []);
    if (type === GraphAPIActions.LoaderStart)
      for (const loader of named) this.loaders.set(loader.key, loader);
    if (ENDED.includes(type)) for (const { key } of named) this.loaders.delete(key);
  };

  /** Whoever else starts a loader anew is the one to end it. */
  leave = ({ payload }: AnyAction) => {
    for (const { loader } of [payload ?? []].flat() as LoaderEntry[])
      if (loader) this.loaders.delete(loader.key);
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
