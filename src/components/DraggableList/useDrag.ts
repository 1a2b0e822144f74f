import { useContext, useEffect, useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { holdSelection } from '@/platform/drawing/motion';
import { useHandler } from '../hooks';
import { ScrollHostContext } from '../KeyboardAwareScrollView';

export interface DragEvents {
  /** The finger holds the handle, or has begun to move it. */
  onLift: () => void;
  /** How far it has been dragged down within what scrolls; less than 0 is up. */
  onDrag: (way: number) => void;
  /** Also when the system ends the gesture. */
  onDrop: (way: number) => void;
  /** Whether the page may scroll along, down or up; always when left out. */
  canScroll?: (isDown: boolean) => boolean;
}

/** A tap on a handle lifts nothing. */
const HOLD_MS = 150;
const TREMBLE = 3;
/** This near to the upper or lower edge the page scrolls by itself, the faster the nearer. */
const EDGE = 56;
const TOP_SPEED = 12;

/** A finger that drags something up and down; near the edges the scroll view around moves along. */
export function useDrag(events: DragEvents): ViewProps {
  const host = useContext(ScrollHostContext);
  const gesture = useRef<{ start: number; page: number; offset: number; isLifted: boolean }>(undefined);
  const view = useRef({ top: 0, height: 0 });
  const holdTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const frame = useRef(0);

  const getWay = () => {
    const { start, page, offset } = gesture.current ?? { start: 0, page: 0, offset: 0 };
    return page - start + (host?.getOffset() ?? 0) - offset;
  };
  const scrollAtEdge = useHandler(() => {
    const { page, isLifted } = gesture.current ?? {};
    if (!host || page === undefined || !isLifted) return;
    const { top, height } = view.current;
    const above = top + EDGE - page;
    const below = page - (top + height - EDGE);
    const depth = height ? Math.max(above, below) : 0;
    const speed = Math.min(depth / EDGE, 1) * TOP_SPEED;
    const canScroll = speed > 0 && (events.canScroll?.(below > above) ?? true);
    if (canScroll && host.scrollBy(above > 0 ? -speed : speed)) events.onDrag(getWay());
    frame.current = requestAnimationFrame(scrollAtEdge);
  });
  const lift = useHandler(() => {
    clearTimeout(holdTimer.current);
    if (!gesture.current || gesture.current.isLifted) return;
    gesture.current.isLifted = true;
    events.onLift();
    frame.current = requestAnimationFrame(scrollAtEdge);
  });
  const end = useHandler(() => {
    clearTimeout(holdTimer.current);
    cancelAnimationFrame(frame.current);
    host?.hold(false);
    if (gesture.current) holdSelection(false);
    if (gesture.current?.isLifted) events.onDrop(getWay());
    gesture.current = undefined;
  });
  useEffect(() => end, [end]);

  return {
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
      gesture.current = { start: pageY, page: pageY, offset: host?.getOffset() ?? 0, isLifted: false };
      host?.hold(true);
      holdSelection(true);
      host?.measure((top, height) => {
        view.current = { top, height };
      });
      holdTimer.current = setTimeout(lift, HOLD_MS);
    },
    onResponderMove: ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
      if (!gesture.current) return;
      gesture.current.page = pageY;
      if (Math.abs(getWay()) > TREMBLE) lift();
      if (gesture.current.isLifted) events.onDrag(getWay());
    },
    onResponderRelease: end,
    onResponderTerminate: end,
  };
}
