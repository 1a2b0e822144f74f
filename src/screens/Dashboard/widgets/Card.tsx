import { StyleSheet, View, type ViewProps } from 'react-native';
import { StylesHelper } from '@/components/theme';

export const Card = ({ style, ...props }: ViewProps) => <View {...props} style={[cardStyles.card, style]} />;

/** The looks of the home screen's cards, for those that are one button, too. */
export const cardStyles = StyleSheet.create({
  card: { ...StylesHelper.whiteCard, padding: 16 },
});
