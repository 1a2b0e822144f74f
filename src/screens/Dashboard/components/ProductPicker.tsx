import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EAlert, Pressable, VeltoBottomSheet, type VeltoBottomSheetHandle, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useWindowSize } from '@/platform/device/windowSize';
import type { Product } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { productAC } from '@/store/actionCreatorIndex';
import { getProductId, getProducts } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IProductStatus } from '@/texts/enumIndex';

/** What stays of the screen above the sheet. */
const ROOM_ABOVE = 350;

/** The account's exchanges to choose from. */
export function ProductPicker({ sheet }: { sheet: RefObject<VeltoBottomSheetHandle | null> }) {
  const dispatch = useDispatch();
  const products = useSelector(getProducts);
  const productId = useSelector(getProductId);
  const { height } = useWindowSize();

  const close = () => sheet.current?.setVisible(false);
  const choose = (product: Product) => {
    close();
    dispatch(productAC.setProduct(product));
  };

  return (
    <VeltoBottomSheet
      ref={sheet}
      bottomSheetId={EAlert.productPicker}
      onClose={close}
      onSubmit={null}
      isCloseButtonEnabled={false}
      isPullButtonEnabled
    >
      <ScrollView
        style={{ maxHeight: Math.max(height - ROOM_ABOVE, 200), marginTop: 24 }}
        contentContainerStyle={styles.list}
      >
        <View role="radiogroup" aria-label={texts.dashboard.home.products}>
          {products?.map((product, index) => (
            <ProductRow
              key={product.id}
              product={product}
              isSelected={product.id === productId}
              isLast={index === products.length - 1}
              onPress={() => choose(product)}
            />
          ))}
        </View>
      </ScrollView>
    </VeltoBottomSheet>
  );
}

interface ProductRowProps {
  product: Product;
  isSelected: boolean;
  isLast: boolean;
  onPress: () => void;
}

function ProductRow({ product, isSelected, isLast, onPress }: ProductRowProps) {
  const isFrozen = product.status === IProductStatus.frozen;
  const icon = isFrozen ? TImage.product_lock : isSelected ? TImage.ic_checked : undefined;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.row, Device.isAndroid && styles.reversed, !isLast && styles.separated]}
    >
      <View style={styles.icon}>{icon && <VeltoImage name={icon} style={styles.picture} />}</View>
      <VeltoText style={styles.name}>{product.name}</VeltoText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 22 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: Device.isAndroid ? 16 : 0 },
  reversed: { flexDirection: 'row-reverse' },
  separated: { borderBottomWidth: 1, borderColor: EViewColors.border },
  icon: { alignItems: 'center', width: 56 },
  picture: { width: 18, height: 18 },
  name: { ...textStyles.row, flex: 1, paddingVertical: 16 },
});
