/*
 * Draws one row for a way to pay: a picture, a title with an optional description, whatever the
 * caller adds, and a tick if it is selected. CardPicture chooses between a network's drawn logo
 * and a scaled image, and can also be used alone. While loading, a spinner and two grey bars stand
 * in for the contents, and the caller's children are not drawn.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner, TextLoader, VeltoImage } from '@/components';
import { MasterCardIcon, MirPayIcon, UnionPayIcon, VisaIcon } from '@/components/icons';
import { imageSizes, TImage } from '@/components/images';
import { EGeneralColors, ETextCategory, ETextColor, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ECardType } from '@/texts/enums/payments';
import { PaymentTypeAdapter } from './paymentTypes';

/**
 * Partial on purpose: a type that is not listed here is drawn from an image instead.
 */
const LOGOS: Partial<Record<ECardType, ComponentType<{ width: number; height: number }>>> = {
  visa: VisaIcon,
  masterCard: MasterCardIcon,
  mir: MirPayIcon,
  unionPay: UnionPayIcon,
};
const HEIGHT = 28;
const SMALL_HEIGHT = 24;

/** The mark of a card's network, or the picture of another way to pay. */
export function CardPicture({ type, isSmall = false }: { type?: ECardType; isSmall?: boolean }) {
  // No type means no logo either, and leads on to the image. A logo is drawn at 38 by 28 whatever
  // isSmall says.
  const Logo = type && LOGOS[type];
  if (Logo) return <Logo width={38} height={HEIGHT} />;
  // Also called without a type, so the adapter must have an answer for that too, and each name it
  // gives needs an entry in imageSizes, or the width below can't be worked out.
  const name = PaymentTypeAdapter.iconFromCardType(type);
  const height = isSmall ? SMALL_HEIGHT : HEIGHT;
  const size = imageSizes[name];
  // The height is fixed and the width follows in proportion: an image of 50 by 40 becomes 35 by
  // 28, or 30 by 24 when small.
  return <VeltoImage name={name} style={{ width: (size.width * height) / size.height, height }} />;
}

interface CardProps {
  title: string;
  type?: ECardType;
  description?: string;
  isSelected?: boolean;
  /**
   * Goes before everything else: even a given picture, the title and the tick are left out, though
   * the frame of a selected card stays.
   */
  isLoading?: boolean;
  isSmall?: boolean;
  /** In place of the type's own picture. */
  picture?: ReactNode;
  /** Stands after the texts. */
  children?: ReactNode;
}

/** One way to pay. */
export const Card = ({
  title,
  type,
  description,
  isSelected,
  isLoading,
  isSmall,
  picture,
  children,
}: CardProps) => (
  <View style={[styles.card, isSelected && styles.selected]}>
    <View style={styles.picture}>
      {isLoading ? (
        <Spinner color={EGeneralColors.secondary} />
      ) : (
        (picture ?? <CardPicture type={type} isSmall={isSmall} />)
      )}
    </View>
    {isLoading ? (
      <View style={styles.loader}>
        <TextLoader height={20} width={140} />
        <TextLoader height={15} width={90} />
      </View>
    ) : (
      <>
        <View style={styles.texts}>
          <VeltoText category={ETextCategory.overline} color={ETextColor.primary}>
            {title}
          </VeltoText>
          {description && (
            <VeltoText category={ETextCategory.caption} color={ETextColor.secondary}>
              {description}
            </VeltoText>
          )}
        </View>
        {children}
        {isSelected && <VeltoImage name={TImage.ic_checked_round} />}
      </>
    )}
  </View>
);

/**
 * A frame of 2 with paddings of 6 and 14 adds up to the plain card's 8 and 16; change one and the
 * others must follow. `selected` is listed after `card` so that its paddings win. The picture's
 * column is as wide as a logo, 38, which lines up the texts of cards standing under each other.
 */
const styles = StyleSheet.create({
  card: {
    ...StylesHelper.whiteCard,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  // The frame takes the place of the padding, so that a choice moves nothing.
  selected: {
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: EGeneralColors.primary,
  },
  picture: { alignItems: 'center', width: 38 },
  texts: { flex: 1 },
  loader: { gap: 6 },
});
