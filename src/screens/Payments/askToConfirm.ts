import { EAlert, IButtonType, VeltoAlertManager } from '@/components';
import { showActionSheet } from '@/platform/dialogs';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface Question {
  title?: string;
  question: string;
  /** What else follows from it. */
  note?: string;
  /** Names what is done. */
  action: string;
  onConfirm: () => void;
}

/** Asks before the automatic payment or its card goes. */
export function askToConfirm({ title, question, note, action, onConfirm }: Question) {
  const { cancel } = texts.global;
  if (Device.isIOS) {
    showActionSheet({
      title: question,
      message: note,
      buttons: [
        { text: cancel, style: 'cancel' },
        { text: action, style: 'destructive', onPress: onConfirm },
      ],
    });
    return;
  }
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    os: 'android',
    isTextCenter: true,
    isFullScreen: !title,
    title,
    content: note ? `${question} ${note}` : question,
    buttons: [
      { title: cancel, type: IButtonType.empty, onPress: VeltoAlertManager.closeAllAlerts },
      { title: action, type: IButtonType.error, onPress: onConfirm },
    ],
  });
}
