import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** Fields that belong together, each by itself under one title. */
export const FieldGroup = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.group}>
    {title && (
      <VeltoText
        accessibilityRole="header"
        aria-level={2}
        category={ETextCategory.overline}
        color={ETextColor.secondary}
        style={styles.title}
      >
        {`${title}:`}
      </VeltoText>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: 12 },
  title: { marginTop: -2, marginBottom: -4, marginHorizontal: 8, textTransform: 'uppercase' },
});
