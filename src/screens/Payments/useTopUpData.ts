import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { RequestState } from '@/server/loaders';
import { accountAC, accountCostsAC, paymentsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCardInfo, getCardInfoRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** Reads what both screens of a top-up are made of: the account, the bound card, the costs. */
export function useTopUpData() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const card = useSelector(getCardInfo);
  const cardState = useSelector(getCardInfoRequestState);

  const load = useHandler(() => {
    if (!getAccount(getState())?.payMaster?.merchant_id) dispatch(accountAC.receiveAccountStart());
    dispatch(accountCostsAC.receiveMonthAccountCostsStart());
    dispatch(accountCostsAC.receiveWeekAccountCostsStart());
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  });
  useEffect(load, [load]);

  const isCardLoading = cardState === RequestState.in_progress || cardState === RequestState.initial;
  return { load, card: card?.cardNum ? card : undefined, isCardLoading };
}
