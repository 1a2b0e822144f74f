/*
 * Wraps a ScrollView in a frame whose bottom padding is as high as the part the keyboard covers,
 * and scrolls the focused field into sight. Refs hold the current offset and heights, so scrolling
 * causes no render here. Layout, content size and focus events each lead to showField, which
 * measures and scrolls. Children get two contexts: a host that lets them move or hold the view,
 * and a subscription to its scrolling.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, TextInput, View } from 'react-native';
import { scrollsWhileDragging } from '@/platform/drawing/motion';
import { createMoves, ScrollMoves } from '@/platform/drawing/scrollMoves';
import { useKeyboard } from '../hooks';
import { type ScrollHost, ScrollHostContext } from './scrollHost';

interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** Between the focused field and the keyboard: holds the next field, or a link and the button that sends the form. */
const ROOM_BELOW = 124;
/** For the label of the field, which must not leave for the room below. */
const ROOM_ABOVE = 32;

/** A scroll view that ends where the keyboard begins: it covers neither the field that has it nor a button below. */
export function KeyboardAwareScrollView({
  ref,
  children,
  onScroll,
  scrollEnabled,
  ...props
}: KeyboardAwareScrollViewProps) {
  const frame = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  // The component needs the ref itself, so the caller's ref is given the same ScrollView.
  useImperativeHandle(ref, () => scroll.current as ScrollView);
  const offset = useRef(0);
  const [moves] = useState(createMoves);
  const { keyboardTop, covered } = useKeyboard(frame);
  const heights = useRef({ content: 0, view: 0 });
  const [isHeld, setIsHeld] = useState(false);
  // Made once and kept, so its readers don't render again. It looks into the refs at the time of
  // each call and therefore doesn't go stale.
  const [host] = useState<ScrollHost>(() => ({
    getOffset: () => offset.current,
    measure: (onMeasured) =>
      frame.current?.measure((_x, _y, _width, height, _left, top) => onMeasured(top, height)),
    scrollBy: (way) => {
      // With a content of 1000, a view of 600 and an offset of 350, a way of 100 ends at 400, and
      // 50 is returned. Content shorter than the view gives a last offset of 0.
      const last = Math.max(heights.current.content - heights.current.view, 0);
      const next = Math.max(0, Math.min(offset.current + way, last));
      const moved = next - offset.current;
      // Set before the scroll event arrives, so that a second call right after counts from the new
      // place.
      offset.current = next;
      if (moved) scroll.current?.scrollTo({ y: next, animated: false });
      return moved;
    },
    hold: (held) => setIsHeld(held && scrollsWhileDragging),
  }));

  // Does nothing while there is no keyboard or no focused field.
  const showField = () => {
    if (keyboardTop === undefined) return;
    const field = TextInput.State.currentlyFocusedInput();
    frame.current?.measure((_x, _y, _width, _height, _left, top) =>
      field?.measure((_fieldX, _fieldY, _fieldWidth, height, _fieldLeft, fieldTop) => {
        // A field at 440, 48 high, above a keyboard at 500 gives 440 + 48 + 124 - 500 = 112 to
        // scroll.
        const hiddenPart = fieldTop + height + ROOM_BELOW - keyboardTop;
        // The smaller way wins, so the label stays below the frame's top even if a tall field
        // doesn't fit. A way of 0 or less is skipped: the view isn't scrolled back.
        const way = Math.min(hiddenPart, fieldTop - top - ROOM_ABOVE);
        if (way > 0) scroll.current?.scrollTo({ y: offset.current + way });
      }),
    );
  };

  return (
    <View ref={frame} style={[styles.frame, { paddingBottom: covered }]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...props}
        ref={scroll}
        scrollEnabled={isHeld ? false : scrollEnabled}
        onLayout={({ nativeEvent }) => {
          // The keyboard's padding changes this height, so the field is looked for again once the
          // room has been made.
          heights.current.view = nativeEvent.layout.height;
          showField();
        }}
        onScroll={(event) => {
          // Stored before the announcement, so that listeners who ask the host for the offset get
          // the new one.
          offset.current = event.nativeEvent.contentOffset.y;
          moves.announce();
          onScroll?.(event);
        }}
        onContentSizeChange={(_width, height) => {
          heights.current.content = height;
          showField();
        }}
        onFocus={showField}
      >
        <ScrollHostContext value={host}>
          <ScrollMoves value={moves.subscribe}>{children}</ScrollMoves>
        </ScrollHostContext>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
