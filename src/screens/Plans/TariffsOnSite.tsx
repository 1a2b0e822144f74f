import { StyleSheet } from 'react-native';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { useOpenWebTariffDescription } from './useOpenWebTariffDescription';

export const TariffsOnSite = () => (
  <VeltoText accessibilityRole="link" onPress={useOpenWebTariffDescription()} style={styles.link}>
    {texts.dashboard.settings.tariff.details}
  </VeltoText>
);

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    paddingVertical: 12,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: ETextColors.link,
  },
});
