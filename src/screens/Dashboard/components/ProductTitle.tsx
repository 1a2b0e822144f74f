import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Spinner } from '@/components';
import { EFontWeight, EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { getAccount, getProduct } from '@/store/selectorIndex';

/** Names the account and the exchange that the application works on. */
export function ProductTitle({ isLoading }: { isLoading: boolean }) {
  const account = useSelector(getAccount);
  const product = useSelector(getProduct);

  if (!account) return isLoading ? <Spinner color={EGeneralColors.secondary} /> : null;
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
