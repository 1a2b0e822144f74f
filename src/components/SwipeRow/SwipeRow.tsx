import { type ReactNode, useState } from 'react';
import { Animated, PanResponder, StyleSheet, Text, View } from 'react-native';
import { hasNativeDriver, isMotionReduced, sideArea, swipeArea } from '@/platform/drawing/motion';
import { pressArea } from '@/platform/presses/pressArea';
import { useHandler } from '../hooks';
import { EFontWeight, EGeneralColors } from '../theme';
import { TouchableOpacity } from '../touchables';

const ACTION_WIDTH = 96;
const MOVE_TIME = 200;
/** A finger that moves less is a tap. */
const SWIPE_START = 8;

interface SwipeRowProps {
  /** What the uncovered button says: "Удалить". */
  action: string;
  /** What it acts on, for screen readers. */
  name: string;
  onAction: () => void;
  /** One row, with a background of its own. */
  children: ReactNode;
}

/** A row that a finger pushes to the left, off a red button. The keyboard uncovers the button by reaching it. */
export function SwipeRow({ action, name, onAction, children }: SwipeRowProps) {
  const [shift] = useState(() => new Animated.Value(0));
  const [isOpen, setIsOpen] = useState(false);
  const [isSwiped, setIsSwiped] = useState(false);

  const settle = useHandler((willOpen: boolean) => {
    setIsOpen(willOpen);
    Animated.timing(shift, {
      toValue: willOpen ? -ACTION_WIDTH : 0,
      duration: isMotionReduced() ? 0 : MOVE_TIME,
      useNativeDriver: hasNativeDriver,
    }).start();
  });
  /** Whoever goes on to the next key would leave a movement behind. */
  const show = useHandler((willOpen: boolean) => {
    setIsOpen(willOpen);
    shift.setValue(willOpen ? -ACTION_WIDTH : 0);
  });
  const getShift = (way: number) => Math.min(Math.max(way - (isOpen ? ACTION_WIDTH : 0), -ACTION_WIDTH), 0);
  const drag = useHandler((way: number) => shift.setValue(getShift(way)));
  const drop = useHandler((way: number) => {
    settle(getShift(way) < -ACTION_WIDTH / 2);
    // Browsers end a drag by the mouse with a click.
    setTimeout(() => setIsSwiped(false));
  });
  const press = useHandler(() => {
    if (isOpen && !isSwiped) settle(false);
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.max(SWIPE_START, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsSwiped(true),
      onPanResponderMove: (_, { dx }) => drag(dx),
      onPanResponderRelease: (_, { dx }) => drop(dx),
      onPanResponderTerminate: () => drop(0),
    }),
  );

  return (
    <View {...panHandlers} {...pressArea(press)} style={[styles.frame, swipeArea, sideArea]}>
      <Animated.View
        pointerEvents={isSwiped || isOpen ? 'none' : 'auto'}
        style={{ transform: [{ translateX: shift }] }}
      >
        {children}
      </Animated.View>
      <Animated.View style={[styles.action, { transform: [{ translateX: shift }] }]}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${action}: ${name}`}
          onFocus={() => show(true)}
          onBlur={() => show(false)}
          onPress={onAction}
          style={styles.button}
        >
          <Text numberOfLines={1} style={styles.text}>
            {action}
          </Text>
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  action: { position: 'absolute', top: 0, bottom: 0, right: -ACTION_WIDTH, width: ACTION_WIDTH },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: EGeneralColors.error },
  text: { fontSize: 15, lineHeight: 20, fontWeight: EFontWeight.semibold, color: EGeneralColors.white },
});
