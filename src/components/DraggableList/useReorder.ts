import { useContext, useReducer, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useHandler } from '../hooks';
import { ScrollHostContext } from '../KeyboardAwareScrollView';
import { glide } from './DraggedRow';
import { getTarget, getTops, moveItem, type Sizes } from './places';

interface Drag {
  key: string;
  from: number;
  to: number;
  /** The row's distance from its place; once dropped it runs to 0. */
  way: Animated.Value;
  isHeld: boolean;
}

export interface Reordered<T> {
  items: readonly T[];
  getKey: (item: T) => string;
  /** Between the rows. */
  gap?: number;
  /** To fold what is open, for instance. */
  onLift?: (item: T) => void;
  /** Only what has really moved. Keep the new order at once, or the row goes back. */
  onReorder: (items: T[], from: number, to: number) => void;
}

/** Where the rows stand while one of them is dragged, and where it ends up. */
export function useReorder<T>({ items, getKey, gap = 0, onLift, onReorder }: Reordered<T>) {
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

  return {
    drag,
    /** As it is seen. */
    order,
    /** The free place that the dragged row would take. */
    slot: drag && tops && { top: tops[drag.from] + room.current, height: heights.get(drag.key) },
    padding,
    /** How far a row has given way. */
    getShift: (index: number) => (drag?.isHeld && tops && before ? tops[index] - before[index] : undefined),
    getHandlers: (index: number) => ({
      onLift: () => lift(index),
      onDrag: follow,
      onDrop: drop,
      canScroll,
      onStep: (way: -1 | 1) => step(index, way),
    }),
    measure: (key: string, height: number) => {
      heights.set(key, height);
      if (drag?.isHeld) makeRoom(drag.from);
      follow(held.current.way);
      // Rows that fold when one is lifted move the free place along.
      if (drag?.isHeld) redraw();
    },
    measureAbove: (index: number, height: number) => {
      captions[index] = height;
    },
  };
}
