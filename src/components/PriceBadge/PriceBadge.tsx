import { StyleSheet, View } from 'react-native';
import texts from '@/texts/catalogue';
import { EFontWeight, ETextColors, EViewColors } from '../theme';
import { VeltoText } from '../VeltoText';

interface PriceBadgeProps {
  /** With its unit: "50 ₽/мес". Without one the service is free. */
  price?: string;
}

/** What a service costs, in a pill. */
export const PriceBadge = ({ price }: PriceBadgeProps) => (
  <View style={[styles.pill, !price && styles.free]}>
    <VeltoText style={styles.text}>{price ?? texts.global.free}</VeltoText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    justifyContent: 'center',
    minHeight: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: EViewColors.priceBadge,
  },
  free: { backgroundColor: EViewColors.freeBadge },
  text: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.semibold, color: ETextColors.dark },
});
