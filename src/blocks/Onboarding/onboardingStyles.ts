import { StyleSheet, type TextStyle } from 'react-native';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { Device } from '@/services/Device';

const shade = Device.isIOS ? EViewColors.backgroundOnboardingIos : EViewColors.backgroundOnboardingAndroid;

const onShade: TextStyle = { textAlign: 'center', color: EGeneralColors.white };

/** Hints that lie over a whole screen: white words on its shade, and a card that shows what is meant. */
export const onboardingStyles = StyleSheet.create({
  // On a small screen the words reach over those of the page, which would shine through.
  shade: { backgroundColor: Device.isSE ? shade.slice(0, 7) : shade },
  title: { ...textStyles.title, ...onShade, marginBottom: 8 },
  details: { fontSize: 15, lineHeight: 24, fontWeight: EFontWeight.medium, ...onShade },
  card: { marginBottom: 24, borderRadius: 12, backgroundColor: EGeneralColors.white },
});
