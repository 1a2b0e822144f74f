import { useSelector } from 'react-redux';
import { Banner } from '@/blocks/Banner';
import { RequestState } from '@/server/loaders';
import { noSalesProductId } from '@/services/noSalesProductId';
import { BannerHelper } from '@/store/account/BannerHelper';
import {
  getAccount,
  getCloudStorageInfo,
  getIsBalanceLow,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import { IPaymentNotificationType, PaymentNotification } from './PaymentNotification';

const getBannerState = selectRequestState(BannerHelper.bannerLoader.key);

/** The most urgent thing to say about the account, or else an offer. */
export function NarrowNotification() {
  const account = useSelector(getAccount);
  const isLow = useSelector(getIsBalanceLow);
  const cloudInfo = useSelector(getCloudStorageInfo);
  const productId = useSelector(getProductId);
  const bannerState = useSelector(getBannerState);

  if (!account) return null;
  const urgent = account.isInsufficientFunds
    ? IPaymentNotificationType.insufficientFunds
    : account.promised_payment.is_already_issued
      ? IPaymentNotificationType.promisePaymentMessage
      : isLow
        ? IPaymentNotificationType.criticalBalance
        : cloudInfo?.insufficientSpace
          ? IPaymentNotificationType.cloudStorageInsufficientSpace
          : cloudInfo?.criticalSpace
            ? IPaymentNotificationType.cloudStorageCriticalSpace
            : undefined;
  if (urgent) return <PaymentNotification type={urgent} account={account} />;
  return bannerState === RequestState.success && productId !== noSalesProductId ? <Banner /> : null;
}
