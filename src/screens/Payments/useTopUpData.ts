import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { RequestState } from '@/server/loaders';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { accountAC, accountCostsAC, paymentsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCardInfo, getCardInfoRequestState, getPaymentCosts } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** Reads what both screens of a top-up are made of: the account, the bound card, the costs for whoever may see them. */
export function useTopUpData() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const card = useSelector(getCardInfo);
  const cardState = useSelector(getCardInfoRequestState);

  const maySeeCosts = usePermission(PERMISSION.BALANCE, undefined, false);
  const costs = useSelector(getPaymentCosts);

  const loadCosts = useHandler(() => {
    if (!maySeeCosts) return;
    dispatch(accountCostsAC.receiveMonthAccountCostsStart());
    dispatch(accountCostsAC.receiveWeekAccountCostsStart());
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the right is known a moment after the screen opens
  useEffect(loadCosts, [loadCosts, maySeeCosts]);

  const load = useHandler(() => {
    if (!getAccount(getState())?.payMaster?.merchant_id) dispatch(accountAC.receiveAccountStart());
    dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  });
  useEffect(load, [load]);

  const isCardLoading = cardState === RequestState.in_progress || cardState === RequestState.initial;
  return {
    load: () => {
      load();
      loadCosts();
    },
    card: card?.cardNum ? card : undefined,
    isCardLoading,
    costs: maySeeCosts ? costs : undefined,
  };
}
