import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Pressable, Spinner } from '@/components';
import { EnvelopeIcon } from '@/components/icons';
import { EFontWeight, EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { getAccount, getProduct } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

interface ProductTitleProps {
  isLoading: boolean;
  onOpenPicker: () => void;
}

/** Names the account and the exchange that the application works on; a press offers the others. */
export function ProductTitle({ isLoading, onOpenPicker }: ProductTitleProps) {
  const account = useSelector(getAccount);
  const product = useSelector(getProduct);

  if (!account) return isLoading ? <Spinner color={EGeneralColors.secondary} /> : null;
  // A long name is cut, but never the number by which namesakes are told apart.
  const [name, number] = (product?.name ?? '').split(/ (?=№\d+$)/);
  const isOnly = account.products.length === 1;
  return (
    <Pressable
      disabled={isOnly}
      accessibilityRole={isOnly ? 'none' : 'button'}
      onPress={onOpenPicker}
      style={styles.title}
    >
      <VeltoText accessibilityRole="header" aria-level={1} style={styles.account}>
        {`${texts.global.account} ${account.control}`}
      </VeltoText>
      <View style={styles.row}>
        <VeltoText style={styles.product} numberOfLines={1}>
          {name}
        </VeltoText>
        {number && <VeltoText style={[styles.product, styles.number]}>{number}</VeltoText>}
        {account.products.length > 1 && <EnvelopeIcon />}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%', minHeight: 44 },
  account: { fontSize: 17, lineHeight: 20, fontWeight: EFontWeight.bold, color: EGeneralColors.black },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  product: { flexShrink: 1, fontSize: 13, lineHeight: 15, color: EGeneralColors.secondary },
  number: { flexShrink: 0 },
});
