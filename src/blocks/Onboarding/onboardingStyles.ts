import { StyleSheet, type TextStyle } from 'react-native';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { useWindowSize } from '@/platform/device/windowSize';
import { Device } from '@/services/Device';

const onShade: TextStyle = { textAlign: 'center', color: EGeneralColors.white };

/** Hints that lie over a whole screen: white words on its shade, and a card that shows what is meant. */
export const onboardingStyles = StyleSheet.create({
  title: { ...textStyles.title, ...onShade, marginBottom: 8 },
  details: { fontSize: 15, lineHeight: 24, fontWeight: EFontWeight.medium, ...onShade },
  card: { marginBottom: 24, borderRadius: 12, backgroundColor: EGeneralColors.white },
});

const shades = StyleSheet.create({
  clear: {
    backgroundColor: Device.isIOS
      ? EViewColors.backgroundOnboardingIos
      : EViewColors.backgroundOnboardingAndroid,
  },
  // What the clear one looks like over an empty page.
  full: {
    backgroundColor: Device.isIOS ? EViewColors.filledOnboardingIos : EViewColors.filledOnboardingAndroid,
  },
});

/** On lower screens the words lie over those of the page, which would shine through. */
const CLEAR_HEIGHT = 750;

export const useHintShade = () => (useWindowSize().height < CLEAR_HEIGHT ? shades.full : shades.clear);
