/*
 * Lets the user set a number of minutes with a slider and tells the price that goes with it. The
 * number belongs to the parent: a move goes out through onChange and returns as minutes, from
 * which the price is worked out anew on each render. Before the first move a general note and a
 * price line are shown, afterwards a note about the chosen length.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingsGroup, Slider, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { getDurationPrice, isFree } from './durationPrice';
import { Note, PriceLine } from './PriceLine';

const { voiceMail } = texts.dashboard.settings;
/**
 * In minutes, the upper end of the slider; the lower end is 1, so no length of zero can be set.
 */
const LONGEST = 30;

interface DurationCardProps {
  minutes: number;
  /**
   * Handed to getDurationPrice as it is, missing or null included.
   */
  pricing?: string | null;
  onChange: (minutes: number) => void;
}

/** The longest message that a caller may leave, and what that costs. */
export function DurationCard({ minutes, pricing, onChange }: DurationCardProps) {
  // Stays true until the card is mounted again, so sliding back to the first value doesn't bring
  // the general note back.
  const [isTouched, setIsTouched] = useState(false);
  const price = getDurationPrice(pricing, minutes);
  // Serves the slider both while it moves and when it settles, so the parent may hear the same
  // number twice.
  const change = (next: number) => {
    setIsTouched(true);
    onChange(next);
  };
  return (
    <SettingsGroup title={voiceMail.mailDuration}>
      <View style={styles.card}>
        <View style={styles.row}>
          <VeltoImage name={TImage.ic_clock} tintColor={ETabBarColors.iconInactive} />
          <Slider
            label={voiceMail.mailDuration}
            value={minutes}
            minimum={1}
            maximum={LONGEST}
            valueText={`${minutes} ${texts.global.minutes}`}
            onSlide={change}
            onChange={change}
            style={styles.slider}
          />
          <VeltoText style={styles.minutes}>
            <VeltoText style={styles.number}>{minutes}</VeltoText> {texts.global.minutes}
          </VeltoText>
        </View>
        {isTouched ? (
          <Note>{voiceMail.infoText(minutes, price)}</Note>
        ) : (
          <>
            <Note>{voiceMail.info}</Note>
            <PriceLine price={isFree(price) ? undefined : voiceMail.messagePrice(price)} />
          </>
        )}
      </View>
    </SettingsGroup>
  );
}

/**
 * The minutes have a fixed width, so the slider keeps its length when the number grows from 9 to
 * 10.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16 },
  // The slider takes touches beyond its line, and the note stands close under that.
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: -8 },
  slider: { flex: 1, marginHorizontal: 10 },
  minutes: { ...textStyles.row, width: 56, textAlign: 'right' },
  number: { fontWeight: EFontWeight.bold },
});
