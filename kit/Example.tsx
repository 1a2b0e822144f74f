/*
 * Puts a caption above the children it is given and leaves 24 below them, so that a section can
 * stack examples in a bare fragment without spacing of its own.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';

/** One state of a component under a caption that names it. */
export const Example = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.example}>
    <VeltoText category={ETextCategory.caption} color={ETextColor.primary} style={styles.title}>
      {title}
    </VeltoText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  example: { marginBottom: 24 },
  title: { marginBottom: 8 },
});
