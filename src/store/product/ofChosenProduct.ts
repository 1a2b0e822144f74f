import { combineEpics } from 'redux-observable';
import { concat, defer, distinctUntilChanged, filter, map, switchMap, tap } from 'rxjs';
import type { AnyAction } from '@/server/requestOptions';
import { endLoaders, OpenLoaders } from '../openLoaders';
import type { RootEpic } from '../requestEpics';
import { getProductId } from './selectors';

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
      const open = new OpenLoaders();
      const choiceOf = new WeakMap<AnyAction, number>();
      let choice = 0;

      const isOfThisChoice = (action: AnyAction) => {
        if (!choiceOf.has(action)) choiceOf.set(action, choice);
        return choiceOf.get(action) === choice;
      };
      // The state changes before any epic sees the choice, so nothing of the new product is dropped.
      return state$.pipe(
        map(getProductId),
        distinctUntilChanged(),
        switchMap(() => {
          choice++;
          return concat(
            endLoaders(open.release()),
            epic(action$.pipe(filter(isOfThisChoice)), state$).pipe(tap(open.watch)),
          );
        }),
      );
    });
