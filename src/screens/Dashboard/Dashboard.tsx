import { useEffect } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { navBar as NavBar } from '@/components/navBar';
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
export function Dashboard() {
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
    <SafeAreaView edges={['top']} style={styles.page}>
      <NavBar hidesBackButton transparentWATS titleView={<ProductTitle />} />
      <ScrollView
        refreshControl={<RefreshControl refreshing={false} onRefresh={loadData} />}
        contentContainerStyle={styles.content}
      >
        <BalanceWidget
          account={account}
          productId={productId}
          hasFailed={requestState === RequestState.error}
          onRetry={loadData}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.backgroundSecondary },
  content: { padding: 16, gap: 16 },
});
