import { useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, isRequestStateLoading, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { getPaymentInfo, getPaymentRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

const loader = new Loader(ILoaderName.AutoPayment);
/** Long enough to be read: it may keep somebody from paying twice. */
const READING_MS = 5000;

/** Tops the account up from the bound card, once a press, whichever screen it comes from. */
export function useBoundCardPayment(navigation: Pick<ScreenNavigation, 'replace'>) {
  const { getState } = useStore<RootState>();
  const isAnyRunning = isRequestStateLoading(useSelector(getPaymentRequestState));
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const { send, isSending } = useSend({
    loader,
    // Who has left meanwhile must hear the outcome, too, or he would pay a second time.
    outlivesScreen: true,
    isAccepted: (state) => isSuccessful(getPaymentInfo(state)),
    // A payment reads the account by itself. After a lost answer only the balance tells whether the money has moved.
    readAgain: (isPaid) => (isPaid ? [] : [paymentsAC.autoPaymentSuccess()]),
    onDone: () => {
      AnalyticsService.reportEvent(TEvent.TopUpSuccess, { [TEventProp.success]: true });
      if (isOpen.current) navigation.replace(IScreensNames.PayMasterResult, { result: 'success' });
      else ToastService.getInstance().show(texts.payMaster.success, READING_MS);
    },
    onFailed: () => {
      const { status, details } = getPaymentInfo(getState());
      const toast = ToastService.getInstance();
      if (status) toast.showError(details?.[0] ?? texts.global.errorMessage);
      else toast.showError(texts.payMaster.lostAnswer, READING_MS);
    },
  });

  return {
    pay: (amount: string) => send(paymentsAC.autoPaymentStart(Number(amount))),
    isPaying: isSending || isAnyRunning,
  };
}
