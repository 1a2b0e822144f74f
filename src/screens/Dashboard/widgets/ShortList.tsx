import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Loadable, Pressable, VeltoSeparator } from '@/components';
import { useHandler } from '@/components/hooks';
import { ChevronIcon } from '@/components/icons';
import {
  EFontWeight,
  ETextCategory,
  ETextColor,
  ETextColors,
  EViewColors,
  textStyles,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { isMotionReduced } from '@/platform/drawing/motion';
import { touchArea } from '@/platform/presses/touchArea';
import type { RequestState } from '@/server/loaders';
import { changeWidgets, type MainScreenWidget } from '@/services/mainScreenWidgets';
import texts from '@/texts/catalogue';
import { Card } from './Card';

const MOST_ROWS = 5;
const HEADER = 56;
export const ROW_HEIGHT = 56;
const WITHOUT_ROWS = 190;
const FOLD_MS = 350;

export type ShortListTag = keyof typeof texts.dashboard.home.empty;

/** What each of these cards gets of the home screen. */
export interface ShortListCard {
  /** As the user left it. */
  widget: MainScreenWidget;
}

interface ShortListProps<Row> extends ShortListCard {
  rows?: readonly Row[];
  requestState: RequestState;
  onRetry: () => void;
  /** Opens the whole list. */
  onOpenAll: () => void;
  renderRow: (row: Row) => ReactNode;
  getKey: (row: Row) => string;
}

/** The first rows of a list in a card that folds to its header, and stays folded until the user unfolds it. */
export function ShortList<Row>(props: ShortListProps<Row>) {
  const { widget, rows, requestState, onRetry, onOpenAll, renderRow, getKey } = props;
  const { tag, title } = widget;
  const [isCollapsed, setIsCollapsed] = useState(Boolean(widget.isCollapsed));
  const shown = rows?.slice(0, MOST_ROWS) ?? [];
  const openHeight = shown.length ? HEADER + ROW_HEIGHT * shown.length : WITHOUT_ROWS;
  const height = isCollapsed ? HEADER : openHeight;
  const [animated] = useState(() => new Animated.Value(height));

  useEffect(() => {
    Animated.timing(animated, {
      toValue: height,
      duration: isMotionReduced() ? 0 : FOLD_MS,
      useNativeDriver: false,
    }).start();
  }, [animated, height]);

  const toggleView = useHandler(() => {
    const next = !isCollapsed;
    setIsCollapsed(next);
    changeWidgets(({ widgets }) =>
      widgets?.map((entry) => (entry.tag === tag ? { ...entry, isCollapsed: next } : entry)),
    );
  });

  return (
    <Card style={styles.card}>
      <Animated.View style={[styles.clipped, { height: animated }]}>
        <View style={styles.header}>
          <Pressable aria-expanded={!isCollapsed} onPress={toggleView} style={styles.title}>
            <VeltoText category={ETextCategory.headline} color={ETextColor.primary} style={styles.titleText}>
              {title}
            </VeltoText>
            <View style={isCollapsed ? styles.down : styles.up}>
              <ChevronIcon />
            </View>
          </Pressable>
          <Pressable
            accessibilityLabel={`${texts.global.go}: ${title}`}
            {...touchArea(12)}
            onPress={onOpenAll}
          >
            <VeltoText style={styles.link}>{texts.global.go}</VeltoText>
          </Pressable>
        </View>
        {!isCollapsed && (
          <Loadable
            state={requestState}
            data={rows}
            onRetry={onRetry}
            emptyText={texts.dashboard.home.empty[tag as ShortListTag]}
          >
            {shown.map((row, index) => (
              <View key={getKey(row)} style={styles.row}>
                {renderRow(row)}
                {index < shown.length - 1 && <VeltoSeparator style={styles.line} />}
              </View>
            ))}
          </Loadable>
        )}
      </Animated.View>
    </Card>
  );
}

interface ShortRowProps {
  icon: ReactNode;
  title: string;
  description?: string;
  onPress: () => void;
}

/** A row of all these lists but the calls, which look as they do everywhere. */
export const ShortRow = ({ icon, title, description, onPress }: ShortRowProps) => (
  <Pressable onPress={onPress} style={styles.content}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      <VeltoText numberOfLines={1} style={styles.name}>
        {title}
      </VeltoText>
      {description && (
        <VeltoText numberOfLines={1} style={styles.description}>
          {description}
        </VeltoText>
      )}
    </View>
    <ChevronIcon />
  </Pressable>
);

const TEXT_LEFT = 56;

const styles = StyleSheet.create({
  card: { padding: 0 },
  clipped: { borderRadius: 12, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: HEADER,
    paddingHorizontal: 16,
  },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4, minHeight: 44 },
  titleText: { flexShrink: 1 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
  link: { fontSize: 15, lineHeight: 20, color: ETextColors.success },
  row: { height: ROW_HEIGHT },
  line: {
    position: 'absolute',
    left: TEXT_LEFT,
    right: 0,
    bottom: 0,
    marginVertical: 0,
    marginHorizontal: 0,
    backgroundColor: EViewColors.lightBorder,
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  icon: { alignItems: 'center', width: TEXT_LEFT },
  texts: { flex: 1 },
  name: { ...textStyles.row, fontWeight: EFontWeight.regular },
  description: textStyles.caption,
});
