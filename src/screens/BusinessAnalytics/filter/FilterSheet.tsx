/*
 * Frames a choice in a modal that slides up from the bottom, with cancel, a title and submit above
 * whatever the caller passes as children. It holds no state and doesn't close itself: a press only
 * calls back, and the caller then changes isVisible and decides what becomes of the choice.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity, VeltoModal } from '@/components';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useBottomInset } from '@/platform/device/safeArea';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface FilterSheetProps {
  isVisible: boolean;
  title: string;
  submitText: string;
  /**
   * Counts as true when left out. False both disables the submit button and greys its text, while
   * cancel stays usable.
   */
  isSubmitEnabled?: boolean;
  onSubmit: () => void;
  /**
   * Also takes the place of onClose where that is missing: a press beside the sheet then does the
   * same as the button.
   */
  onCancel: () => void;
  /** A press beside the sheet or the back button, where that is no cancel. */
  onClose?: () => void;
  children: ReactNode;
}

/** A sheet whose choice holds once it is confirmed. */
export function FilterSheet(props: FilterSheetProps) {
  const { isVisible, title, submitText, isSubmitEnabled = true, onSubmit, onCancel, onClose } = props;
  // Applied inside the sheet, so that its white background reaches the bottom edge while the
  // children end above the inset.
  const paddingBottom = useBottomInset();
  return (
    <VeltoModal
      visible={isVisible}
      label={title}
      isBottom
      animationIn="slideInUp"
      animationOut="slideOutDown"
      onRequestClose={onClose ?? onCancel}
    >
      <View style={[styles.sheet, { paddingBottom }]}>
        <View style={styles.header}>
          <TouchableOpacity
            accessibilityRole="button"
            {...touchArea(12)}
            onPress={onCancel}
            style={styles.side}
          >
            <VeltoText style={styles.button}>{texts.global.cancel}</VeltoText>
          </TouchableOpacity>
          <VeltoText accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </VeltoText>
          <TouchableOpacity
            accessibilityRole="button"
            disabled={!isSubmitEnabled}
            {...touchArea(12)}
            onPress={onSubmit}
            style={styles.side}
          >
            <VeltoText style={[styles.button, styles.right, !isSubmitEnabled && styles.disabled]}>
              {submitText}
            </VeltoText>
          </TouchableOpacity>
        </View>
        {props.children}
      </View>
    </VeltoModal>
  );
}

/**
 * The sheet may shrink when its children want more height than there is, and overflow clips them
 * to the round corners. Both header buttons share one minimum width, which keeps the title centred
 * as long as neither text outgrows it.
 */
const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: EViewColors.lightBorder,
  },
  side: { minWidth: Device.isSE ? 56 : 64 },
  title: {
    flex: 1,
    fontSize: Device.isSE ? 15 : 17,
    lineHeight: 22,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: ETextColors.dark,
  },
  button: textStyles.link,
  right: { textAlign: 'right' },
  disabled: { color: EGeneralColors.secondary },
});
