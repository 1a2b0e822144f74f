/*
 * Draws a framed recommendation of extra cloud space with a checkbox, the size, a description and
 * the monthly price. It keeps no state: the tick shown is the one in `checked`, so the owner has
 * to store what `onPress` reports.
 */
import { StyleSheet, View } from 'react-native';
import type { ExtraSpace } from '@/blocks/UpSale';
import { SquareCheckbox } from '@/components';
import { ETextCategory, ETextColor, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { withUnit } from '@/texts/format';

interface RecommendAddingProps {
  offer: ExtraSpace;
  checked: boolean;
  onPress: (checked: boolean) => void;
}

/**
 * The description may hold a line break for the eye. The checkbox label replaces it with a space
 * and puts the size in front.
 */
const { recommendedAdding, description } = texts.callRecord.extraSpace;

/** Recommends more room in the cloud, ready to be declined. */
export const RecommendAdding = ({ offer, checked, onPress }: RecommendAddingProps) => (
  <View style={styles.frame}>
    <VeltoText category={ETextCategory.caption} color={ETextColor.secondary} style={styles.heading}>
      {recommendedAdding}
    </VeltoText>
    <SquareCheckbox
      checked={checked}
      onPress={onPress}
      accessibilityLabel={`${offer.space}, ${description.replace('\n', ' ')}`}
    />
    <VeltoText category={ETextCategory.titleLarge} color={ETextColor.primary}>
      {offer.space}
    </VeltoText>
    <VeltoText category={ETextCategory.caption} color={ETextColor.secondary} style={styles.description}>
      {description}
    </VeltoText>
    <VeltoText color={ETextColor.accent}>{withUnit(offer.price, texts.global.perMonth)}</VeltoText>
  </View>
);

/**
 * The heading is lifted by 10 onto the top border and painted in the background colour, so the
 * border seems to break behind it. The description asks for a width of 140 and moves to the next
 * row where that doesn't fit.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    paddingVertical: 20,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: EViewColors.border,
  },
  heading: {
    position: 'absolute',
    top: -10,
    left: 0,
    paddingRight: 8,
    backgroundColor: EViewColors.background,
  },
  description: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
});
