/*
 * Puts one question in two forms: the native alert on iOS, the app's own full-screen alert
 * elsewhere. Both offer the same two answers, and only the second runs the callback; cancelling
 * has no handler here, so the caller isn't told of it.
 */
import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

const { cancel, logout } = texts.global;
const { goBackConfirmDescription } = texts.dashboard.settings.ivrSchemeCreate;

/** What has been changed and not saved is lost with the screen. */
export function askToLeave(onLeave: () => void) {
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert('', goBackConfirmDescription, [
      { text: cancel, style: 'cancel' },
      { text: logout, style: 'destructive', onPress: onLeave },
    ]);
    // Without this return iOS would go on and open the second alert too.
    return;
  }
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    content: goBackConfirmDescription,
    isTextCenter: true,
    isFullScreen: true,
    buttons: [
      { title: cancel, type: IButtonType.empty },
      { title: logout, type: IButtonType.error, onPress: onLeave },
    ],
  });
}
