/*
 * Gives a screen's children the common background and padding, in a plain filling view or in one
 * of two scrolling ones. The exported styles also carry the row look of an info block, which the
 * component itself doesn't use.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from '../KeyboardAwareScrollView';
import { EViewColors, StylesHelper } from '../theme';

interface VeltoLayoutProps {
  children?: ReactNode;
  /** Scrolls, and keeps the focused field above the keyboard. */
  keyboardAwareScrollView?: boolean;
  useScrollView?: boolean;
}

/** The body of a screen. */
export function VeltoLayout({ children, keyboardAwareScrollView, useScrollView }: VeltoLayoutProps) {
  if (!keyboardAwareScrollView && !useScrollView) return <View style={styles.container}>{children}</View>;
  // The keyboard-aware view wins when both flags are set, so useScrollView counts only while the
  // other is off.
  const Scroll = keyboardAwareScrollView ? KeyboardAwareScrollView : ScrollView;
  return (
    <Scroll style={scrollStyles.view} contentContainerStyle={scrollStyles.content}>
      {children}
    </Scroll>
  );
}

/**
 * Shared by the plain container and the scrolled content, so both forms of a screen keep the same
 * insets.
 */
const padding = { paddingHorizontal: StylesHelper.screenSide, paddingVertical: 24 };

export const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: EViewColors.background, ...padding },
  infoBlock: {
    flexDirection: 'row',
    paddingVertical: 8,
    paddingRight: 4,
    marginVertical: 6,
    borderRadius: 4,
  },
  info: { flex: 1, justifyContent: 'center', paddingLeft: 24 },
});

const scrollStyles = StyleSheet.create({
  view: { flex: 1, backgroundColor: EViewColors.background },
  // The padding scrolls with the content, so that cards keep their shadows.
  content: padding,
});
