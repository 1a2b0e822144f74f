import { StyleSheet } from 'react-native';
import { drawMarks } from '../search';
import { EDotType, type RadioItemId } from '../VeltoRadio';
import { Row } from '../VeltoRadio/Row';

export type ChoiceId = RadioItemId;

export interface Choice {
  id: ChoiceId;
  text: string;
  description?: string;
  /** Chosen for good: dimmed and out of reach. */
  isFixed?: boolean;
}

interface ChoiceRowProps {
  item: Choice;
  selectedIds: ReadonlySet<ChoiceId>;
  isMultiple: boolean;
  onPress: (id: ChoiceId) => void;
}

export const ChoiceRow = ({ item, selectedIds, isMultiple, onPress }: ChoiceRowProps) => {
  const { id, text, description, isFixed = false } = item;
  return (
    <Row
      // The row is drawn again for another text or another one that it stands for, not for another second line.
      itemId={`${id}\n${description ?? ''}`}
      text={text}
      description={description && drawMarks(description)}
      isSelected={isFixed || selectedIds.has(id)}
      fakeMultiCheck={isFixed}
      dotType={EDotType.greenCheckRight}
      accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
      onPress={() => onPress(id)}
      isLast
      style={[styles.row, description ? styles.high : undefined]}
      textStyle={[styles.text, description ? styles.textAbove : undefined]}
    />
  );
};

const styles = StyleSheet.create({
  row: { minHeight: 52, paddingLeft: 16 },
  high: { minHeight: 64 },
  text: { marginVertical: 0, fontSize: 15, lineHeight: 20 },
  textAbove: { marginTop: 6 },
});
