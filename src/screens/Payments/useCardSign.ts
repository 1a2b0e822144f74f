/*
 * Turns a chosen card limit into a signature and then into the page where the card is bound. The
 * limit waits in a ref while the request runs, and the signature arrives through the store; once
 * it is accepted, both are handed to the next screen together.
 */
import { useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { ErrorHandler } from '@/services/ErrorHandler';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getPayerId, getPayMasterAddCardSign } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import type { CardLimit } from './CardLimitForm';

const loader = new Loader(ILoaderName.PayMasterAddCardSign);

/** Gets the gateway's permission to bind a card with a limit, and goes on to the gateway's page. */
export function useCardSign(navigation: Pick<ScreenNavigation, 'navigate'>, params: ParamsOf<'MyCards'>) {
  const { getState } = useStore<RootState>();
  const accountId = useSelector(getPayerId);
  // Kept in a ref because no rendering depends on it, and the callback below needs the latest
  // value.
  const limit = useRef<CardLimit>(undefined);

  const { send, isSending } = useSend({
    loader,
    // The gateway refuses a page without a signature.
    isAccepted: (state) => Boolean(getPayMasterAddCardSign(state)?.sign),
    onDone: () => {
      // Read from the store at this moment: a value selected while rendering could be older than
      // the answer.
      const payMasterAddCardSign = getPayMasterAddCardSign(getState());
      if (!limit.current || !payMasterAddCardSign) return;
      navigation.navigate(IScreensNames.AddCardPayMaster, {
        ...limit.current,
        payMasterAddCardSign,
        goScreenWhenSuccess: params?.goScreenWhenSuccess,
        pageTitle: texts.payments.addCard,
      });
    },
    onFailed: () => ErrorHandler.alert(),
  });

  const sign = (chosen: CardLimit) => {
    // Without a payer nothing is sent and the earlier limit stays.
    if (!accountId) return;
    // Stored before sending, so that the page opens with the limit that was signed: 500 for a week
    // becomes 0;500;0 in the gateway's address.
    limit.current = chosen;
    const { chargeLimit, selectedPeriod } = chosen;
    const { redirectUri } = texts.payments;
    send(paymentsAC.loadPayMasterAddCardSign(accountId, chargeLimit, selectedPeriod, redirectUri, loader));
  };
  return { sign, isSigning: isSending };
}
