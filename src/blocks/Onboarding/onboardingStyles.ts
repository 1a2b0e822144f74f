import { StyleSheet, type TextStyle } from 'react-native';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { Device } from '@/services/Device';

const onShade: TextStyle = { textAlign: 'center', color: EGeneralColors.white };

/** Hints that lie over a whole screen: white words on its shade, and a card that shows what is meant. */
export const onboardingStyles = StyleSheet.create({
  shade: {
    backgroundColor: Device.isIOS
      ? EViewColors.backgroundOnboardingIos
      : EViewColors.backgroundOnboardingAndroid,
  },
  title: { ...textStyles.title, ...onShade, marginBottom: 8 },
  details: { fontSize: 15, lineHeight: 24, fontWeight: EFontWeight.medium, ...onShade },
  card: { marginBottom: 24, borderRadius: 12, backgroundColor: EGeneralColors.white },
});
