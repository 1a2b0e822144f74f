import { memo, useEffect, useId, useRef, useState } from 'react';
import { Animated, Easing, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { useTopInset } from '@/platform/device/safeArea';
import { holdFocus } from '@/platform/dialogs/dialogFocus';
import { dragArea, hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { addBackButtonHandler } from '@/platform/presses/backButton';
import { Device } from '@/services/Device';
import { Boundary } from '../Boundary';
import { useHandler, useKeyboard } from '../hooks';
import { Retry } from '../Retry';
import { EGeneralColors, EViewColors } from '../theme';
import { type DialogRecord, forgetDialog } from './layers';

const FADE_TIME = 200;
const SLIDE_TIME = 300;
/** The second half of a double tap on what opened the dialog comes within this time. */
const DOUBLE_TAP_TIME = 300;

interface DialogFrameProps {
  dialog: DialogRecord;
  isHidden: boolean;
  /** Another dialog lies on top. */
  isCovered: boolean;
}

/** One dialog: the dimmed screen below, the content, its way in and out, and the keys that close it. */
export const DialogFrame = memo(function DialogFrame({ dialog, isHidden, isCovered }: DialogFrameProps) {
  const { key, isOpen, settings } = dialog;
  const { children, label, isTransparent, isBottom, isSlidingIn, isSlidingOut, style } = settings;
  const frame = useRef<View>(null);
  const { covered } = useKeyboard(frame);
  const topInset = useTopInset();
  const contentId = useId();
  const [progress] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  const [isSettled, setIsSettled] = useState(false);
  const isSliding = Boolean(isOpen ? isSlidingIn : isSlidingOut) && !isMotionReduced();
  const isReady = height > 0;
  const isActive = isOpen && !isHidden;

  const dismiss = settings.onDismiss ?? settings.onRequestClose;

  const pressEscape = useHandler(() => dismiss?.());
  const pressBack = useHandler(() => {
    settings.onRequestClose?.();
    return true;
  });
  const finishMove = useHandler(() => {
    if (isOpen) settings.onShow?.();
    else forgetDialog(key);
  });

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setIsSettled(true), DOUBLE_TAP_TIME);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isOpen]);

  useEffect(() => {
    if (isOpen && !isReady) return;
    const move = Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isSliding ? SLIDE_TIME : FADE_TIME,
      easing: isOpen ? Easing.out(Easing.cubic) : Easing.ease,
      useNativeDriver: hasNativeDriver,
    });
    move.start(({ finished }) => finished && finishMove());
    return () => move.stop();
  }, [isOpen, isReady, isSliding, progress, finishMove]);

  useEffect(() => {
    if (!isActive || !frame.current) return;
    const release = holdFocus(frame.current, pressEscape);
    const removeHandler = addBackButtonHandler(pressBack);
    return () => {
      removeHandler();
      release();
    };
  }, [isActive, pressEscape, pressBack]);

  const move = isSliding
    ? {
        opacity: isReady ? 1 : 0,
        transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }],
      }
    : { opacity: progress };

  return (
    <View
      ref={frame}
      role="dialog"
      aria-modal
      aria-label={label}
      aria-labelledby={label ? undefined : contentId}
      tabIndex={-1}
      onAccessibilityEscape={dismiss}
      aria-hidden={isCovered}
      style={[StyleSheet.absoluteFill, styles.frame]}
    >
      {!isTransparent && (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: settings.backdropColor ?? EViewColors.backgroundModal, opacity: progress },
          ]}
        >
          <Pressable accessible={false} aria-hidden tabIndex={-1} onPress={dismiss} style={styles.fill} />
        </Animated.View>
      )}
      {/* On Android that view would leave a gap behind once the keyboard has gone. */}
      <KeyboardAvoidingView
        behavior={Device.isIOS ? 'padding' : undefined}
        pointerEvents="box-none"
        style={[
          styles.fill,
          // The keyboard pushes high content up to the edge, where the status bar would cover its buttons.
          isBottom && [styles.bottom, { paddingTop: topInset }],
          Device.isAndroid && { paddingBottom: covered },
        ]}
      >
        <Animated.View
          nativeID={contentId}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          pointerEvents="box-none"
          style={[isBottom ? styles.bottomContent : styles.content, style, move]}
        >
          <Boundary renderFailed={(drawAgain) => <Retry onPress={drawAgain} style={styles.broken} />}>
            {children}
          </Boundary>
        </Animated.View>
      </KeyboardAvoidingView>
      {/* The second press of a double tap must neither act in a dialog that the first one opened, nor act twice
          in one that it closed, nor hit what lies below, nor select a word of it. */}
      {!(isOpen && isSettled) && <View collapsable={false} style={[StyleSheet.absoluteFill, dragArea]} />}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { outlineStyle: 'solid', outlineWidth: 0 },
  fill: { flex: 1 },
  bottom: { justifyContent: 'flex-end' },
  content: { flex: 1, justifyContent: 'center' },
  bottomContent: { flexShrink: 1 },
  broken: { padding: 32, backgroundColor: EGeneralColors.white },
});
