import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EViewColors } from '../theme';
import { DraggedRow } from './DraggedRow';
import { DragHandle } from './DragHandle';
import { type Reordered, useReorder } from './useReorder';

export interface DragPlace<T> {
  /** Stands in the row wherever it suits; nothing for a row that can't be moved. */
  handle: ReactNode;
  index: number;
  /** The neighbours as they are seen, also while another row passes: they tell where a card or a line ends. */
  previous?: T;
  next?: T;
  isLifted: boolean;
}

export interface DraggableListProps<T> extends Reordered<T> {
  /** What a screen reader calls the row that a handle moves. */
  getName: (item: T) => string;
  /** Needs a background: the free place shows behind the rows. */
  renderItem: (item: T, place: DragPlace<T>) => ReactNode;
  /** Belongs to the place and stays there while rows pass: "СНАЧАЛА:". */
  renderAbove?: (index: number) => ReactNode;
  /** Headings stand among the rows and only give way. */
  canLift?: (item: T) => boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Rows that a finger, the arrow keys or a screen reader put into another order. It scrolls the `Page` it stands in,
 * and doesn't scroll by itself.
 *
 *     <DraggableList
 *       items={widgets}
 *       getKey={({ tag }) => tag}
 *       getName={({ title }) => title}
 *       renderItem={({ title }, { handle, next }) => <Row title={title} left={handle} hasLine={Boolean(next)} />}
 *       onReorder={setWidgets}
 *     />
 */
export function DraggableList<T>(props: DraggableListProps<T>) {
  const { items, getKey, getName, renderItem, renderAbove, canLift = () => true, gap = 0 } = props;
  const { drag, order, slot, padding, getShift, getHandlers, measure, measureAbove } = useReorder(props);

  const renderRow = (item: T, index: number) => {
    const key = getKey(item);
    const isLifted = drag?.key === key;
    const place = order.indexOf(item);
    const handle = canLift(item) ? (
      <DragHandle name={getName(item)} place={place} count={items.length} {...getHandlers(index)} />
    ) : null;
    return (
      <View key={key} style={[index > 0 && { marginTop: gap }, isLifted && styles.above]}>
        {renderAbove && (
          <View onLayout={({ nativeEvent }) => measureAbove(index, nativeEvent.layout.height)}>
            {renderAbove(index)}
          </View>
        )}
        <DraggedRow
          lifted={isLifted ? drag.way : undefined}
          shift={getShift(index)}
          onLayout={({ nativeEvent }) => measure(key, nativeEvent.layout.height)}
        >
          {renderItem(item, {
            handle,
            index,
            previous: order[place - 1],
            next: order[place + 1],
            isLifted,
          })}
        </DraggedRow>
      </View>
    );
  };

  return (
    <Animated.View style={[props.style, { paddingTop: padding }]}>
      {drag && slot && (
        <View
          style={[
            styles.slot,
            slot,
            drag.to === 0 && styles.first,
            drag.to === items.length - 1 && styles.last,
          ]}
        />
      )}
      {items.map(renderRow)}
    </Animated.View>
  );
}

const RADIUS = 12;

const styles = StyleSheet.create({
  above: { zIndex: 1, elevation: 12 },
  slot: { position: 'absolute', left: 0, right: 0, backgroundColor: EViewColors.lightBorder },
  first: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  last: { borderBottomLeftRadius: RADIUS, borderBottomRightRadius: RADIUS },
});
