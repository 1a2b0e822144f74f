/*
 * Turns the values of EIVRSchemeAction into buttons with a title and an icon from itemTexts, and
 * shows the same buttons as an action sheet on Android and as rows in a picker wrapper elsewhere.
 * A press closes the sheet and then reports the action; the parent holds the visibility and does
 * the adding.
 */
import { StyleSheet } from 'react-native';
import { IOSPickerAlertWrapper, Pressable, VeltoActionSheet, VeltoImage } from '@/components';
import { ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EIVRSchemeAction } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { itemTexts } from './itemTexts';

interface AddItemModalProps {
  isVisible: boolean;
  onClose: () => void;
  /**
   * Gets the action alone: where the new step goes is for the parent to know.
   */
  onAdd: (action: EIVRSchemeAction) => void;
}

/** The kinds of steps. */
export function AddItemModal({ isVisible, onClose, onAdd }: AddItemModalProps) {
  // A new enum member appears here by itself, but needs its entry in itemTexts, whose title is
  // read without a check.
  const buttons = Object.values(EIVRSchemeAction).map((action) => ({
    title: itemTexts[action].title,
    icon: itemTexts[action].icon,
    onPress: () => {
      // Closing comes first, so onAdd runs when the parent has already been told to hide the
      // sheet.
      onClose();
      onAdd(action);
    },
  }));
  if (Device.isAndroid)
    return <VeltoActionSheet visible={isVisible} btns={buttons} onRequestClose={onClose} />;
  return (
    <IOSPickerAlertWrapper
      isVisible={isVisible}
      header={texts.dashboard.settings.ivrSchemeCreate.addItem}
      onClose={onClose}
      lastButtonText={texts.global.cancel}
      lastButtonPress={onClose}
    >
      {/* The sheet's own rows are ticked ones: nothing is chosen here. */}
      {buttons.map(({ title, icon, onPress }, index) => (
        <Pressable key={title} onPress={onPress} style={[styles.row, index > 0 && styles.line]}>
          <VeltoImage name={icon} tintColor={ETextColors.dark} style={styles.icon} />
          <VeltoText style={textStyles.row}>{title}</VeltoText>
        </Pressable>
      ))}
    </IOSPickerAlertWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingHorizontal: 16 },
  line: { borderTopWidth: 1, borderColor: EViewColors.separatorDark },
  icon: { width: 24, height: 24 },
});
