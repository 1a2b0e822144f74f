import { Fragment, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AboveKeyboard, Loadable } from '@/components';
import { accountLoader, RequestState } from '@/server/loaders';
import { Device } from '@/services/Device';
import { accountAC } from '@/store/actionCreatorIndex';
import { getAccount, getPayerId, selectRequestState } from '@/store/selectorIndex';

interface Merchant {
  /** Whom the gateway pays. */
  merchantId: string;
  /** The number of the personal account. */
  control: string;
}

/** Android shows a page of the web below the keyboard too, with no way to scroll its last fields up. */
const Room = Device.isAndroid ? AboveKeyboard : Fragment;

/** Waits for what every page of the gateway is opened with. */
export function WithMerchant({ children }: { children: (merchant: Merchant) => ReactNode }) {
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const isKnown = Boolean(useSelector(getPayerId));
  const state = useSelector(selectRequestState(accountLoader.key));
  const merchantId = account?.payMaster?.merchant_id;
  const merchant =
    isKnown && merchantId && account.control ? { merchantId, control: account.control } : undefined;
  // It can be missing in an answer that has all else.
  const hasNone = state === RequestState.success && account && !merchantId;
  return (
    <Room>
      <Loadable
        state={hasNone ? RequestState.error : state}
        data={merchant}
        onRetry={() => dispatch(accountAC.receiveAccountStart())}
      >
        {children}
      </Loadable>
    </Room>
  );
}
