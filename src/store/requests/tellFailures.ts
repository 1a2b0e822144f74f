import { tap } from 'rxjs';
import { ErrorHandler } from '@/services/ErrorHandler';
import { GraphAPIActions } from '../actionTypeIndex';
import type { RootEpic } from './requestEpics';

/** For changes whose screens follow no loader: a dialog tells what failed. */
export const tellFailures =
  (epic: RootEpic): RootEpic =>
  (...streams) =>
    epic(...streams).pipe(
      tap(({ type, payload }) => {
        // Of several that share a loader, the end of the last tells.
        if (type === GraphAPIActions.LoaderError && !payload?.isTurning) ErrorHandler.alert();
      }),
    );
