/*
 * Lays out the lines of a month: a header that can be pressed and the rows beneath it. Both show
 * money through RowSum, which splits a formatted sum so that its whole part can be heavier than
 * the rest. None of them holds state; what is open and what a press does come from the parent.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { getBalanceFormatted, getCurrencyFormatted } from '@/texts/format';

type Sum = number | string;

/** The roubles stand out from the rest. */
export const RowSum = memo(function RowSum({ sum }: { sum: Sum }) {
  // The formatter gets text whichever form the sum came in. The comma is put back by the markup
  // below, between the two parts.
  const { beforeComma, afterComma, sign } = getCurrencyFormatted(String(sum));
  return (
    <VeltoText category={ETextCategory.bodyLarge} color={ETextColor.primary} weight={EFontWeight.slim}>
      <VeltoText weight={EFontWeight.medium}>{beforeComma}</VeltoText>
      {`,${afterComma} ${sign}`}
    </VeltoText>
  );
});

interface RowProps {
  title: string;
  /** Nothing is shown for zero. */
  sum?: Sum;
  /** Says that there is nothing else. */
  isEmpty?: boolean;
}

/**
 * Number() decides whether a sum is drawn: a missing one gives NaN and '0' gives 0, both false,
 * while '12.5' gives 12.5 and is shown. The props are plain values, so memo can skip rows that
 * haven't changed.
 */
export const Row = memo(function Row({ title, sum, isEmpty = false }: RowProps) {
  return (
    <View style={styles.row}>
      <VeltoText
        category={ETextCategory.body}
        color={ETextColor.primary}
        style={[styles.title, isEmpty && styles.centred]}
      >
        {title}
      </VeltoText>
      {Boolean(Number(sum)) && <RowSum sum={sum ?? 0} />}
    </View>
  );
});

/**
 * The parent must answer toggleOpened with a new isOpened, or the arrow and aria-expanded stay as
 * they are. Unlike in a row, a zero total is shown here.
 */
interface HeaderProps {
  dateFormatted: string;
  total: Sum;
  isOpened: boolean;
  toggleOpened: () => void;
}

/** The month with its sum. A press opens or closes what it is made of. */
export const Header = ({ dateFormatted, total, isOpened, toggleOpened }: HeaderProps) => (
  <Pressable
    aria-expanded={isOpened}
    accessibilityLabel={`${dateFormatted}, ${getBalanceFormatted(total)}`}
    onPress={toggleOpened}
    style={styles.header}
  >
    <VeltoText category={ETextCategory.bodyLarge} color={ETextColor.primary} style={styles.month}>
      {dateFormatted}
    </VeltoText>
    <RowSum sum={total} />
    <VeltoImage name={TImage.ic_hide} style={[styles.arrow, isOpened && styles.up]} />
  </Pressable>
);

/**
 * The texts take flex: 1, which pushes the sums to the right edge. With minHeight instead of
 * height a row can grow when its title wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingRight: 16 },
  title: { flex: 1, lineHeight: 20 },
  centred: { textAlign: 'center' },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 16 },
  month: { flex: 1, marginRight: 12, fontWeight: EFontWeight.bold },
  // The arrow itself, not the room around it, ends with the rows below.
  arrow: { width: 20, height: 20, marginLeft: 8, marginRight: -4 },
  up: { transform: [{ rotate: '180deg' }] },
});
