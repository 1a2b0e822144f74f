import { memo } from 'react';
import { Pressable } from 'react-native';

interface ChartColumnProps {
  index: number;
  /** The column's title and figures, for screen readers. */
  label: string;
  isSelected: boolean;
  /** Whether the Tab key stops here: the arrow keys lead to the other columns. */
  isTabStop: boolean;
  onPress: (index: number) => void;
}

export const ChartColumn = memo(function ChartColumn(props: ChartColumnProps) {
  const { index, label, isSelected, isTabStop, onPress } = props;
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      tabIndex={isTabStop ? 0 : -1}
      onPress={() => onPress(index)}
      style={{ flex: 1 }}
    />
  );
});
