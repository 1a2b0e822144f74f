/*
 * Shows the link to the tariff details. The hook runs while rendering, as hooks must, and the
 * function it returns is what the press calls.
 */
import { StyleSheet } from 'react-native';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { useOpenWebTariffDescription } from './useOpenWebTariffDescription';

export const TariffsOnSite = () => (
  <VeltoText accessibilityRole="link" onPress={useOpenWebTariffDescription()} style={styles.link}>
    {texts.dashboard.settings.tariff.details}
  </VeltoText>
);

const styles = StyleSheet.create({
  link: { ...textStyles.link, alignSelf: 'center', paddingVertical: 12, textAlign: 'center' },
});
