import { useSelector, useStore } from 'react-redux';
import { READING_MS, ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateLoading, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { UnheardPayment } from '@/services/UnheardPayment';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { refusalWords } from '@/store/requests/refusalWords';
import { getPaymentInfo, getPaymentRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const loader = new Loader(ILoaderName.AutoPayment);

/** Tops the account up from the bound card, once a press, whichever screen it comes from. */
export function useBoundCardPayment(navigation: Pick<ScreenNavigation, 'replace'>) {
  const { getState } = useStore<RootState>();
  const isAnyRunning = isRequestStateLoading(useSelector(getPaymentRequestState));
  const { send, isSending } = useSend({
    loader,
    // Who has left meanwhile must hear a refusal in the server's words, too.
    outlivesScreen: true,
    isAccepted: (state) => isSuccessful(getPaymentInfo(state)),
    // A page that is being reloaded may first tell of a lost connection, and nobody can read that any more.
    onEnd: (isPaid) => UnheardPayment.end(isPaid ? 0 : READING_MS),
    onDone: () => {
      AnalyticsService.reportEvent(TEvent.TopUpSuccess, { [TEventProp.success]: true });
      navigation.replace(IScreensNames.PayMasterResult, { result: 'success' });
    },
    onFailed: () => ToastService.getInstance().showError(refusalWords(getPaymentInfo(getState()).details)),
    order: { lostText: texts.payMaster.lostAnswer, doneText: texts.payMaster.success },
  });

  return {
    pay: (amount: string) => {
      UnheardPayment.begin();
      send(paymentsAC.autoPaymentStart(Number(amount)));
    },
    isPaying: isSending || isAnyRunning,
  };
}
