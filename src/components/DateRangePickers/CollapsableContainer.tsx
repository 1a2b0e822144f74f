/*
 * Animates a clipped box between zero and the measured height of its content. Opening mounts the
 * content, its layout reports a height, and that height starts the animation; closing runs it back
 * to zero and then unmounts the content.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/platform/drawing/motion';

interface CollapsableContainerProps {
  expanded: boolean;
  children?: ReactNode;
}

const FOLD_TIME = 300;

/** Folds its content away. What is folded isn't drawn, so that neither keys nor screen readers find it. */
export function CollapsableContainer({ expanded, children }: CollapsableContainerProps) {
  const [height] = useState(() => new Animated.Value(0));
  const [contentHeight, setContentHeight] = useState(0);
  const [isDrawn, setIsDrawn] = useState(expanded);
  // Set while rendering, so React draws again with the content at once rather than after an
  // effect.
  if (expanded && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    // At the first opening nothing is measured yet. The effect runs again when contentHeight
    // arrives.
    if (expanded && !contentHeight) return;
    const fold = Animated.timing(height, {
      toValue: expanded ? contentHeight : 0,
      duration: isMotionReduced() ? 0 : FOLD_TIME,
      easing: Easing.ease,
      useNativeDriver: false,
    });
    // A fold that is stopped by reopening reports finished as false, so the content stays mounted.
    fold.start(({ finished }) => finished && !expanded && setIsDrawn(false));
    return () => fold.stop();
  }, [expanded, contentHeight, height]);

  return (
    <Animated.View style={[styles.box, { height }]}>
      {isDrawn && (
        <View
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height || contentHeight)}
          style={styles.content}
        >
          {children}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  /** Has its own height while the box is still closed. */
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
