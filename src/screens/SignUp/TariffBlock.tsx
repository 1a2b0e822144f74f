/*
 * Draws one card of the offer with its texts, its price and a button that adds it or takes it out.
 * The card keeps no state: the parent passes isAdded, hears of a press through onPress and must
 * change the flag itself for the card to look different.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

interface TariffBlockProps {
  name: string;
  /**
   * Missing or empty, it leaves no line. The Boolean() at its use matters, because React Native
   * does not accept a bare string, even an empty one, directly inside a View.
   */
  description?: string;
  hint: string;
  /** Roubles a month. */
  price: number;
  isAdded: boolean;
  /**
   * Called for adding and for taking out alike; the parent knows which from its own flag.
   */
  onPress: () => void;
}

const ButtonIcon = () => <VeltoImage name={TImage.ic_checked_round} style={styles.check} />;

/** A part of the offer, which the customer takes or leaves. */
export const TariffBlock = ({ name, description, hint, price, isAdded, onPress }: TariffBlockProps) => (
  <View style={styles.card}>
    <VeltoText style={styles.name}>{`«${name}»`}</VeltoText>
    {Boolean(description) && <VeltoText style={styles.description}>{description}</VeltoText>}
    <VeltoText style={styles.hint}>{hint}</VeltoText>
    <View style={styles.row}>
      <VeltoButton
        stretch={false}
        type={isAdded ? IButtonType.empty : IButtonType.main}
        title={isAdded ? texts.signUpTariffScreen.added : texts.global.add}
        leftView={isAdded && <ButtonIcon />}
        onPress={onPress}
        style={styles.button}
      />
      <VeltoText style={styles.unit}>
        <VeltoText style={styles.price}>{String(price)}</VeltoText>
        {` ${texts.global.perMonth}`}
      </VeltoText>
    </View>
  </View>
);

/**
 * On a narrow card the row wraps and the price drops below the button, still 12 apart.
 */
const styles = StyleSheet.create({
  card: { ...StylesHelper.whiteCard, padding: 16 },
  name: { ...textStyles.row, fontWeight: EFontWeight.bold },
  description: { ...textStyles.row, marginTop: 4 },
  hint: { ...textStyles.caption, marginTop: 2 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 16,
  },
  button: { minWidth: 148 },
  check: { width: 16, height: 16, marginRight: 8 },
  unit: { fontSize: 15, lineHeight: 28, color: ETextColors.dark },
  price: { fontSize: 22, fontWeight: EFontWeight.bold },
});
