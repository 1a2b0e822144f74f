/*
 * Asks whether to log off and runs logOff only at yes, with the native alert on iOS and the
 * application's own elsewhere.
 */
import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

export function askToLogOff(logOff: () => void) {
  const { title, content } = texts.logout;
  const { yes, cancel } = texts.global;
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert(title, content, [
      { text: cancel, style: 'cancel' },
      { text: yes, onPress: logOff },
    ]);
    return;
  }
  // The native alert closes by itself at cancel; here the button's handler has to do it.
  VeltoAlertManager.addAlert({
    id: EAlert.logout,
    title,
    content,
    buttons: [
      { title: yes, onPress: logOff },
      { title: cancel, type: IButtonType.empty, onPress: VeltoAlertManager.closeAllAlerts },
    ],
  });
}
