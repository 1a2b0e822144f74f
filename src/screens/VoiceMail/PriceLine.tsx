/*
 * Draws the small print of a card: a plain note, or a caption beside a price badge. The badge gets
 * an absent price as it is, without a default. The two wrap onto separate lines where the width is
 * short.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PriceBadge } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/** What stands in a card under a setting. */
export const Note = ({ children }: { children: string }) => (
  <VeltoText style={styles.text}>{children}</VeltoText>
);

interface PriceLineProps {
  /** None for what is free. */
  price?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's style comes last, so its margins or paddings win over the line's own.
 */
export const PriceLine = ({ price, style }: PriceLineProps) => (
  <View style={[styles.line, style]}>
    <Note>{texts.dashboard.settings.voiceMail.price.trim()}</Note>
    <PriceBadge price={price} />
  </View>
);

const styles = StyleSheet.create({
  text: textStyles.note,
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
