import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { withAccountStatusNotification } from '@/blocks/AccountNotice';
import { Page } from '@/components';
import { EViewColors } from '@/components/theme';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { hideSplash } from '@/platform/splash';
import { accountLoader, RequestState } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import { getAccount, getProductId } from '@/store/selectorIndex';
import { useLoadDataByAction } from '@/store/useLoadDataByAction';
import { BalanceWidget } from './components/BalanceWidget';
import { ProductTitle } from './components/ProductTitle';

/** The first screen after a sign-in. The chosen exchange brings all else that it shows, the banners too. */
export const Dashboard = withAccountStatusNotification(function Dashboard() {
  const account = useSelector(getAccount);
  const productId = useSelector(getProductId);
  const isOpen = Boolean(account && !account.isCanceled);
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: accountAC.receiveAccountStart,
    loader: accountLoader,
    loadOnStart: true,
  });

  useEffect(hideSplash, []);

  useEffect(() => {
    if (isOpen) PushNotificationService.getInstance().init();
  }, [isOpen]);

  return (
    <Page
      isTabRoot
      transparentWATS
      titleView={<ProductTitle isLoading={requestState !== RequestState.error} />}
      background={EViewColors.backgroundSecondary}
      onRefresh={loadData}
      isLoading={requestState === RequestState.in_progress}
    >
      <BalanceWidget account={account} productId={productId} requestState={requestState} onRetry={loadData} />
    </Page>
  );
});
