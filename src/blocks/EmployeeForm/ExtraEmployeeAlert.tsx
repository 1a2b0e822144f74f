/*
 * Renders an alert that names the monthly price of one more employee and how many the plan already
 * includes, then lets the user go on or put it off. The price is worked out by a local hook from
 * two paid options, the included number comes from a selector, and both are put into catalogue
 * texts. Nothing is created here: the button that adds calls onAdd and a request to close calls
 * onClose, so what follows is up to the owner of the alert.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EAlert, IButtonType, VeltoAlert, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isMoreExtendedAllowGroup, isMoreThenBaseAllowGroup } from '@/store/product/options';
import { getIncludedEmployees } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';

const { upSale } = texts.employees.newEmployee;

/** What a further employee costs in a month. An exchange without a price of its own pays that of its plan. */
function useFee() {
  const { service_fee } = usePaidOption(IServices.PROFILE);
  const plan = usePaidOption(IServices.ALLOW_GROUPS);
  // A fee of 0 counts as no fee, just as a missing one does, and falls through to the price of the
  // plan.
  if (service_fee) return service_fee;
  // Asked before the check below, so that 80 wins where both hold. A plan that passes neither
  // check costs 60.
  if (isMoreExtendedAllowGroup(plan)) return 80;
  return isMoreThenBaseAllowGroup(plan) ? 70 : 60;
}

interface ExtraEmployeeAlertProps {
  onAdd: () => void;
  onClose: () => void;
}

/** Tells before a creation that this employee is one to pay for. */
export function ExtraEmployeeAlert({ onAdd, onClose }: ExtraEmployeeAlertProps) {
  const fee = useFee();
  // While the number is unknown, the description is built with 0.
  const included = useSelector(getIncludedEmployees) ?? 0;
  return (
    <VeltoAlert
      id={EAlert.prompt}
      os="android"
      isFullScreen
      content={
        <View style={styles.content}>
          <VeltoImage name={TImage.user_push_warning} style={styles.picture} />
          <VeltoText accessibilityRole="header" style={styles.title}>
            {upSale.title}
          </VeltoText>
          <VeltoText style={styles.text}>
            {`${upSale.description(included)} `}
            <VeltoText style={[styles.text, styles.fee]}>
              <VeltoText style={[styles.text, styles.fee, styles.bold]}>{fee}</VeltoText>
              {`\u00a0${texts.global.perMonth}`}
            </VeltoText>
          </VeltoText>
        </View>
      }
      footerContent={upSale.footerText}
      buttons={[
        { title: texts.global.later, type: IButtonType.empty },
        { title: texts.global.add, type: IButtonType.main, onPress: onAdd },
      ]}
      onRequestClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8 },
  picture: { width: 120, height: 120, marginBottom: 16 },
  title: textStyles.title,
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.hint },
  fee: { color: ETextColors.success },
  bold: { fontWeight: EFontWeight.bold },
});
