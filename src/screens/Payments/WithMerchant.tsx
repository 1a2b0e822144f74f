import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Loadable } from '@/components';
import { accountLoader } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import { getAccount, getPayerId, selectRequestState } from '@/store/selectorIndex';

interface Merchant {
  /** Whom the gateway pays. */
  merchantId: string;
  /** The number of the personal account. */
  control: string;
}

/** Waits for what every page of the gateway is opened with. */
export function WithMerchant({ children }: { children: (merchant: Merchant) => ReactNode }) {
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const isKnown = Boolean(useSelector(getPayerId));
  const state = useSelector(selectRequestState(accountLoader.key));
  const merchantId = account?.payMaster?.merchant_id;
  const merchant =
    isKnown && merchantId && account.control ? { merchantId, control: account.control } : undefined;
  return (
    <Loadable state={state} data={merchant} onRetry={() => dispatch(accountAC.receiveAccountStart())}>
      {children}
    </Loadable>
  );
}
