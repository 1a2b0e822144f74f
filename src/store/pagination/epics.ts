/*
 * Runs the query of a page, maps the answer to rows and passes them on with the limit, offset and
 * stateKey of the start. A failure goes to reportFailure along with the error action. Pages load
 * side by side: a later start doesn't cancel an earlier one.
 */
import { catchError, map, mergeMap, type Observable } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { paginationAC } from '../actionCreatorIndex';
import { PaginationActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';

/** Fetches one page of a list into the store. */
export const paginationEpic = (action$: Observable<AnyAction>) =>
  action$.pipe(
    ofAction(PaginationActions.PaginationStart),
    mergeMap((action) => {
      const { request, dataMapper, limit, offset, stateKey } = action.payload;
      return RxGraphAPI.query(request).pipe(
        map((answer): AnyAction => {
          // Told before the mapping, so a dataMapper that throws still ends in catchError below.
          requestSucceeded(action);
          return paginationAC.paginationSuccess({ data: dataMapper(answer), limit, offset, stateKey });
        }),
        catchError((error) => reportFailure(error, action, [paginationAC.paginationError(error)])),
      );
    }),
  );
