import { type ReactNode, useContext, useReducer, useRef, useState } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useHandler } from '../hooks';
import { ScrollHostContext } from '../KeyboardAwareScrollView';
import { EViewColors } from '../theme';
import { DraggedRow, glide } from './DraggedRow';
import { DragHandle } from './DragHandle';
import { getTarget, getTops, moveItem, type Sizes } from './places';

export interface DragPlace<T> {
  /** Stands in the row wherever it suits; nothing for a row that can't be moved. */
  handle: ReactNode;
  index: number;
  /** The neighbours as they are seen, also while another row passes: they tell where a card or a line ends. */
  previous?: T;
  next?: T;
  isLifted: boolean;
}

export interface DraggableListProps<T> {
  items: readonly T[];
  getKey: (item: T) => string;
  /** What a screen reader calls the row that a handle moves. */
  getName: (item: T) => string;
  /** Needs a background: the free place shows behind the rows. */
  renderItem: (item: T, place: DragPlace<T>) => ReactNode;
  /** Belongs to the place and stays there while rows pass: "СНАЧАЛА:". */
  renderAbove?: (index: number) => ReactNode;
  /** Headings stand among the rows and only give way. */
  canLift?: (item: T) => boolean;
  /** Between the rows. */
  gap?: number;
  /** To fold what is open, for instance. */
  onLift?: (item: T) => void;
  /** Only what has really moved. Keep the new order at once, or the row goes back. */
  onReorder: (items: T[], from: number, to: number) => void;
  style?: StyleProp<ViewStyle>;
}

interface Drag {
  key: string;
  from: number;
  to: number;
  /** The row's distance from its place; once dropped it runs to 0. */
  way: Animated.Value;
  isHeld: boolean;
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
  const { onLift, onReorder, style } = props;
  const [drag, setDrag] = useState<Drag>();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const heights = useRef(new Map<string, number>()).current;
  const captions = useRef<number[]>([]).current;
  /** Where the finger is, and where the row began when it was lifted: rows above may fold meanwhile. */
  const held = useRef({ way: 0, top: 0 });
  /** Left free above the rows while one is held, as much as those before it have folded: so it stays under the finger. */
  const room = useRef(0);
  const [padding] = useState(() => new Animated.Value(0));
  const host = useContext(ScrollHostContext);

  const getSizes = (): Sizes => ({
    heights: items.map((item) => heights.get(getKey(item)) ?? 0),
    leads: items.map((_item, index) => (captions[index] ?? 0) + (index ? gap : 0)),
  });
  const getTop = (from: number, to: number) => getTops(getSizes(), from, to)[from];
  /** Where the row is under the finger. It stays in its list: beyond, what follows on the page would hide it. */
  const getHeldTop = (from: number) =>
    Math.min(
      Math.max(held.current.way + held.current.top - room.current, getTop(from, 0)),
      getTop(from, items.length - 1),
    );

  const lift = (from: number) => {
    held.current = { way: 0, top: getTop(from, from) };
    setDrag({ key: getKey(items[from]), from, to: from, way: new Animated.Value(0), isHeld: true });
    onLift?.(items[from]);
  };
  const makeRoom = (from: number) => {
    room.current = Math.max(held.current.top - getTop(from, from), 0);
    padding.setValue(room.current);
  };
  /** What stands around stays where it is, as far as the page can be scrolled; the rest closes slowly. */
  const closeRoom = () => {
    if (!room.current) return;
    padding.setValue(room.current + (host?.scrollBy(-room.current) ?? 0));
    room.current = 0;
    glide(padding, 0, false).start();
  };
  const follow = useHandler((way: number) => {
    held.current.way = way;
    // The rows may have been loaded anew while the finger was down.
    if (!drag?.isHeld || !items[drag.from] || getKey(items[drag.from]) !== drag.key) return;
    const shown = getHeldTop(drag.from) - getTop(drag.from, drag.from);
    drag.way.setValue(shown);
    const to = getTarget(getSizes(), drag.from, shown);
    if (to !== drag.to) setDrag({ ...drag, to });
  });
  const drop = useHandler(() => {
    if (!drag?.isHeld) return;
    const { key, from, to } = drag;
    const isThere = Boolean(items[from]) && getKey(items[from]) === key;
    if (!isThere) {
      closeRoom();
      return setDrag(undefined);
    }
    const way = new Animated.Value(getHeldTop(from) - getTop(from, to));
    const dropped = { key, from: to, to, way, isHeld: false };
    closeRoom();
    setDrag(dropped);
    if (from !== to) onReorder(moveItem(items, from, to), from, to);
    glide(way, 0).start(() => setDrag((current) => (current === dropped ? undefined : current)));
  });
  const canScroll = useHandler((isDown: boolean) => {
    if (!drag?.isHeld || !items[drag.from]) return false;
    const end = getTop(drag.from, isDown ? items.length - 1 : 0);
    return getHeldTop(drag.from) !== end;
  });
  const step = (from: number, way: -1 | 1) => {
    const to = from + way;
    if (!drag?.isHeld && items[to]) onReorder(moveItem(items, from, to), from, to);
  };

  const tops = drag && items[drag.from] ? getTops(getSizes(), drag.from, drag.to) : undefined;
  const before = tops && getTops(getSizes(), 0, 0);
  const order = drag?.isHeld ? moveItem(items, drag.from, drag.to) : items;

  const renderRow = (item: T, index: number) => {
    const key = getKey(item);
    const isLifted = drag?.key === key;
    const place = order.indexOf(item);
    const handle = canLift(item) ? (
      <DragHandle
        name={getName(item)}
        place={place}
        count={items.length}
        onLift={() => lift(index)}
        onDrag={follow}
        onDrop={drop}
        canScroll={canScroll}
        onStep={(way) => step(index, way)}
      />
    ) : null;
    const measure = ({ nativeEvent }: LayoutChangeEvent) => {
      heights.set(key, nativeEvent.layout.height);
      if (drag?.isHeld) makeRoom(drag.from);
      follow(held.current.way);
      // Rows that fold when one is lifted move the free place along.
      if (drag?.isHeld) redraw();
    };
    return (
      <View key={key} style={[index > 0 && { marginTop: gap }, isLifted && styles.above]}>
        {renderAbove && (
          <View
            onLayout={({ nativeEvent }) => {
              captions[index] = nativeEvent.layout.height;
            }}
          >
            {renderAbove(index)}
          </View>
        )}
        <DraggedRow
          lifted={isLifted ? drag.way : undefined}
          shift={drag?.isHeld && tops && before ? tops[index] - before[index] : undefined}
          onLayout={measure}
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
    <Animated.View style={[style, { paddingTop: padding }]}>
      {drag && tops && (
        <View
          style={[
            styles.slot,
            { top: tops[drag.from] + room.current, height: heights.get(drag.key) },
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
