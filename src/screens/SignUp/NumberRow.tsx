/*
 * Draws one free number as a radio button. It holds no state: the owner passes the chosen number
 * down, and a press hands the whole item back. NumbersList uses it as the row of a long list,
 * NumberSectionCard inside a card.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { DidNumber } from '@/server/operations/models';
import { formatPhoneNumber } from './numberTypes';
import { RadioButtonX } from './RadioButtonX';

interface NumberRowProps {
  item: DidNumber;
  chosen?: string;
  onPress: (item: DidNumber) => void;
}

/** A free number that can be chosen. */
export const NumberRow = ({ item, chosen, onPress }: NumberRowProps) => {
  // Compares the number's text and not the object, so the mark survives a reload that brings new
  // objects for the same numbers.
  const isChosen = item.didNumber === chosen;
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      aria-checked={isChosen}
      onPress={() => onPress(item)}
      style={styles.row}
    >
      <RadioButtonX selected={isChosen} />
      <VeltoText numberOfLines={1} style={styles.number}>
        {formatPhoneNumber(item.numFormated)}
      </VeltoText>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, paddingHorizontal: 16 },
  number: { ...textStyles.row, flexShrink: 1 },
});
