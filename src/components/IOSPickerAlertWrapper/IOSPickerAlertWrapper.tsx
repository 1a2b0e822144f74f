/*
 * Draws a sheet of options inside a DialogLayer at the bottom edge. The upper panel holds the
 * header, the scrolling children and option rows, and an optional extra button; the lower one
 * holds the last button alone. Visibility belongs to the caller: presses go straight to the
 * callbacks passed in, and the sheet goes when isVisible turns false. PickerRow draws each option
 * and decides on its check mark and colours.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useBottomInset } from '@/platform/device/safeArea';
import { Device } from '@/services/Device';
import { DialogLayer } from '../DialogHost';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { type IOSPickerButton, PickerRow } from './PickerRow';

export interface IOSPickerAlertWrapperProps {
  isVisible: boolean;
  /** The backdrop and the back button; the sheet never closes itself. */
  onClose: () => void;
  /**
   * Also the label of the dialog; without it the text of the last button serves as one.
   */
  header?: string;
  /** Stand above the option rows. */
  children?: ReactNode;
  buttons?: readonly IOSPickerButton[];
  /**
   * Styles the view inside the scroll view, around the children and the rows together.
   */
  bodyWrapper?: StyleProp<ViewStyle>;
  /** A description that reads exactly so is drawn as a warning. */
  warningPattern?: string;
  /**
   * Changes both panels and is handed on to each row, where it lets the button's own styles take
   * effect.
   */
  newStyle?: boolean;
  /**
   * Drawn when both the text and additionalButtonPress are given; one without the other shows
   * nothing.
   */
  additionalButtonText?: string;
  additionalButtonPress?: () => void;
  lastButtonText: string;
  /**
   * Pressing the last button doesn't call onClose, so a caller that wants it to close the sheet
   * must do so here.
   */
  lastButtonPress?: () => void;
}

const SheetButton = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Text numberOfLines={1} style={styles.buttonText}>
      {text}
    </Text>
  </TouchableOpacity>
);

/** Two panels at the bottom edge in the manner of iOS, on both platforms. */
export function IOSPickerAlertWrapper(props: IOSPickerAlertWrapperProps) {
  const { header, buttons = [], newStyle, additionalButtonText, additionalButtonPress } = props;
  // Shared by both panels. The new style stands second and so replaces the radius and the
  // background of the first.
  const panel = [styles.panel, newStyle && styles.newPanel];
  // Sets the padding below the sheet unless Device.isX holds, which fixes it at 28. Otherwise an
  // inset of 0 gives 8, and one of 24 gives 32.
  const bottomInset = useBottomInset();
  return (
    <DialogLayer
      visible={props.isVisible}
      label={header || props.lastButtonText}
      onRequestClose={props.onClose}
      isBottom
      style={[styles.block, { paddingBottom: Device.isX ? 28 : bottomInset + 8 }]}
    >
      <View style={[panel, styles.shrinking]}>
        {header && (
          <View style={styles.header}>
            <Text style={styles.headerText}>{header}</Text>
          </View>
        )}
        <ScrollView bounces={false} style={styles.scroll}>
          <View style={props.bodyWrapper}>
            {props.children}
            {buttons.map((button, index) => (
              <PickerRow
                // biome-ignore lint/suspicious/noArrayIndexKey: options may share a title
                key={index}
                button={button}
                isLast={index === buttons.length - 1}
                newStyle={newStyle}
                warningPattern={props.warningPattern}
              />
            ))}
          </View>
        </ScrollView>
        {additionalButtonText && additionalButtonPress && (
          <View style={styles.additional}>
            <SheetButton text={additionalButtonText} onPress={additionalButtonPress} />
          </View>
        )}
      </View>
      <View style={panel}>
        <SheetButton text={props.lastButtonText} onPress={props.lastButtonPress} />
      </View>
    </DialogLayer>
  );
}

/**
 * When room is short, the upper panel shrinks and its options scroll, while the last button keeps
 * its height of 57. The options take at most two thirds of the window height without the status
 * bar: 600 of 900. Hidden overflow keeps the rows within the rounded corners.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 10, paddingTop: 24 },
  panel: { borderRadius: 14, overflow: 'hidden', backgroundColor: EViewColors.background },
  newPanel: { borderRadius: 8, backgroundColor: EGeneralColors.white },
  shrinking: { flexShrink: 1 },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 58,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: EViewColors.separatorDark,
  },
  headerText: { fontSize: 13, textAlign: 'center', color: ETextColors.hint },
  scroll: { flexGrow: 0, flexShrink: 1, maxHeight: Device.windowHeightWithOutStatusBar / 1.5 },
  additional: { borderTopWidth: 1, borderColor: EViewColors.separatorDark },
  button: { alignItems: 'center', justifyContent: 'center', height: 57, paddingHorizontal: 16 },
  buttonText: { fontSize: 20, fontWeight: EFontWeight.medium, textAlign: 'center', color: ETextColors.link },
});
