/*
 * Shows a bound card with its last digits and write-off limit, a bin to remove it, and a note
 * whose last words are a link to bind it again. It changes nothing itself: both presses go to the
 * caller, which has to ask, send and navigate.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETabBarColors, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';
import type { PaymentCard } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getLastCardNumbers, uncapitalize } from '@/texts/format';
import { Card } from './Card';
import { getCardType, getPeriodCardDetails } from './paymentTypes';

const { payMaster, payments } = texts;

interface BoundCardProps {
  card: PaymentCard;
  onRemove: () => void;
  /**
   * The way to another limit: the note under the card offers a new binding instead of an edit.
   */
  onBindAnew: () => void;
}

export function BoundCard({ card, onRemove, onBindAnew }: BoundCardProps) {
  // Empty for an unknown network. The card then gets an empty view as its picture, because
  // undefined would make Card fall back to a picture of its own; the texts keep their place, as
  // the picture's column has a fixed width.
  const network = getCardType(card.cardNum);
  // A missing sum counts as 0 and a missing period as an empty text; trim() below removes any
  // blank this leaves at the ends.
  const limit = payments.autoPayment.limitOfCard(card.limSum ?? 0, getPeriodCardDetails(card.period) ?? '');
  return (
    <View>
      <Card
        type={network}
        picture={network ? undefined : <View />}
        title={payMaster.cardNumber(getLastCardNumbers(card.cardNum) ?? '')}
        description={`${payments.writeOffLimits} ${limit.trim()}`}
      >
        <Pressable accessibilityLabel={payments.deleteCard} {...touchArea(10)} onPress={onRemove}>
          <VeltoImage name={TImage.ic_trash} tintColor={ETabBarColors.iconInactive} />
        </Pressable>
      </Card>
      <VeltoText style={styles.note}>
        {`${payments.changeLimitDescription} `}
        <VeltoText accessibilityRole="link" onPress={onBindAnew} style={styles.link}>
          {uncapitalize(payments.snapCard)}
        </VeltoText>
      </VeltoText>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { ...textStyles.note, marginTop: 8, marginBottom: 8, marginHorizontal: 16 },
  link: { color: ETextColors.link },
});
