/*
 * Lets a member's row be dragged over the cards of a list. Lifting it measures the cards once;
 * each movement then shifts an animated value and a line, so the screen that uses the hook is not
 * drawn again until the drag ends. Letting go passes the drag and the spot found to `onDrop`, but
 * the drag stays active until the owner calls `reset`. The views must have been registered through
 * `setView` before a row is lifted.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useHandler } from '@/components/hooks';
import { RearrangeIcon } from '@/components/icons';
import { EGeneralColors, StylesHelper } from '@/components/theme';
import { ownColors } from '@/platform/drawing/ownColors';
import type { GroupListEntry, GroupMemberEntry } from '@/store/selectorIndex';
import { MemberItem } from './MemberItem';
import { type CardLayout, findSpot, getDrawnBlocks, isByPriority, type Spot } from './moves';

export interface Drag {
  member: GroupMemberEntry;
  from: Spot;
  /** Where the row was, in the list. */
  top: number;
  /**
   * The way of the finger since the row was lifted, added to `top` as a shift.
   */
  way: Animated.Value;
  /** As they lay when it was lifted. */
  cards: CardLayout[];
}

interface DropLineHandle {
  show: (top?: number) => void;
}

interface Box {
  top: number;
  height: number;
}

/** Where a view is on the page now: it may have moved without a layout of its own since it was drawn. */
const measure = (view: View) =>
  new Promise<Box>((resolve) => {
    // The last two values are the position on the page; the first two would only be relative to
    // the parent.
    view.measure((_x, _y, _width, height, _left, top) => resolve({ top, height }));
  });

/**
 * A card has no block in its key: "5/" is the card of group 5 and "5/0" its first block.
 */
const toKey = (groupId: string, block?: number) => `${groupId}/${block ?? ''}`;

/** Follows a row that is dragged across the cards. Until it is let go only the row itself and one line change. */
export function useMemberDrag(groups: readonly GroupListEntry[], onDrop: (drag: Drag, to: Spot) => void) {
  const list = useRef<View>(null);
  const views = useRef(new Map<string, View>()).current;
  const line = useRef<DropLineHandle>(null);
  const [drag, setDrag] = useState<Drag>();
  // The handlers read the drag from here at once, while the state is there for drawing it.
  const active = useRef<Drag>(undefined);
  // False as soon as the finger is up, even while the cards are still being measured.
  const isHeld = useRef(false);

  /** The rows of a block are all equally high. */
  const measureCards = async () => {
    if (!list.current) return [];
    const { top: start } = await measure(list.current);
    const measured = groups.map(async (group): Promise<CardLayout[]> => {
      const view = views.get(toKey(group.id));
      if (!view) return [];
      const { top } = await measure(view);
      const blocks = getDrawnBlocks(group).map(async ({ employees }, block) => {
        // Rows are looked up by the index that `getDrawnBlocks` gives, so the cards must register
        // them by the same index. A closed card has none registered and ends up without blocks.
        const rows = views.get(toKey(group.id, block));
        if (!rows) return [];
        const box = await measure(rows);
        const heights = Array<number>(employees.length).fill(box.height / employees.length);
        // Blocks are measured from the top of their card and cards from the top of the list, so
        // the place of the list on the page drops out.
        return [{ top: box.top - top, height: box.height, rows: heights }];
      });
      return [{ groupId: group.id, top: top - start, blocks: (await Promise.all(blocks)).flat() }];
    });
    return (await Promise.all(measured)).flat();
  };
  const find = ({ cards, from, top }: Drag, way: number) =>
    findSpot(cards, top + way, from, (groupId) =>
      groups.some((group) => group.id === groupId && isByPriority(group)),
    );

  const activateDrag = useHandler(async (member: GroupMemberEntry, from: Spot) => {
    // A dropped row may still wait for an answer; no other can be lifted before `reset`.
    if (active.current) return;
    isHeld.current = true;
    const cards = await measureCards();
    const card = cards.find(({ groupId }) => groupId === from.groupId);
    const block = card?.blocks[from.block];
    // Measuring takes time. If the row was let go meanwhile, `drop` found nothing active, and
    // starting now would leave a row floating with no finger on it.
    if (!card || !block || !isHeld.current) return;
    // With the card at 320, its block at 100, rows of 64 and index 2 this is 320 + 100 + 128 =
    // 548.
    const top = card.top + block.top + block.rows[0] * from.index;
    active.current = { member, from, top, cards, way: new Animated.Value(0) };
    setDrag(active.current);
  });
  const follow = useHandler((way: number) => {
    if (!active.current || !isHeld.current) return;
    active.current.way.setValue(way);
    const { cards, from } = active.current;
    const spot = find(active.current, way);
    const card = cards.find(({ groupId }) => groupId === spot.groupId);
    const block = card?.blocks[spot.block];
    const isSource = spot.groupId === from.groupId && spot.block === from.block;
    // The lines are those of the rows before the drag, with the free place among them.
    const rowsAbove = isSource && spot.index > from.index ? spot.index + 1 : spot.index;
    // `findSpot` leaves out the dragged row, but its place is still there on the screen. Taken
    // from index 1 and landing at 2 in the same block, it has three rows above the line. Over a
    // closed card or a new priority there is no block, so the line is hidden.
    line.current?.show(card && block && card.top + block.top + block.rows[0] * rowsAbove);
  });
  const drop = useHandler((way: number) => {
    const wasHeld = isHeld.current;
    isHeld.current = false;
    if (!active.current || !wasHeld) return;
    line.current?.show();
    // `active` is not cleared here: the owner may first ask something, with the row still
    // floating, and has to call `reset` in the end.
    onDrop(active.current, find(active.current, way));
  });
  const reset = useHandler(() => {
    active.current = undefined;
    setDrag(undefined);
  });
  const setView = useHandler((view: View | null, groupId: string, block?: number) => {
    // A view that goes away is passed as null and forgotten, so a card that was closed is not
    // measured by its old rows.
    if (view) views.set(toKey(groupId, block), view);
    else views.delete(toKey(groupId, block));
  });

  return {
    active: drag,
    list,
    line,
    reset,
    /** What the cards and rows call. They never change. */
    gesture: { activateDrag, drag: follow, drop, setView },
  };
}

/** Shows between which rows the dragged one would land. */
export function DropLine({ ref }: { ref: Ref<DropLineHandle> }) {
  const [top, setTop] = useState<number>();
  // `show` is the state setter itself, so moving the line draws only this component again.
  useImperativeHandle(ref, () => ({ show: setTop }), []);
  return top === undefined ? null : <View pointerEvents="none" style={[styles.line, { top }]} />;
}

/** The row under the finger. */
export const FloatingRow = ({ drag: { member, top, way } }: { drag: Drag }) => (
  <Animated.View
    aria-hidden
    pointerEvents="none"
    style={[styles.floating, { top, transform: [{ translateY: way }] }]}
  >
    <MemberItem member={member} />
    <View style={styles.handle}>
      <RearrangeIcon />
    </View>
  </Animated.View>
);

const ABOVE_ALL = 1000;

const styles = StyleSheet.create({
  line: {
    ...ownColors,
    position: 'absolute',
    right: 0,
    left: 0,
    zIndex: ABOVE_ALL,
    height: 1,
    elevation: 11,
    backgroundColor: EGeneralColors.primary,
  },
  floating: {
    ...StylesHelper.liftedCard,
    position: 'absolute',
    right: -8,
    left: -8,
    zIndex: ABOVE_ALL + 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    paddingLeft: 24,
    paddingRight: 13,
  },
  handle: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
