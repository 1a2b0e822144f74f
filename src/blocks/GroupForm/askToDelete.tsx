import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import { markTextInclusion } from '@/components/search';
import { EFontWeight, EGeneralColors, ETextColors } from '@/components/theme';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { cancel, remove } = texts.global;

export function askToDelete(name: string, onConfirm: () => void) {
  const title = `${texts.group.deleteGroupTitle}?`;
  const text = texts.group.deleteGroupText(name);
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert(
      title,
      text,
      [
        { text: cancel, style: 'cancel' },
        { text: remove, onPress: onConfirm },
      ],
      { cancelable: true },
    );
    return;
  }
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    title,
    isTextCenter: true,
    content: markTextInclusion(
      text,
      name,
      { marginTop: 8, fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.dark },
      EGeneralColors.black,
      { fontWeight: EFontWeight.bold },
    ),
    buttons: [
      { title: cancel, type: IButtonType.empty, onPress: VeltoAlertManager.closeAllAlerts },
      { title: remove, type: IButtonType.error, onPress: onConfirm },
    ],
  });
}
