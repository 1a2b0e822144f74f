import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { useKeyboard } from '../hooks';

/**
 * Ends where the keyboard begins: what has its place at the lower edge stays in sight. The window keeps its size
 * below the keyboard, on both phones.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const { covered } = useKeyboard(frame);
  return (
    <View ref={frame} style={{ flex: 1, paddingBottom: covered }}>
      {children}
    </View>
  );
}
