/*
 * Offers the removal of a scheme as a text button that first asks for confirmation. While the
 * scheme is active the button is disabled and greyed, and a note below it gives the reason, so the
 * question cannot be opened from here.
 */
import { StyleSheet, View } from 'react-native';
import { EAlert, IButtonType, Pressable, VeltoAlertManager } from '@/components';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { removeScheme, schemeRemoveDisclaimer, removeTitle, removeQuestion } =
  texts.dashboard.settings.ivrSchemeCreate;

interface RemoveSchemeProps {
  /** A number takes the scheme. */
  isActive: boolean;
  /**
   * Runs after the confirmation, not on the first press. The removal itself and whatever follows
   * it are up to the caller.
   */
  onRemove: () => void;
}

export function RemoveScheme({ isActive, onRemove }: RemoveSchemeProps) {
  // Cancel carries no onPress, so choosing it leaves the scheme alone; onRemove hangs on the
  // remove button only.
  const ask = () =>
    VeltoAlertManager.addAlert({
      id: EAlert.deleteIVR,
      title: removeTitle,
      content: removeQuestion,
      isTextCenter: true,
      buttons: [
        { title: texts.global.remove, type: IButtonType.error, onPress: onRemove },
        { title: texts.global.cancel, type: IButtonType.main },
      ],
    });
  return (
    <View>
      <Pressable disabled={isActive} onPress={ask} style={styles.button}>
        <VeltoText style={[styles.title, isActive && styles.disabled]}>{removeScheme}</VeltoText>
      </Pressable>
      {isActive && <VeltoText style={styles.note}>{schemeRemoveDisclaimer}</VeltoText>}
    </View>
  );
}

const styles = StyleSheet.create({
  // Its text stands as near to the card above as that of other removals.
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: -12 },
  title: { fontSize: 15, lineHeight: 20, color: ETextColors.danger },
  disabled: { color: EGeneralColors.secondary },
  note: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: ETextColors.hint },
});
