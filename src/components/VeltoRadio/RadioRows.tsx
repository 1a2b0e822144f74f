import { memo, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useVisibleRows } from '@/platform/visibleRows';
import { useHandler } from '../hooks';
import { Row, type VeltoRadioButtonProps } from './Row';
import type { RadioItemId, RadioListItem } from './selection';

const LABEL_HEIGHT = 50;
const labelStyle = { flexGrow: 1, height: LABEL_HEIGHT, justifyContent: 'center' } as const;

export type SharedRowProps = Omit<VeltoRadioButtonProps, 'text' | 'isSelected' | 'onPress' | 'isLast'>;

interface RadioRowsProps {
  title: string;
  list: readonly RadioListItem[];
  selectedIds?: ReadonlySet<RadioItemId>;
  rowProps: SharedRowProps;
  onPress: (title: string, item: RadioListItem, isSelected: boolean) => void;
}

/** The rows of one group. Of a long one only those near the screen are drawn. */
export const RadioRows = memo(function RadioRows(props: RadioRowsProps) {
  const { title, list, selectedIds, onPress } = props;
  const { fakeMultiCheck, ...rowProps } = props.rowProps;
  const rows = useRef<View>(null);
  const [measuredHeight, setMeasuredHeight] = useState<number>();
  const rowHeight = measuredHeight ?? LABEL_HEIGHT;
  const { first, end } = useVisibleRows(rows, list.length, rowHeight);
  // More rows may have joined between the browser's notice and its measure: the newest range belongs to that.
  const measure = useHandler(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A list may be empty at first.
    if (layout.height > 0 && end > first)
      setMeasuredHeight((before) => before ?? layout.height / (end - first));
  });
  return (
    <View ref={rows}>
      <View style={{ height: first * rowHeight }} />
      <View onLayout={measure}>
        {list.slice(first, end).map((item, index) => {
          const { id, notSelected: _, ...row } = item;
          return (
            <Row
              // A search leaves other people in the same places: only the texts change, not the rows.
              // biome-ignore lint/suspicious/noArrayIndexKey: `itemId` tells the rows apart
              key={first + index}
              itemId={id}
              fakeMultiCheck={fakeMultiCheck}
              {...row}
              {...rowProps}
              isSelected={selectedIds?.has(id) ?? false}
              onPress={(isSelected) => onPress(title, item, isSelected)}
              isLast={first + index === list.length - 1}
              textWrapper={item.textWrapper ? [item.textWrapper, labelStyle] : labelStyle}
            />
          );
        })}
      </View>
      <View style={{ height: (list.length - end) * rowHeight }} />
    </View>
  );
});
