/*
 * Lays a narrow column of section titles over the list's right edge and highlights the section
 * that the list has reached. The list reports its scrolling through the ref's `follow`, while a
 * tap hands the section's offset back through `onPress`. Offsets serve both as targets and as the
 * identity of the highlighted title.
 */
import { type Ref, useImperativeHandle, useMemo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NAMELESS } from '@/texts/spoken';
import { EFontWeight, EGeneralColors, ETextColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import type { Entry } from './entries';

export interface SectionIndexHandle {
  /** Tells where the list has been scrolled to. */
  follow: (offset: number) => void;
}

interface SectionIndexProps {
  ref: Ref<SectionIndexHandle>;
  entries: readonly Entry<unknown>[];
  onPress: (offset: number) => void;
}

/** The titles of all sections at the list's right edge: a tap leads there. */
export function SectionIndex({ ref, entries, onPress }: SectionIndexProps) {
  // Rows have no `section`, so only titles remain, still ordered by offset as the search in
  // `follow` needs them.
  const heads = useMemo(() => entries.filter(({ section }) => section?.title), [entries]);
  const [top, setTop] = useState(0);
  useImperativeHandle(ref, () => ({
    // With titles at 0 and 234, a scroll to 200 gives 0 and one to 234 gives 234. A negative
    // offset finds none and falls back to 0.
    follow: (reached) => setTop(heads.findLast(({ offset }) => offset <= reached)?.offset ?? 0),
  }));
  return (
    <View pointerEvents="box-none" style={styles.edge}>
      {heads.map(({ key, offset, section }) => (
        <TouchableOpacity
          key={key}
          accessibilityRole="button"
          accessibilityLabel={section?.title?.trim() || NAMELESS}
          onPress={() => {
            onPress(offset);
            // Highlights the title at once; the next scroll event sets it again by the place
            // really reached.
            setTop(offset);
          }}
          style={styles.item}
        >
          <Text maxFontSizeMultiplier={1} style={[styles.title, offset === top && styles.active]}>
            {section?.title}
          </Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center', width: 28 },
  item: { flexShrink: 1, justifyContent: 'center', height: 18, overflow: 'hidden' },
  title: {
    fontSize: 12,
    lineHeight: 14,
    fontWeight: EFontWeight.medium,
    textAlign: 'center',
    color: ETextColors.hint,
  },
  active: { color: EGeneralColors.primary },
});
