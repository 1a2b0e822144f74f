/*
 * Lays out a pressable row for a call: picture, title over description, time, and a menu button or
 * chevron at the end. The texts come from the formatCall helpers, and with a search string they
 * pass through the marking helper first. The isWidget flag switches sizes, colours, the source of
 * the time and what ends the row. The component keeps no state of its own: presses hand the whole
 * item back through the callbacks. It is memoized with React's shallow comparison, so callbacks
 * that are new at every render of the parent make each row render again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CallIcon, Pressable, TouchableOpacity, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import { ChevronIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { markTextInclusion } from '@/components/search';
import { EFontWeight, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import {
  type FormattedCall,
  getCallDescription,
  getCallStart,
  getCallTitle,
  isPictureDescribed,
} from '@/store/history/formatCall';
import texts from '@/texts/catalogue';
import { CallContextType } from '@/texts/enums/callTypes';
import { spokenNames } from '@/texts/spoken';

export interface HistoryItemProps {
  /**
   * Compared by reference: a changed call has to come as a new object, or the row keeps showing
   * the old one.
   */
  item: FormattedCall;
  /** Coloured where it occurs. */
  searchString?: string;
  openCall: (call: FormattedCall) => void;
  /** Opens the row's menu. Calls between employees have none. */
  openRecall?: (call: FormattedCall) => void;
  /** The narrower row of the dashboard, with a chevron in place of the menu. */
  isWidget?: boolean;
  /**
   * Read for the widget row alone; the other row fills the height of its parent.
   */
  itemHeight?: number;
  /**
   * Called without the call or the event, so the caller has to know which row it belongs to.
   */
  longPress?: () => void;
}

/**
 * A widget description that contains this text is cut down to it, and is then shown without search
 * marks.
 */
const missed = texts.nums.missedCalls[1];

/** One call in a list. */
export const HistoryItem = memo(function HistoryItem(props: HistoryItemProps) {
  const { item, searchString, openCall, openRecall, isWidget = false, itemHeight, longPress } = props;
  const lineFit = useFittingLine();
  const description = getCallDescription(item);
  // Without a search a plain text does: a long list has many.
  const mark = (text: string) => (searchString ? markTextInclusion(text, searchString) : text);
  // Needs both a handler and a call that isn't internal. Where it is false, an empty view as wide
  // as the button takes its place, so the times stay in one column down the list.
  const hasMenu = openRecall && item.context_type !== CallContextType.INTERNAL;
  return (
    <View style={[styles.line, isWidget && { height: itemHeight }]}>
      <Pressable
        onPress={() => openCall(item)}
        onLongPress={longPress && (() => longPress())}
        style={[styles.row, isWidget && styles.widgetRow]}
      >
        <View style={[styles.icon, isWidget && styles.widgetIcon]}>
          <CallIcon
            type={item.icon_type}
            isDescribed={isPictureDescribed(item)}
            style={isWidget ? styles.widgetPicture : styles.picture}
          />
        </View>
        <View style={styles.column}>
          <VeltoText numberOfLines={1} {...lineFit} style={[styles.number, isWidget && styles.widgetNumber]}>
            {mark(getCallTitle(item))}
          </VeltoText>
          <VeltoText numberOfLines={1} {...lineFit} style={[styles.description, isWidget && styles.inactive]}>
            {isWidget && description.includes(missed) ? missed : mark(description)}
          </VeltoText>
        </View>
        <VeltoText style={[styles.time, isWidget && styles.inactive]}>
          {isWidget ? getCallStart(item) : item.formattedConextStartTime}
        </VeltoText>
        {isWidget && <ChevronIcon />}
      </Pressable>
      {!isWidget &&
        (hasMenu ? (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={spokenNames.history_menu_icon}
            onPress={() => openRecall(item)}
            style={styles.menu}
          >
            <VeltoImage name={TImage.history_menu_icon} />
          </TouchableOpacity>
        ) : (
          <View style={styles.menu} />
        ))}
    </View>
  );
});

/**
 * Widget styles stand later in the style arrays and so win over the common ones: itemHeight
 * replaces the 100% of the line, for example.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', height: '100%' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  widgetRow: { paddingRight: 12 },
  icon: { width: 34 },
  widgetIcon: { width: 40 },
  picture: { width: 18, height: 18 },
  widgetPicture: { width: 19, height: 19 },
  column: { flex: 1 },
  number: { ...textStyles.paragraph, fontWeight: EFontWeight.medium },
  widgetNumber: { lineHeight: 20, fontWeight: EFontWeight.regular },
  description: textStyles.caption,
  inactive: { color: ETextColors.inactive },
  time: { ...textStyles.caption, marginLeft: 8, fontVariant: ['tabular-nums'] },
  menu: { alignItems: 'center', justifyContent: 'center', width: 44 },
});
