import { StyleSheet } from 'react-native';
import { EFontWeight, ETextColors, StylesHelper, textStyles } from '@/components/theme';

/** What the pages of offers have in common. */
export const offerStyles = StyleSheet.create({
  text: textStyles.paragraph,
  secondary: { fontSize: 15, lineHeight: 22, color: ETextColors.hint },
  centered: { textAlign: 'center' },
  /** Below the button; in larger letters its first line would break on most phones. */
  terms: { ...textStyles.caption, textAlign: 'center', color: ETextColors.hint },
  bold: { fontWeight: EFontWeight.bold },
  title: { ...textStyles.title, textAlign: 'center' },
  amount: { fontSize: 22, lineHeight: 28, color: ETextColors.dark },
  card: {
    ...StylesHelper.whiteCard,
    gap: 12,
    padding: 16,
  },
  fields: { gap: 8 },
  /** Right below fields. */
  submit: { marginTop: 8 },
});
