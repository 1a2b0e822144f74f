import { memo, useRef, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { useVisibleRows } from '@/platform/drawing/visibleRows';
import { useHandler } from '../hooks';
import { Row, type VeltoRadioButtonProps } from './Row';
import type { RadioItemId, RadioListItem } from './selection';

const LABEL_HEIGHT = 50;
const labelStyle = { flexGrow: 1, minHeight: LABEL_HEIGHT, justifyContent: 'center' } as const;

export type SharedRowProps = Omit<VeltoRadioButtonProps, 'text' | 'isSelected' | 'onPress' | 'isLast'>;

interface RadioRowsProps {
  title: string;
  list: readonly RadioListItem[];
  selectedIds?: ReadonlySet<RadioItemId>;
  rowProps: SharedRowProps;
  onPress: (title: string, item: RadioListItem, isSelected: boolean) => void;
}

/**
 * Rows are drawn in blocks, so that those already there cost nothing when others join. The visible range moves by a
 * multiple of this.
 */
const BLOCK = 4;

const RowBlock = memo(function RowBlock(props: RadioRowsProps & { first: number; end: number }) {
  const { title, list, selectedIds, onPress, first, end } = props;
  const { fakeMultiCheck, ...rowProps } = props.rowProps;
  return list.slice(first, end).map((item, index) => {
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
  });
});

/** The rows of one group. Of a long one only those near the screen are drawn. */
export const RadioRows = memo(function RadioRows(props: RadioRowsProps) {
  const { list } = props;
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
  const blocks = [];
  for (let start = first; start < end; start += BLOCK) {
    blocks.push(<RowBlock key={start} {...props} first={start} end={Math.min(start + BLOCK, end)} />);
  }
  return (
    <View ref={rows}>
      <View style={{ height: first * rowHeight }} />
      <View onLayout={measure}>{blocks}</View>
      <View style={{ height: (list.length - end) * rowHeight }} />
    </View>
  );
});
