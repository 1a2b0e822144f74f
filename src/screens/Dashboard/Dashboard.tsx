import { useCallback, useEffect } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { navBar as NavBar } from '@/components/navBar';
import { EViewColors } from '@/components/theme';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { hideSplash } from '@/platform/splash';
import { ILoaderName, Loader } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import { getAccount, getProductId } from '@/store/selectorIndex';
import { BalanceWidget } from './components/BalanceWidget';
import { ProductTitle } from './components/ProductTitle';

const bannerLoader = new Loader(ILoaderName.getBanner);

/** The first screen after a sign-in. */
export function Dashboard() {
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const productId = useSelector(getProductId);
  const isOpen = Boolean(account && !account.isCanceled);

  const load = useCallback(() => {
    dispatch(accountAC.receiveAccountStart());
    dispatch(accountAC.getBannerStart(bannerLoader));
  }, [dispatch]);

  useEffect(() => {
    hideSplash();
    load();
  }, [load]);

  useEffect(() => {
    if (isOpen) PushNotificationService.getInstance().init();
  }, [isOpen]);

  return (
    <View style={styles.page}>
      <NavBar hidesBackButton transparentWATS titleView={<ProductTitle />} />
      <ScrollView
        refreshControl={<RefreshControl refreshing={false} onRefresh={load} />}
        contentContainerStyle={styles.content}
      >
        <BalanceWidget account={account} productId={productId} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.backgroundSecondary },
  content: { padding: 16, gap: 16 },
});
