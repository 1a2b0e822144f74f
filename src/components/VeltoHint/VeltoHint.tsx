import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useWindowSize } from '@/platform/device/windowSize';
import { DialogLayer, measureInHost } from '../DialogHost';
import { EGeneralColors, ETextColors, EViewColors, StylesHelper } from '../theme';

const GAP = 8;
const ARROW = 16;

interface VeltoHintProps {
  /** The view to point at. */
  targetRef: RefObject<View | null>;
  visible: boolean;
  text?: ReactNode;
  onRequestClose: () => void;
  /** Moves the arrow from the middle of the target's left half to what it should point at. */
  cursorPositionLeftCorrection?: number;
}

interface Target {
  left: number;
  top: number;
  bottom: number;
  hostHeight: number;
}

/** A bubble that explains the view above it. Any tap beside its text closes it. */
export function VeltoHint({
  targetRef,
  visible,
  text,
  onRequestClose,
  cursorPositionLeftCorrection = 40,
}: VeltoHintProps) {
  const [target, setTarget] = useState<Target>();
  const [height, setHeight] = useState(0);
  const room = useWindowSize();

  // biome-ignore lint/correctness/useExhaustiveDependencies: in another window the target stands elsewhere
  useEffect(() => {
    if (!visible) return;
    measureInHost(targetRef.current, ({ left, top, width, height: targetHeight, hostHeight }) => {
      if (width && targetHeight && top)
        setTarget({ left: left - width / 2, top, bottom: top + targetHeight, hostHeight });
    });
  }, [visible, targetRef, room.width, room.height]);

  if (target && !visible) setTarget(undefined);
  if (!target) return null;
  // A target low on the screen leaves no room below: the bubble then stands above it. A text longer than both scrolls.
  const above = target.top - 2 * GAP;
  const below = target.hostHeight - target.bottom - 2 * GAP;
  const isAbove = height > below && above > below;
  const boxTop = isAbove ? target.top - GAP - Math.min(height, above) : target.bottom + GAP;
  const arrowTop = isAbove ? target.top - ARROW - GAP / 2 : target.bottom + GAP / 2;
  return (
    <DialogLayer visible isTransparent onRequestClose={onRequestClose}>
      <Pressable
        accessible={false}
        focusable={false}
        onPress={onRequestClose}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.box, { top: boxTop, maxHeight: isAbove ? above : below }]}>
        <ScrollView style={styles.scroll}>
          <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.content}>
            <Text style={styles.text}>{text}</Text>
          </View>
        </ScrollView>
      </View>
      <View style={[styles.arrow, { top: arrowTop, left: target.left + cursorPositionLeftCorrection }]} />
    </DialogLayer>
  );
}

const margin = StylesHelper.screenSide;

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    left: margin,
    right: margin,
    borderRadius: 8,
    backgroundColor: EGeneralColors.white,
    elevation: 8,
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.3,
    shadowRadius: 12,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { padding: margin },
  text: { fontSize: 15, lineHeight: 25, color: ETextColors.hint },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    borderRadius: 4,
    backgroundColor: EGeneralColors.white,
    elevation: 8,
    transform: [{ rotate: '45deg' }],
  },
});
