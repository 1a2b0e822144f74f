/*
 * Draws the top row of a sheet and the text button used in it and in the bars below. The row has
 * two layouts: centred on iOS, with the title between two sides of equal growth, and otherwise
 * starting from the left, as on Android or when an iPhone asks for the Android header. The buttons
 * passed as `left` and `right` appear on iOS only, the hint after the title on Android only.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import { useIsEnlarged } from '../hooks';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

interface SheetButtonProps {
  text: string;
  onPress?: () => void;
  /**
   * False both stops presses and turns the text grey.
   */
  isEnabled?: boolean;
  /**
   * Lets the buttons of a bar share its width equally.
   */
  isStretched?: boolean;
}

/** The cancel and the submit button: in the header on iOS, in the bar under the content on Android. */
export function SheetButton({ text, onPress, isEnabled = true, isStretched }: SheetButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={!isEnabled}
      {...touchArea(12)}
      onPress={onPress}
      style={isStretched && styles.stretched}
    >
      <Text numberOfLines={1} style={[styles.buttonText, !isEnabled && styles.disabled]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}

interface SheetHeaderProps {
  title: string;
  titleHint?: ReactNode;
  /**
   * Applied last, so it wins over the header's own title styles.
   */
  titleTextStyle?: StyleProp<TextStyle>;
  useAndroidHeader?: boolean;
  isHeaderDeliverDisable?: boolean;
  /** The cross in the sheet's corner needs its room. */
  hasCross?: boolean;
  left?: ReactNode;
  right?: ReactNode;
}

export function SheetHeader(props: SheetHeaderProps) {
  const {
    title,
    titleHint,
    titleTextStyle,
    useAndroidHeader,
    isHeaderDeliverDisable,
    hasCross,
    left,
    right,
  } = props;
  const isEnlarged = useIsEnlarged();
  // Never true on Android, whatever `useAndroidHeader` says.
  const isCentered = Device.isIOS && !useAndroidHeader;
  // The buttons of a narrow iPhone leave no room for it.
  const isTitleShown = Device.isAndroid || !Device.isSE;
  // Later styles override earlier ones: `enlarged` has to follow `headerWithHint` to replace its
  // fixed height of 84. A centred header draws its left side even when that is empty, or the title
  // would slip out of the middle. The title is kept to one line unless enlarged, when the row may
  // grow with it; a centred one may shrink to 17 * 0.75 = 12.75.
  return (
    <View
      style={[
        styles.header,
        Device.isAndroid && Boolean(titleHint) && styles.headerWithHint,
        isEnlarged && styles.enlarged,
        !isHeaderDeliverDisable && styles.divider,
        hasCross && !isCentered && styles.besideCross,
      ]}
    >
      {Device.isIOS && (left || isCentered) && <View style={isCentered && styles.side}>{left}</View>}
      {isTitleShown && (
        <Text
          accessibilityRole="header"
          numberOfLines={isEnlarged ? undefined : 1}
          adjustsFontSizeToFit={isCentered}
          minimumFontScale={0.75}
          style={[styles.title, !isCentered && styles.androidTitle, titleTextStyle]}
        >
          {title}
        </Text>
      )}
      {Device.isAndroid && titleHint}
      {Device.isIOS && <View style={[isCentered && styles.side, styles.right]}>{right}</View>}
    </View>
  );
}

/**
 * Both fixed heights leave 44 under the top padding: 64 - 20, and 84 - 40 with a hint.
 * `besideCross` keeps 56 free on the right: on Android the cross takes 16 + 24 = 40 of it, and 16
 * remain between it and the title.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    columnGap: 8,
    height: 64,
    paddingTop: 20,
    paddingHorizontal: 23,
    borderColor: EViewColors.border,
    backgroundColor: EViewColors.background,
  },
  enlarged: { height: 'auto', minHeight: 64, paddingBottom: 12 },
  headerWithHint: { height: 84, paddingTop: 40 },
  divider: { borderBottomWidth: 1 },
  besideCross: { paddingRight: 56 },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: EGeneralColors.black },
  androidTitle: { fontWeight: EFontWeight.bold },
  /** Alike on both sides, so that the title between them stands in the middle. */
  side: { flexGrow: 1, alignItems: 'flex-start', minWidth: 72 },
  right: { marginLeft: 'auto', alignItems: 'flex-end' },
  buttonText: {
    fontSize: Device.isSE ? 15 : 17,
    lineHeight: 22,
    textAlign: 'center',
    color: ETextColors.link,
  },
  disabled: { color: EGeneralColors.secondary },
  stretched: { flex: 1 },
});
