import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ETextColors } from '../theme';

/** Turns the star that begins a line of an offer's list into a dot. */
export function getDotted(text: string): ReactNode {
  const pieces = text.split('*');
  const place = pieces.indexOf('');
  if (place < 0) return text;
  return pieces.map((piece, index) => (index === place ? <View key="dot" style={styles.dot} /> : piece));
}

const styles = StyleSheet.create({
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: ETextColors.dark },
});
