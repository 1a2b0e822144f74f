/*
 * Draws one tariff as a radio button: a frame with the name set into its upper edge, and the call
 * cost and minimum payment inside. The selection belongs to the parent, which passes isSelected
 * and reacts to onPress.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { Tariff } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { Fact } from './Fact';

const { callCost, from, perMinute, minPayment, perMonth } = texts.dashboard.settings.tariff;

interface TariffBoxProps {
  tariff: Tariff;
  isSelected: boolean;
  onPress: () => void;
}

/** A price list among others, its name on the frame. */
export const TariffBox = ({ tariff, isSelected, onPress }: TariffBoxProps) => {
  // One color serves the frame, the ring and the disc. The disc is drawn in both states, so on
  // screen only the color shows the selection; aria-checked tells it to a screen reader.
  const color = isSelected ? EGeneralColors.primary : EViewColors.border;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.box, { borderColor: color }]}
    >
      <View style={styles.title}>
        <View style={[styles.ring, { borderColor: color }]}>
          <View style={[styles.disc, { backgroundColor: color }]} />
        </View>
        <VeltoText style={styles.name}>{tariff.tariff_name}</VeltoText>
      </View>
      <Fact label={callCost} value={`${from} ${tariff.calls_cost}`} unit={perMinute} />
      <Fact label={minPayment} value={tariff.subscribe_fee} unit={perMonth} />
    </Pressable>
  );
};

/**
 * The title moves up by 12, about half of a name line of 22, so the border runs behind it. Its
 * left margin of -8 cancels its own padding of 8, which keeps the ring at 16, in line with the
 * facts.
 */
const styles = StyleSheet.create({
  box: { paddingHorizontal: 16, paddingBottom: 16, borderWidth: 1, borderRadius: 12 },
  // Covers the frame where it stands.
  title: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    alignSelf: 'flex-start',
    gap: 8,
    maxWidth: '100%',
    marginTop: -12,
    marginLeft: -8,
    marginBottom: 4,
    paddingHorizontal: 8,
    backgroundColor: EViewColors.background,
  },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
  },
  disc: { width: 10, height: 10, borderRadius: 5 },
  name: {
    flexShrink: 1,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: EFontWeight.bold,
    color: ETextColors.dark,
  },
});
