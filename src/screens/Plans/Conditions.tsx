import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StylesHelper } from '@/components/theme';

/** The card in which a plan or a tariff tells its costs. */
export const Conditions = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const styles = StyleSheet.create({
  card: { ...StylesHelper.whiteCard, padding: 16 },
});
