import { StyleSheet } from 'react-native';
import { textStyles } from '@/components/theme';

/** What the pages of the sign-up have in common. */
export const signUpStyles = StyleSheet.create({
  /** The form brings its own room above and below. */
  formPage: { gap: 0 },
  text: textStyles.paragraph,
  checkboxText: { marginLeft: 4, fontSize: 15, lineHeight: 20 },
});
