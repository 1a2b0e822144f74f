import { combineEpics } from 'redux-observable';
import {
  concat,
  defer,
  distinctUntilChanged,
  filter,
  ignoreElements,
  map,
  merge,
  switchMap,
  tap,
} from 'rxjs';
import type { AnyAction } from '@/server/requestOptions';
import { GraphAPIActions } from '../actionTypeIndex';
import { endLoaders, OpenLoaders } from '../requests/openLoaders';
import type { RootEpic } from '../requests/requestEpics';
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
      const productOf = new WeakMap<AnyAction, string | undefined>();

      // A change that is saved only now may ask for the lists of the product chosen before.
      const isAbout = (productId?: string) => (action: AnyAction) => {
        if (!productOf.has(action)) productOf.set(action, action.payload?.productId ?? productId);
        return productOf.get(action) === productId;
      };
      const own = new WeakSet<AnyAction>();
      const follow = (action: AnyAction) => {
        own.add(action);
        open.watch(action);
      };
      // What several tell at once arrives only after all have told it: the last to arrive turns the loader.
      const arrived$ = action$.pipe(
        tap((action) => {
          if (own.has(action)) open.watch(action);
          else if (action.type === GraphAPIActions.LoaderStart) open.leave(action);
        }),
        ignoreElements(),
      );

      // The state changes before any epic sees the choice, so nothing of the new product is dropped.
      const told$ = state$.pipe(
        map(getProductId),
        distinctUntilChanged(),
        switchMap((productId) =>
          concat(endLoaders(open.release()), epic(action$.pipe(filter(isAbout(productId))), state$)).pipe(
            tap(follow),
          ),
        ),
      );
      return merge(arrived$, told$);
    });
