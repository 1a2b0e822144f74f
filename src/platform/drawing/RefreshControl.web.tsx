import { cloneElement, type PropsWithChildren, type ReactElement, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { touchArea } from '../presses/touchArea';
import type { RefreshControlProps } from './RefreshControl.types';

/** How far a finger pulls before its release refreshes. */
const ENOUGH = 64;
/** Below this a touch is still a tap or a scroll. */
const SLIGHT = 8;

const hasMouse = () => globalThis.matchMedia?.('(hover: hover) and (pointer: fine)').matches ?? false;

/**
 * At the end of what scrolls, so that whatever the button covers can be moved out from under it, also on a page that
 * just fits. It stays while the button is away: else that page would jump back at once.
 */
const withRoom = (scrollView: ReactElement<PropsWithChildren>) =>
  cloneElement(scrollView, undefined, scrollView.props.children, <View style={styles.room} />);

/** Whatever is scrolled between the touch and the frame is scrolled back first. */
const isAtTop = (target: EventTarget | null, frame: HTMLElement) => {
  for (let node = target as HTMLElement | null; node && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0) return false;
  }
  return true;
};

/** Calls `onPull` with the way of a finger that pulls the content down, and `onRelease` when it lets go. */
function followPull(frame: HTMLElement, onPull: (way: number) => void, onRelease: (way: number) => void) {
  let start: Touch | undefined;
  let way = 0;
  const listeners = new AbortController();
  const listen = (
    name: 'touchstart' | 'touchmove' | 'touchend' | 'touchcancel',
    run: (e: TouchEvent) => void,
  ) => frame.addEventListener(name, run, { passive: false, signal: listeners.signal });

  listen('touchstart', ({ touches, target }) => {
    way = 0;
    start = touches.length === 1 && isAtTop(target, frame) ? touches[0] : undefined;
  });
  listen('touchmove', (event) => {
    if (!start) return;
    const down = event.touches[0].clientY - start.clientY;
    const aside = Math.abs(event.touches[0].clientX - start.clientX);
    if (way === 0 && (down < -SLIGHT || aside > Math.max(down, SLIGHT))) start = undefined;
    if (!start || (way === 0 && down < SLIGHT)) return;
    event.preventDefault();
    way = Math.max(down, 1);
    onPull(way);
  });
  const end = (refreshes: boolean) => () => {
    if (way > 0) onRelease(refreshes ? way : 0);
    start = undefined;
    way = 0;
  };
  listen('touchend', end(true));
  listen('touchcancel', end(false));
  return () => listeners.abort();
}

/** Browsers know no pulling down; for a mouse and the keyboard there is a small button. */
export function RefreshControl(props: RefreshControlProps) {
  const { isEnabled, refreshing, onRefresh, label, color, style, children } = props;
  const frame = useRef<View>(null);
  const refresh = useRef(onRefresh);
  const [way, setWay] = useState(0);
  const [hasButton, setHasButton] = useState(hasMouse);

  useEffect(() => {
    refresh.current = onRefresh;
  });
  useEffect(() => {
    if (!isEnabled) return;
    return followPull(frame.current as unknown as HTMLElement, setWay, (last) => {
      setWay(0);
      if (last >= ENOUGH) refresh.current();
    });
  }, [isEnabled]);

  // Where a finger couldn't pull either, the button would only lie over the rows.
  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    let wasAtTop = true;
    const follow = ({ target }: Event) => {
      const isNowAtTop = isAtTop(target, element);
      if (isNowAtTop !== wasAtTop) setHasButton(isNowAtTop && hasMouse());
      wasAtTop = isNowAtTop;
    };
    element.addEventListener('scroll', follow, { capture: true, passive: true });
    return () => element.removeEventListener('scroll', follow, { capture: true });
  }, []);

  const shown = refreshing ? 1 : Math.min(way / ENOUGH, 1);
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {hasButton && isEnabled && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={label}
          activeOpacity={0.6}
          disabled={refreshing}
          {...touchArea(4)}
          onPress={onRefresh}
          style={[styles.disc, styles.button]}
        >
          <svg width={20} height={20} viewBox="0 0 24 24" fill={color} aria-hidden>
            <path d="M17.65 6.35A8 8 0 1 0 19.73 14h-2.08A6 6 0 1 1 12 6c1.66 0 3.14.69 4.22 1.78L13 11h7V4z" />
          </svg>
        </TouchableOpacity>
      )}
      {isEnabled && hasMouse() ? withRoom(children as ReactElement<PropsWithChildren>) : children}
      {shown > 0 && (
        <View
          style={[
            styles.disc,
            styles.spinner,
            { opacity: shown, transform: [{ translateY: shown * ENOUGH }] },
          ]}
        >
          <ActivityIndicator size="small" color={color} accessibilityLabel={label} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overscrollBehaviorY: 'contain', overflow: 'hidden' } as ViewStyle,
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  spinner: { top: -44, alignSelf: 'center', pointerEvents: 'none' },
  button: { right: 12, bottom: 12 },
  room: { flexShrink: 0, height: 32 },
});
