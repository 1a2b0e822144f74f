import { AccessibilityInfo, type ViewStyle } from 'react-native';

let isReduced = false;
AccessibilityInfo.isReduceMotionEnabled().then((value) => {
  isReduced = value;
});
AccessibilityInfo.addEventListener('reduceMotionChanged', (value) => {
  isReduced = value;
});

/** The person asked the system for less motion: only fades remain. */
export const isMotionReduced = () => isReduced;

/** Whether animations can run outside the script thread. */
export const hasNativeDriver = true;

/** For views that a finger drags. */
export const dragArea: ViewStyle = {};

/** Text is only selected by a long press, and that on few texts. */
export const holdSelection = (_isHeld: boolean) => {};

/** A scroll view takes a finger away from what is dragged inside it, unless it is held. */
export const scrollsWhileDragging = true;

/** Around what comes in from the side. */
export const sideArea: ViewStyle = {};

/** For pages that a finger moves sideways. */
export const swipeArea: ViewStyle = {};

/** For what follows the last row of a growing list. */
export const listFoot: ViewStyle = {};
