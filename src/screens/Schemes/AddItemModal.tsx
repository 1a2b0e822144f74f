import { IOSPickerAlertWrapper, VeltoActionSheet } from '@/components';
import { EIVRSchemeAction } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { itemTexts } from './itemTexts';

interface AddItemModalProps {
  isVisible: boolean;
  onClose: () => void;
  onAdd: (action: EIVRSchemeAction) => void;
}

/** The kinds of steps. */
export function AddItemModal({ isVisible, onClose, onAdd }: AddItemModalProps) {
  const buttons = Object.values(EIVRSchemeAction).map((action) => ({
    title: itemTexts[action].title,
    icon: itemTexts[action].icon,
    onPress: () => {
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
      buttons={buttons}
      onClose={onClose}
      lastButtonText={texts.global.cancel}
      lastButtonPress={onClose}
    />
  );
}
