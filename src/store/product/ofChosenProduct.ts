import { combineEpics } from 'redux-observable';
import { concat, defer, EMPTY, filter, of, startWith, switchMap, tap } from 'rxjs';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { ofAction } from '../action';
import { graphAPIAC } from '../actionCreatorIndex';
import { GraphAPIActions, ProductActions } from '../actionTypeIndex';
import type { LoaderEntry } from '../graphAPI/actions';
import type { RootEpic } from '../requestEpics';

const ENDED: string[] = [GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError];

/**
 * For epics that only read what belongs to the chosen product. With the next choice their running requests
 * are dropped, also those that still wait to be sent again, so that a late answer never shows one product's
 * lists under another's name.
 */
export const ofChosenProduct =
  (...epics: RootEpic[]): RootEpic =>
  (action$, state$) =>
    defer(() => {
      const epic = combineEpics(...epics) as RootEpic;
      const running = new Map<string, Loader>();
      const choiceOf = new WeakMap<AnyAction, number>();
      let choice = 0;

      const isOfThisChoice = (action: AnyAction) => {
        if (!choiceOf.has(action)) choiceOf.set(action, choice);
        return choiceOf.get(action) === choice;
      };
      const watch = ({ type, payload }: AnyAction) => {
        const loaders = ([payload ?? []].flat() as LoaderEntry[]).flatMap(({ loader }) => loader ?? []);
        if (type === GraphAPIActions.LoaderStart)
          for (const loader of loaders) running.set(loader.key, loader);
        if (ENDED.includes(type)) for (const { key } of loaders) running.delete(key);
      };

      return action$.pipe(
        ofAction(ProductActions.SetProduct),
        startWith(null),
        switchMap(() => {
          choice++;
          const dropped = [...running.values()].map((loader) => ({ loader }));
          running.clear();
          return concat(
            dropped.length ? of(graphAPIAC.loaderSuccess(dropped)) : EMPTY,
            epic(action$.pipe(filter(isOfThisChoice)), state$).pipe(tap(watch)),
          );
        }),
      );
    });
