import { StyleSheet, View, type ViewProps } from 'react-native';
import { EGeneralColors, StylesHelper } from '@/components/theme';

export const Card = ({ style, ...props }: ViewProps) => <View {...props} style={[cardStyles.card, style]} />;

/** The looks of the home screen's cards, for those that are one button, too. */
export const cardStyles = StyleSheet.create({
  card: {
    ...StylesHelper.elevationLevel1,
    padding: 16,
    borderRadius: 12,
    backgroundColor: EGeneralColors.white,
  },
});
