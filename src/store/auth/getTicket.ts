import { catchError, defer, EMPTY, filter, map, mergeMap, type Observable, of, tap, throwError } from 'rxjs';
import { EAlert } from '@/components/VeltoAlert/EAlert';
import { VeltoAlertManager } from '@/components/VeltoAlert/VeltoAlertManager';
import { IButtonType } from '@/components/VeltoButton/buttonStyles';
import { Navigator } from '@/navigation/NavigationService';
import type { AuthTokenData } from '@/server/auth/AuthAnswer';
import { api } from '@/server/auth/api';
import { statusOf } from '@/server/http/httpFailure';
import { Reauthorization } from '@/server/pipeline';
import { ErrorHandler } from '@/services/ErrorHandler';
import texts from '@/texts/catalogue';
import { authAC } from '../actionCreatorIndex';
import { getAuthToken, getIsCutOff } from '../selectorIndex';
import type { RootState } from '../state';

const getState = (): RootState | undefined => Navigator.store?.getState();

/** Tells that the server no longer accepts the sign-in, and ends it. */
export const logoffAlert = () =>
  VeltoAlertManager.addAlert({
    id: EAlert.logout,
    title: texts.api.mainErrorTitle,
    content: texts.api.authError,
    buttons: [
      {
        title: texts.global.ok,
        type: IButtonType.main,
        onPress: () => {
          const state = getState();
          // A refused renewal has logged off already.
          if (state && getAuthToken(state)) Navigator.store?.dispatch(authAC.logoffStart());
          VeltoAlertManager.closeAllAlerts();
        },
      },
    ],
  });

/** A refusal means that the sign-in is over; a lost connection or a broken server means nothing of the kind. */
const isRefusal = (failure: unknown) => {
  const status = statusOf(failure);
  return status !== undefined && status < 500;
};

/** Nothing when the server refuses it. */
const ask = (signIn: AuthTokenData) =>
  defer(() => api.users.getTicketStart(signIn)).pipe(
    map(({ ticket }) => ticket),
    catchError((failure) => (isRefusal(failure) ? of(undefined) : throwError(() => failure))),
  );

/** A refused renewal logs off, which ends whoever waits here: so the reason is told from within. */
async function renew({ auth_token }: AuthTokenData): Promise<AuthTokenData | undefined> {
  const isRenewed = await Reauthorization.renew(auth_token);
  const state = getState();
  if (isRenewed) return state?.auth.data;
  // One that found no server has told it by the connection's page.
  if (!state || !getIsCutOff(state)) logoffAlert();
  return undefined;
}

const askRenewed = (refused: AuthTokenData) =>
  defer(() => renew(refused)).pipe(
    mergeMap((signIn) => (signIn ? ask(signIn).pipe(tap((ticket) => ticket || logoffAlert())) : EMPTY)),
  );

/** Gives the one-time ticket with which a page of the web cabinet opens signed in, or nothing. */
export const getTicket = ({ auth }: RootState): Observable<string> =>
  ask(auth.data).pipe(
    mergeMap((ticket) => (ticket ? of(ticket) : askRenewed(auth.data))),
    filter((ticket) => ticket !== undefined),
    catchError(() => {
      ErrorHandler.alert({ error: { message: texts.api.mainError } });
      return EMPTY;
    }),
  );
