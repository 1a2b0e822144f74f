/*
 * Shows one text at a time and fades it in and out, driven from outside through the handle in
 * `ref` rather than by props. Showing a text starts the fade-in and at once schedules the closing;
 * when the fade-out has finished, the text is emptied and the box leaves the tree. The single
 * timer and the single opacity value are shared by all calls, so a later call replaces what an
 * earlier one had planned.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { hasNativeDriver } from '@/platform/drawing/motion';
import { Device } from '@/services/Device';
import { EGeneralColors, EViewColors } from '../theme';

const FADE_IN_TIME = 200;
const FADE_OUT_TIME = 300;
const OPACITY = 0.8;

export interface ToastHandle {
  show: (text: string, ms: number) => void;
  close: (ms: number) => void;
  /** Gives way to the other kind, which appears in the same place. */
  clear: () => void;
}

interface ToastHostProps {
  ref?: Ref<ToastHandle>;
  isError?: boolean;
  bottom: number;
}

/** Where one kind of toast appears; a new text takes the place of the one that shows. */
export function ToastHost({ ref, isError = false, bottom }: ToastHostProps) {
  const [text, setText] = useState('');
  const [opacity] = useState(() => new Animated.Value(0));
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A closing still pending at unmount is cancelled, so it starts no fade for a host that is gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  useImperativeHandle(ref, () => {
    // `onEnd` runs only for a fade that reached its end. A new fade on the same value stops the
    // old one, so a text shown during a fade-out is not wiped by the old fade's callback.
    const fade = (toValue: number, duration: number, onEnd?: () => void) =>
      Animated.timing(opacity, {
        toValue,
        duration,
        easing: Easing.ease,
        useNativeDriver: hasNativeDriver,
      }).start(({ finished }) => finished && onEnd?.());
    // The earlier timer goes first, or a previous toast's closing would cut the new one short.
    const close = (ms: number) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => fade(0, FADE_OUT_TIME, () => setText('')), ms);
    };
    return {
      close,
      // Removes the text at once without a fade, and cancels the closing because nothing is left
      // to close.
      clear: () => {
        clearTimeout(timer.current);
        setText('');
      },
      show: (next, ms) => {
        setText(next);
        if (Device.isIOS) AccessibilityInfo.announceForAccessibility(next);
        fade(OPACITY, FADE_IN_TIME);
        // Time runs from the start of the fade-in: with 1000 ms the fade-out begins at 1000 and
        // the text is gone at about 1300.
        close(ms);
      },
    };
  }, [opacity]);

  return (
    <View
      // The region stands before its text comes: only then is the change read out.
      accessibilityLiveRegion={isError ? 'assertive' : 'polite'}
      pointerEvents="none"
      style={[styles.place, { bottom }]}
    >
      {text !== '' && (
        <Animated.View style={[styles.box, isError && styles.error, { opacity }]}>
          <Text style={styles.text}>{text}</Text>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  box: {
    minWidth: 225,
    maxWidth: '80%',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: EViewColors.toast,
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.18,
    shadowRadius: 8,
  },
  error: { backgroundColor: EGeneralColors.error },
  text: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: EGeneralColors.white },
});
