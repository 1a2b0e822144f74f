/*
 * Shows a fixed refusal and below it the reasons that came with the plan in the route params, one
 * marked row for each. It loads and changes nothing itself. The text of a reason is also the key
 * of its row, so the reasons of one plan have to differ from one another. Without a list of
 * reasons the heading stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { infoStyles } from '@/blocks/UpSale';
import { Page } from '@/components';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';

const { title, cannotChange, reasons } = texts.dashboard.settings.plan;

/** Why a plan can't be chosen now. */
export const PlanChangeRestrictionsInfo = ({ route }: ScreenProps<'PlanChangeRestrictionsInfo'>) => (
  <Page title={title}>
    <VeltoText style={[styles.text, styles.refusal]}>{cannotChange}</VeltoText>
    <View style={styles.reasons}>
      <VeltoText accessibilityRole="header" aria-level={2} style={[styles.text, styles.title]}>
        {reasons}
      </VeltoText>
      {route.params.plan.reasons?.map((reason) => (
        <View key={reason} style={infoStyles.infoListRow}>
          <View style={infoStyles.infoListMarker} />
          <VeltoText style={infoStyles.infoText}>{reason}</VeltoText>
        </View>
      ))}
    </View>
  </Page>
);

const styles = StyleSheet.create({
  text: textStyles.paragraph,
  refusal: { color: EGeneralColors.error },
  reasons: { gap: 8 },
  title: { fontWeight: EFontWeight.bold },
});
