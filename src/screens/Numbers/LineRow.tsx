/*
 * Draws one phone line as a list row: an icon, a title and, when there are details, a second text
 * under it. `Content` holds the layout, and `LineRow` either shows it plain for a static item or
 * wraps it so that a press hands the item's line to `onOpen`.
 */
import { StyleSheet, View } from 'react-native';
import { touchableHOC, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import type { TImage } from '@/components/images';
import { drawMarks } from '@/components/search';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { IncomingLine } from '@/server/operations/models';

export interface LineItem {
  /** With the search marks in its texts. */
  line: IncomingLine;
  icon: TImage;
  /** The second line. */
  details?: string | null;
  /** Leads nowhere. */
  isStatic?: boolean;
}

const Content = ({ line, icon, details }: LineItem) => {
  // One result is spread over both texts, so title and details share the same fitting props.
  // `style` comes after the spread and wins over a style among them.
  const fit = useFittingLine();
  return (
    <View style={styles.row}>
      <VeltoImage name={icon} tintColor={EGeneralColors.primary} />
      <View style={styles.texts}>
        <VeltoText numberOfLines={1} {...fit} style={styles.title}>
          {drawMarks(line.number_title)}
        </VeltoText>
        {Boolean(details) && (
          <VeltoText numberOfLines={1} {...fit} style={styles.details}>
            {drawMarks(details)}
          </VeltoText>
        )}
      </View>
    </View>
  );
};

/**
 * Made once for the module: a wrapper created during render would be a new component type each
 * time, and React would remount the row.
 */
const Touchable = touchableHOC(Content);

interface LineRowProps {
  item: LineItem;
  /**
   * Gets the line as the item holds it, marks included, so a receiver that needs plain text has to
   * clear them.
   */
  onOpen: (line: IncomingLine) => void;
}

/** A number of the exchange in a list. */
export const LineRow = ({ item, onOpen }: LineRowProps) =>
  item.isStatic ? (
    <Content {...item} />
  ) : (
    <Touchable {...item} touchableHandler={() => onOpen(item.line)} wrapperStyle={styles.whole} />
  );

const styles = StyleSheet.create({
  whole: { justifyContent: 'center', height: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: '100%', paddingHorizontal: 16 },
  texts: { flex: 1 },
  title: textStyles.row,
  details: textStyles.caption,
});
