import { combineEpics, type Epic } from 'redux-observable';
import { catchError, concat, defer, tap } from 'rxjs';
import { loaderErrors } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { OpenLoaders } from '../requests/openLoaders';
import type { RootEpic } from '../requests/requestEpics';
import type { RootState } from '../state';

type AnyEpic = Epic<AnyAction, AnyAction, RootState>;

const keepListening =
  (epic: AnyEpic): AnyEpic =>
  (...streams) =>
    defer(() => {
      const open = new OpenLoaders();
      return epic(...streams).pipe(
        tap(open.watch),
        catchError((error, again) => {
          // An unhandled rejection reaches the crash reports, but doesn't close the application.
          Promise.reject(error);
          return concat(loaderErrors(open.release(), texts.api.mainError), again);
        }),
      );
    });

/** Combines epics so that an unexpected error ends what one of them was doing, but none of them. */
export const combineLasting = (...epics: AnyEpic[]) => combineEpics(...epics.map(keepListening)) as RootEpic;
