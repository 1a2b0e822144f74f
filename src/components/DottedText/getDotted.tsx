import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ETextColors } from '../theme';

/** Turns the star that begins a line of an offer's list into a dot. */
export function getDotted(text: string): ReactNode {
  const pieces: ReactNode[] = text.split('*');
  const place = pieces.indexOf('');
  return place < 0 ? text : pieces.with(place, <View key="dot" style={styles.dot} />);
}

const styles = StyleSheet.create({
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: ETextColors.dark },
});
