/*
 * Gives Android pages a title row with a cross and a bar with cancel and submit, and draws nothing
 * on iOS. Both parts are plain functions of their props without hooks or state, so they can be
 * called directly as well as used as components. What a press does is up to the page that passes
 * the handlers.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { EFontWeight, EGeneralColors, ETextColors } from '../theme';
import { CloseButton } from './closeButton';
import { SheetButton } from './SheetHeader';

interface AndroidHeaderProps {
  title: string;
  onBack: () => void;
}

/** The head of a page that fills a sheet or a dialog. On iOS the sheet has one of its own. */
export const androidHeader = ({ title, onBack }: AndroidHeaderProps) =>
  Device.isIOS ? null : (
    <View style={styles.header}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <CloseButton onPress={onBack} />
    </View>
  );

interface AndroidButtonsProps {
  onBack: () => void;
  cancelText?: string;
  onSubmit: () => void;
  /**
   * Shown only while submitting is possible; a disabled button falls back to the common word,
   * whatever is passed here.
   */
  submitText?: string;
  isSubmitEnabled: boolean;
  /**
   * Comes after the bar's own style and can override it.
   */
  containerStyles?: StyleProp<ViewStyle>;
}

/** The two buttons under such a page. */
export const androidButtons = (props: AndroidButtonsProps) =>
  Device.isIOS ? null : (
    <View style={[styles.bar, props.containerStyles]}>
      <SheetButton isStretched text={props.cancelText || texts.global.cancel} onPress={props.onBack} />
      <SheetButton
        isStretched
        text={(props.isSubmitEnabled && props.submitText) || texts.global.choice}
        isEnabled={props.isSubmitEnabled}
        onPress={props.onSubmit}
      />
    </View>
  );

/**
 * The bar has the height of 60 and the side distance of 23 of the sheet's own bar, but it stands
 * in the flow, so the content above needs no padding for it.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 64,
    paddingLeft: 23,
    paddingRight: 16,
  },
  title: {
    flexShrink: 1,
    fontSize: 18,
    lineHeight: 24,
    letterSpacing: 0.34,
    fontWeight: EFontWeight.bold,
    color: ETextColors.dark,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    paddingHorizontal: 23,
    backgroundColor: EGeneralColors.white,
  },
});

/**
 * JSX takes a lower-case tag for a built-in element, so use as a component needs these capitalised
 * names.
 */
export { androidButtons as AndroidButtons, androidHeader as AndroidHeader };
