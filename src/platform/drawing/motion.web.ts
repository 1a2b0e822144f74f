import { StyleSheet, type ViewStyle } from 'react-native';

const query = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');
const canClip = globalThis.CSS?.supports('overflow', 'clip') ?? true;

/** The person asked the system for less motion: only fades remain. */
export const isMotionReduced = () => query?.matches ?? false;

/** Whether animations can run outside the script thread. */
export const hasNativeDriver = false;

// Safari knows `userSelect` under a name of its own, which only registered styles get.
export const { dragArea, listFoot, sideArea, swipeArea } = StyleSheet.create({
  /** For views that a finger drags: the browser must neither scroll nor select text meanwhile. */
  dragArea: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  /**
   * Around what comes in from the side: the browser would scroll it to a field that is on its way, and leave it so.
   * Safari before 16 can only hide the rest: it would all be in sight.
   */
  sideArea: { overflow: canClip ? 'clip' : 'hidden' } as unknown as ViewStyle,
  /** For pages that a finger moves sideways: the browser would take it for a step back in its history. */
  swipeArea: { touchAction: 'pan-y' } as ViewStyle,
  /** For what follows the last row: the browser would keep it in sight, and so load page after page by itself. */
  listFoot: { overflowAnchor: 'none' } as ViewStyle,
});

/** Safari selects what moves under the pointer while something is dragged, wherever that began. */
export const holdSelection = (isHeld: boolean) => {
  const { style } = document.documentElement;
  for (const name of ['user-select', '-webkit-user-select']) style.setProperty(name, isHeld ? 'none' : '');
};

/** `dragArea` keeps the page still, while a held scroll view would lose its bar and grow wider. */
export const scrollsWhileDragging = false;
