import { startWith, switchMap } from 'rxjs';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { combineLasting } from '../root/combineLasting';

/**
 * For epics that work for whoever is signed in. The log-off ends all that they were doing, so that neither a late
 * answer nor a change that waited for its turn reaches the next user.
 */
export const untilLogoff = (...epics: Parameters<typeof combineLasting>): RootEpic => {
  const epic = combineLasting(...epics);
  return (action$, state$) =>
    action$.pipe(
      ofAction(AuthActions.LogoffSuccess, AuthActions.LogoffError),
      startWith(null),
      switchMap(() => epic(action$, state$)),
    );
};
