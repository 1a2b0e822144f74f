import { catchError, defer, EMPTY, mergeMap, type Observable, of } from 'rxjs';
import { EAlert } from '@/components/VeltoAlert/EAlert';
import { VeltoAlertManager } from '@/components/VeltoAlert/VeltoAlertManager';
import { IButtonType } from '@/components/VeltoButton/buttonStyles';
import { Navigator } from '@/navigation/NavigationService';
import { api } from '@/server/auth/api';
import { statusOf } from '@/server/http/httpFailure';
import { ErrorHandler } from '@/services/ErrorHandler';
import texts from '@/texts/catalogue';
import { authAC } from '../actionCreatorIndex';
import type { RootState } from '../state';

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
          Navigator.store?.dispatch(authAC.logoffStart());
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

/** Gives the one-time ticket with which a page of the web cabinet opens signed in, or nothing. */
export const getTicket = ({ auth }: RootState): Observable<string> =>
  defer(() => api.users.getTicketStart(auth.data)).pipe(
    mergeMap(({ ticket }) => {
      if (ticket) return of(ticket);
      logoffAlert();
      return EMPTY;
    }),
    catchError((failure) => {
      if (isRefusal(failure)) logoffAlert();
      else ErrorHandler.alert({ error: { message: texts.api.mainError } });
      return EMPTY;
    }),
  );
