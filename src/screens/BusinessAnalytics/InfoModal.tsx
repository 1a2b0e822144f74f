/*
 * Shows a sheet at the bottom of the screen with the price of the service and a button to switch
 * it off. It holds no state: the owner decides through visible whether it is open, and both
 * closing and switching off are passed up as callbacks. The price comes from the product
 * information that is already known to the app.
 */
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity, VeltoImage, VeltoModal } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, ETextCategory, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useBottomInset } from '@/platform/device/safeArea';
import { findOption } from '@/store/product/options';
import { useKnownProductInfo } from '@/store/product/useKnownProductInfo';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { spokenNames } from '@/texts/spoken';

const { title, text1, price, button } = texts.dashboard.businessAnalytics.businessAnalyticsMain.settings;

interface InfoModalProps {
  /**
   * Closing only calls onClose; the sheet stays until the owner turns this to false.
   */
  visible: boolean;
  onClose: () => void;
  /**
   * Called straight from the press, with no further question and no call of onClose. In
   * BusinessAnalytics it closes the whole screen, and the sheet goes with it.
   */
  disableTheService: () => void;
}

/** What the service costs, and the way out of it. */
export function InfoModal({ visible, onClose, disableTheService }: InfoModalProps) {
  // Added to the usual 16 below the content, so that the last button stays clear of the system's
  // bar: an inset of 34 gives 50. It comes after styles.sheet in the array and so overrides the
  // padding there.
  const inset = useBottomInset();
  // Looked up in the product's options by the service's code. When the option names no fee, the
  // text is made with a price of 0.
  const service = findOption(useKnownProductInfo(), IServices.BA_LITE);
  return (
    <VeltoModal
      visible={visible}
      label={title}
      isBottom
      animationIn="slideInUp"
      animationOut="slideOutDown"
      onRequestClose={onClose}
    >
      <View style={[styles.sheet, { paddingBottom: inset + 16 }]}>
        <View style={styles.top}>
          <VeltoText
            accessibilityRole="header"
            category={ETextCategory.title}
            weight={EFontWeight.bold}
            style={styles.title}
          >
            {title}
          </VeltoText>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={spokenNames.ic_close}
            onPress={onClose}
            style={styles.close}
          >
            <VeltoImage name={TImage.ic_close} style={styles.cross} />
          </TouchableOpacity>
        </View>
        <VeltoText style={styles.text}>{text1.trim()}</VeltoText>
        <VeltoText style={styles.text}>{price(service.service_fee ?? 0)}</VeltoText>
        <TouchableOpacity accessibilityRole="button" onPress={disableTheService} style={styles.button}>
          <VeltoText style={styles.buttonText}>{button}</VeltoText>
        </TouchableOpacity>
      </View>
    </VeltoModal>
  );
}

/**
 * The cross is 24 wide inside a press area of 44, which leaves 10 on each side. The right margin
 * of -10 takes that back, so the cross itself ends at the sheet's padding of 16 while the larger
 * area can still be pressed.
 */
const styles = StyleSheet.create({
  sheet: {
    gap: 12,
    padding: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: EGeneralColors.white,
  },
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1, color: ETextColors.dark },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginTop: -8,
    marginRight: -10,
  },
  cross: { width: 24, height: 24 },
  text: textStyles.paragraph,
  button: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  buttonText: { fontSize: 15, lineHeight: 20, fontWeight: EFontWeight.bold, color: EGeneralColors.warning },
});
