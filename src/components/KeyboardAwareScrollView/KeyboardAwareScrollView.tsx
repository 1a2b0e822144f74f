import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, TextInput, View } from 'react-native';
import { createMoves, ScrollMoves } from '@/platform/scrollMoves';
import { useKeyboard } from '../hooks';

interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  /** Room between the focused field and the keyboard. */
  extraHeight?: number;
}

/** A scroll view in which the keyboard never covers the field that has it. */
export function KeyboardAwareScrollView({
  extraHeight = 17,
  children,
  onScroll,
  ...props
}: KeyboardAwareScrollViewProps) {
  const frame = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [moves] = useState(createMoves);
  const { keyboardTop, covered } = useKeyboard(frame);

  const showField = () => {
    if (keyboardTop === undefined) return;
    TextInput.State.currentlyFocusedInput()?.measure((_x, _y, _width, height, _pageX, pageY) => {
      const hiddenPart = pageY + height + extraHeight - keyboardTop;
      if (hiddenPart > 0) scroll.current?.scrollTo({ y: offset.current + hiddenPart });
    });
  };

  return (
    <View ref={frame} style={styles.frame}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...props}
        ref={scroll}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y;
          moves.announce();
          onScroll?.(event);
        }}
        onContentSizeChange={showField}
        onFocus={showField}
      >
        <ScrollMoves value={moves.subscribe}>{children}</ScrollMoves>
        {covered > 0 && <View style={{ height: covered }} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
