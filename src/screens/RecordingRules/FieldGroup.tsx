/*
 * Stacks its children with even gaps under an optional title, to which it adds the colon itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupTitle } from '@/components';

/** Fields that belong together, each by itself under one title. */
export const FieldGroup = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.group}>
    {title && <GroupTitle style={styles.title}>{`${title}:`}</GroupTitle>}
    {children}
  </View>
);

/**
 * The negative bottom margin brings the title closer to its fields: 12 of gap less 4 leaves 8.
 */
const styles = StyleSheet.create({
  group: { gap: 12 },
  title: { marginTop: -2, marginBottom: -4, marginHorizontal: 8 },
});
