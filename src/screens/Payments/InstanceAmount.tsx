/*
 * Draws a small button with a ready amount, which passes that amount to its parent when pressed.
 * Without an amount it shows a spinner and can't be pressed.
 */
import { StyleSheet } from 'react-native';
import { Pressable, Spinner } from '@/components';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';
import { toLocale } from './amount';

interface InstanceAmountProps {
  /** None until it is known what the account spends. */
  amount?: string;
  /**
   * Gets the amount as it was passed in, not the localised text with the rouble sign that the user
   * sees.
   */
  onPress: (amount: string) => void;
}

/** An amount to pay that needs no typing. */
export function InstanceAmount({ amount, onPress }: InstanceAmountProps) {
  return (
    <Pressable
      disabled={!amount}
      {...touchArea(6)}
      onPress={() => amount && onPress(amount)}
      style={styles.chip}
    >
      {amount ? (
        <VeltoText style={styles.text}>{`${toLocale(amount)} ₽`}</VeltoText>
      ) : (
        <Spinner color={EGeneralColors.secondary} />
      )}
    </Pressable>
  );
}

/**
 * The radius is half of the minimum height, which gives the chip round ends; the minimum width
 * keeps it in shape while the spinner is shown.
 */
const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 64,
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: EViewColors.segmentBackground,
  },
  text: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium, color: ETextColors.dark },
});
