/*
 * Renders what paid services cost, in two forms: a list of all that a save will connect, and a
 * note about one option that was just turned on. Both only draw their props and leave the price
 * itself to PaidByPeriod. The polite live regions let a screen reader tell a changed list once it
 * has finished speaking.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { infoStyles, PaidByPeriod } from '@/blocks/UpSale';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PaidServiceEntry, ProductService } from '@/server/operations/models';
import texts from '@/texts/catalogue';

const { saveUpSaleText, upSaleConnectionTerms } = texts.group.upsale;

interface PaidOptionsProps {
  /**
   * Drawn as given: isHidden is not read here, so entries meant to stay unseen must be filtered
   * out before, as getNamedServices does. The code is the React key and has to be unique in the
   * list.
   */
  services: readonly PaidServiceEntry[];
  isEditMode: boolean;
}

/** What a save will connect and what that costs. */
export function PaidOptions({ services, isEditMode }: PaidOptionsProps) {
  return (
    <View aria-live="polite" style={styles.block}>
      <VeltoText style={styles.text}>{saveUpSaleText}</VeltoText>
      {services.map(({ code, title, service }) => (
        <View key={code} style={infoStyles.infoListRow}>
          <View style={[infoStyles.infoListMarker, styles.marker]} />
          <VeltoText style={[styles.text, styles.option]}>
            {title}:<PaidByPeriod service={service} />
          </VeltoText>
        </View>
      ))}
      <VeltoText style={styles.text}>{upSaleConnectionTerms(isEditMode)}</VeltoText>
    </View>
  );
}

/** What the option costs that the switch above has just turned on. */
export const PaidNote = memo(function PaidNote({ service }: { service: Partial<ProductService> }) {
  return (
    <VeltoText aria-live="polite" style={[styles.text, styles.note]}>
      {texts.global.paidService}
      <PaidByPeriod service={service} />
    </VeltoText>
  );
});

const styles = StyleSheet.create({
  block: { gap: 8, padding: 16 },
  text: { fontSize: 13, lineHeight: 18, color: ETextColors.dark },
  marker: { marginTop: 7 },
  option: { flex: 1 },
  note: { paddingHorizontal: 16, paddingBottom: 12 },
});
