/*
 * Holds the card that describes a speech service and the block that shows one price. Both take
 * sentences already cut into pieces, so that one piece can be set apart: the card makes the first
 * of each pair bold, and the price enlarges the piece equal to its amount.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';

/**
 * The heading and the link come from the speech analytics texts whichever lines a caller passes,
 * so changing them changes each page with this card.
 */
const { title, more, moreURL } = texts.requestSubscribe.upSale.speech_analytics;

const openDetails = () => safeOpenURL('speech services', moreURL);

interface SpeechOfferProps {
  /** Each begins with what stands out. */
  lines: readonly (readonly [string, string])[];
}

/** What a speech service does for the company. */
export const SpeechOffer = ({ lines }: SpeechOfferProps) => (
  <View style={offerStyles.card}>
    <View style={styles.picture}>
      <VeltoImage name={TImage.ic_settings_upsale} />
      <VeltoImage name={TImage.ic_add} tintColor={EGeneralColors.primary} style={styles.plus} />
    </View>
    <VeltoText accessibilityRole="header" style={offerStyles.title}>
      {title}
    </VeltoText>
    {lines.map(([first, rest]) => (
      <VeltoText key={rest} style={offerStyles.text}>
        {first && <VeltoText style={offerStyles.bold}>{first}</VeltoText>}
        {rest}
      </VeltoText>
    ))}
    <VeltoText style={styles.link} onPress={openDetails}>
      {more}
    </VeltoText>
  </View>
);

interface PriceProps {
  caption: string;
  /** The amount among the words around it. */
  amount: string;
  /**
   * In reading order. A part stands out only if it equals the amount exactly: with the amount
   * "1,5", a part "1,5" is enlarged, but "1.5" or "1,5 " is not.
   */
  parts: readonly string[];
  isBold?: boolean;
}

/**
 * Other parts stay plain strings within the same text, so the whole wraps as one sentence. The
 * amount is its own React key and should occur once among the parts. isBold affects the amount
 * alone.
 */
export const Price = ({ caption, amount, parts, isBold }: PriceProps): ReactNode => (
  <View style={styles.price}>
    <VeltoText style={offerStyles.secondary}>{caption}</VeltoText>
    <VeltoText style={offerStyles.text}>
      {parts.map((part) =>
        part === amount ? (
          <VeltoText key={part} style={[offerStyles.amount, isBold && offerStyles.bold]}>
            {part}
          </VeltoText>
        ) : (
          part
        ),
      )}
    </VeltoText>
  </View>
);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  plus: { position: 'absolute', right: -4, bottom: -4 },
  link: { fontSize: 15, lineHeight: 22, textDecorationLine: 'underline', color: ETextColors.link },
  price: { gap: 4 },
});
