/*
 * Draws one list row as a listitem of a fixed height, either from edge to edge or as a slice of a
 * card, with the dividing line laid over its bottom. `memo` skips a row whose props are all
 * unchanged, and the memoised content keeps the caller's `Row` still when only the frame around it
 * changes. Both compare by identity, so `item` and `rowProps` have to stay the same objects
 * between drawings.
 */
import { type ComponentType, memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardSlice } from '../CardSlice';
import { EGeneralColors, EViewColors, StylesHelper } from '../theme';

interface ListRowProps {
  Row: ComponentType<{ item: unknown }>;
  item: unknown;
  rowProps: object;
  /**
   * Comes scaled from the list's layout, which places the rows below by the same number: a row
   * that grew past it would be cut or overlap.
   */
  height: number;
  /** Null without a line below the row. */
  lineStart: number | null;
  lineEnd: number;
  lineColor?: string;
  isCard: boolean;
  isFirst: boolean;
  /**
   * True at the end of each section, not only at the end of the list.
   */
  isLast: boolean;
}

export const ListRow = memo(function ListRow(props: ListRowProps) {
  const { Row, item, rowProps, height, lineStart, lineEnd, lineColor, isCard, isFirst, isLast } = props;
  // The last row gets its line with the next page, and needn't be drawn again for that.
  const content = useMemo(() => <Row {...rowProps} item={item} />, [Row, rowProps, item]);
  return (
    <View role="listitem" style={[isCard ? styles.card : styles.row, { height }]}>
      {isCard && <CardSlice isFirst={isFirst} isLast={isLast} />}
      {isCard ? (
        <View style={[styles.inCard, isFirst && styles.cardTop, isLast && styles.cardBottom]}>{content}</View>
      ) : (
        content
      )}
      {lineStart !== null && (
        <View
          style={[
            styles.line,
            { left: lineStart, right: lineEnd },
            lineColor !== undefined && { backgroundColor: lineColor },
          ]}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { justifyContent: 'center', overflow: 'hidden', backgroundColor: EGeneralColors.white },
  card: { marginHorizontal: StylesHelper.screenSide },
  /** What a press colours keeps to the card's corners. */
  inCard: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  cardTop: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  cardBottom: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  line: { position: 'absolute', bottom: 0, height: 1, backgroundColor: EViewColors.lightBorder },
});
