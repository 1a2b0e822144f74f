import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent, PanResponder } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { useHandler } from '../hooks';
import type { SheetStage } from './types';

const MOVE_TIME = 300;
/** A finger that moves less is a tap. */
const DRAG_START = 4;

interface SheetMotion {
  visible: boolean;
  /** Each change takes the body out of sight and back in. */
  page: unknown;
  canExpand: boolean;
  canShowFull: boolean;
  onDragDown: () => void;
}

/** Where the body stands: dragged by a finger, on its way round a change of content, or at rest. */
export const useSheetMotion = ({ visible, page, canExpand, canShowFull, onDragDown }: SheetMotion) => {
  const [offset] = useState(() => new Animated.Value(0));
  const [shownPage, setShownPage] = useState(page);
  const [stage, setStage] = useState<SheetStage>('preview');
  const columnHeight = useRef(0);
  const bodyHeight = useRef(0);
  const isSwapping = visible && shownPage !== page;

  const moveTo = (toValue: number, onEnd?: () => void) =>
    Animated.timing(offset, {
      toValue,
      duration: isMotionReduced() ? 0 : MOVE_TIME,
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start(({ finished }) => finished && onEnd?.());

  const showPage = useHandler(() => {
    setShownPage(page);
    moveTo(0);
  });
  const swapContent = useHandler(() => moveTo(bodyHeight.current, showPage));
  useEffect(() => {
    if (isSwapping) swapContent();
  }, [isSwapping, swapContent]);

  const reset = useHandler(() => {
    offset.setValue(0);
    setStage('preview');
    setShownPage(page);
  });
  useEffect(() => {
    if (visible) reset();
  }, [visible, reset]);

  const canRise = stage === 'preview' ? canExpand || canShowFull : stage === 'expand' && canShowFull;
  const rise = (next: SheetStage) => {
    setStage(next);
    moveTo(0);
  };
  const returnToPlace = useHandler(() => {
    if (visible && !isSwapping) moveTo(0);
  });
  // A finger that stopped a change of content would leave the sheet without either.
  const drag = useHandler((distance: number) => {
    if (!isSwapping) offset.setValue(canRise ? distance : Math.max(distance, 0));
  });
  const drop = useHandler((distance: number) => {
    if (isSwapping) return;
    const isPulledUp = canRise && -distance > (columnHeight.current - bodyHeight.current) / 2;
    if (isPulledUp) return rise(stage === 'preview' && canExpand ? 'expand' : 'full');
    if (distance > DRAG_START) onDragDown();
    // The owner may keep the sheet open.
    requestAnimationFrame(returnToPlace);
  });

  const wasDragged = useRef(false);
  /** How far the finger went before it counted as a drag: a short swipe may consist of nothing else. */
  const lead = useRef(0);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponderCapture: () => {
        wasDragged.current = false;
        return false;
      },
      onPanResponderGrant: () => {
        wasDragged.current = true;
      },
      onMoveShouldSetPanResponder: (_, { dx, dy }) => {
        lead.current = dy;
        return Math.abs(dy) > Math.max(DRAG_START, Math.abs(dx));
      },
      onPanResponderMove: (_, { dy }) => drag(dy),
      onPanResponderRelease: (_, { dy }) => drop(lead.current + dy),
      onPanResponderTerminate: () => drop(0),
    }),
  );

  return {
    offset,
    stage,
    isSwapping,
    dragHandlers: stage === 'full' ? undefined : panHandlers,
    showFull: () => rise('full'),
    /** A browser takes the end of a drag for a press as well. */
    wasDragged: () => wasDragged.current,
    measureColumn: ({ nativeEvent }: LayoutChangeEvent) => {
      columnHeight.current = nativeEvent.layout.height;
    },
    measureBody: ({ nativeEvent }: LayoutChangeEvent) => {
      bodyHeight.current = nativeEvent.layout.height;
    },
  };
};
