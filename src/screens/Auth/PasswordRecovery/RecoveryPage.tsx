/*
 * Gives the recovery steps a common layout: a titled page with the description on top and the
 * step's own fields and buttons below it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '@/components';
import { EGeneralColors, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface RecoveryPageProps {
  title: string;
  /**
   * A node, not a string, so that a step can set part of it in bold, as the second does with the
   * address.
   */
  description: ReactNode;
  children: ReactNode;
}

/** One step on the way to a new password. */
export const RecoveryPage = ({ title, description, children }: RecoveryPageProps) => (
  <Page title={title} background={EGeneralColors.primaryWATSBackground} contentStyle={styles.content}>
    <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.description}>
      {description}
    </VeltoText>
    {children}
  </Page>
);

const styles = StyleSheet.create({
  content: { gap: 0, paddingTop: 24 },
  description: { lineHeight: 22, marginBottom: 24 },
});
