/*
 * Decides whether content is rendered at all and, if so, whether it can be touched.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface WithHideProps {
  isVisible: boolean;
  isDisabled?: boolean;
  children?: ReactNode;
}

/** Hides its children, or fades them and takes their touches. */
export function withHide({ isVisible, isDisabled, children }: WithHideProps) {
  // Null unmounts the children: state held inside them is gone when they show again.
  if (!isVisible) return null;
  return isDisabled ? (
    <View pointerEvents="none" style={styles.disabled}>
      {children}
    </View>
  ) : (
    children
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });

export { withHide as WithHide };
