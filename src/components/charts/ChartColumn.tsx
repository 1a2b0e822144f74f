import { memo, type ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface ChartColumnProps {
  index: number;
  /** The column's title and figures, for screen readers. */
  label: string;
  isSelected: boolean;
  /** Whether the Tab key stops here: the arrow keys lead to the other columns. */
  isTabStop: boolean;
  onPress: (index: number) => void;
  /** Columns that say nothing of their own share the room. */
  style?: StyleProp<ViewStyle>;
  /** What is drawn here; a chart can also draw all columns at once, below them. */
  children?: ReactNode;
}

/** What a press on a chart chooses. */
export const ChartColumn = memo(function ChartColumn(props: ChartColumnProps) {
  const { index, label, isSelected, isTabStop, onPress, style = shared, children } = props;
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      tabIndex={isTabStop ? 0 : -1}
      onPress={() => onPress(index)}
      style={style}
    >
      {children}
    </Pressable>
  );
});

const shared = { flex: 1 };
