import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { Spinner } from '@/components/MainLoader';
import { EFontWeight, EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { LocalStore } from '@/services/LocalStore';
import { productAC } from '@/store/actionCreatorIndex';
import { getAccount, getProduct, getProducts } from '@/store/selectorIndex';

/** Names the account and the exchange that the application works on, and chooses one when none is chosen. */
export function ProductTitle() {
  const dispatch = useDispatch();
  const account = useSelector(getAccount);
  const products = useSelector(getProducts);
  const product = useSelector(getProduct);

  useEffect(() => {
    if (!products || product) return;
    LocalStore.retrieveData('SELECTED_PRODUCT_ID').then((id) => {
      const remembered = products.find((candidate) => String(candidate.id) === id) ?? products[0];
      if (remembered) dispatch(productAC.setProduct(remembered));
    });
  }, [products, product, dispatch]);

  if (!account) return <Spinner color={EGeneralColors.secondary} />;
  return (
    <View style={styles.title}>
      <VeltoText
        accessibilityRole="header"
        aria-level={1}
        style={styles.account}
      >{`ЛС ${account.control}`}</VeltoText>
      <VeltoText style={styles.product} numberOfLines={1}>
        {product?.name ?? ''}
      </VeltoText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center', maxWidth: '100%' },
  account: { fontSize: 17, lineHeight: 20, fontWeight: EFontWeight.bold, color: EGeneralColors.black },
  product: { fontSize: 13, lineHeight: 15, color: EGeneralColors.secondary },
});
