/*
 * Draws one choice as a row that looks up its own mark in the shared selection instead of getting
 * it as a prop. A tap leaves as the bare id through onPress and changes nothing here; the mark
 * follows once the owner changes the selection.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Selection, useIsSelected } from '../LongList';
import { drawMarks } from '../search';
import { EDotType, type RadioItemId } from '../VeltoRadio';
import { Row } from '../VeltoRadio/Row';

export type ChoiceId = RadioItemId;

export interface Choice {
  id: ChoiceId;
  text: string;
  description?: string;
  /** Takes the second line's place and is never searched: a price, a condition. */
  note?: ReactNode;
  /** Chosen for good: dimmed and out of reach. */
  isFixed?: boolean;
}

interface ChoiceRowProps {
  item: Choice;
  selection: Selection;
  isMultiple: boolean;
  onPress: (id: ChoiceId) => void;
}

export const ChoiceRow = ({ item, selection, isMultiple, onPress }: ChoiceRowProps) => {
  const { id, text, description, note, isFixed = false } = item;
  // Asked for fixed rows too, since a hook can't be skipped. Their mark shows whatever the
  // selection holds.
  const isSelected = useIsSelected(selection, id);
  // An empty description counts as none. With a second line the row is at least 64 high instead of
  // 52, and its text gets a margin above.
  const hasSecondLine = Boolean(description || note);
  return (
    <Row
      itemId={item}
      text={text}
      lines={2}
      description={note ?? (description && drawMarks(description))}
      isSelected={isFixed || isSelected}
      fakeMultiCheck={isFixed}
      dotType={EDotType.greenCheckRight}
      accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
      onPress={() => onPress(id)}
      isLast
      style={[styles.row, hasSecondLine ? styles.high : undefined]}
      textStyle={[styles.text, hasSecondLine ? styles.textAbove : undefined]}
    />
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 52, paddingLeft: 16 },
  high: { minHeight: 64 },
  text: { marginVertical: 0, fontSize: 15, lineHeight: 20 },
  textAbove: { marginTop: 6 },
});
