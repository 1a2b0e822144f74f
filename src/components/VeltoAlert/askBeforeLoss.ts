import type { ReactNode } from 'react';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IButtonType } from '../VeltoButton';
import { EAlert } from './EAlert';
import { VeltoAlertManager } from './VeltoAlertManager';

interface Question<Text extends ReactNode = string> {
  title?: string;
  text: Text;
  /** Names what is done; otherwise something is deleted. */
  action?: string;
  onConfirm: () => void;
}

const { cancel, remove } = texts.global;

/** The question of `askBeforeLoss` in the application's own dialog, where iPhones ask in another way. */
export const askInQueue = ({ title, text, action = remove, onConfirm }: Question<ReactNode>) =>
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    isTextCenter: true,
    // A text without a title gets the whole width.
    isFullScreen: !title,
    title,
    content: text,
    buttons: [
      { title: cancel, type: IButtonType.empty, onPress: VeltoAlertManager.closeAllAlerts },
      { title: action, type: IButtonType.error, onPress: onConfirm },
    ],
  });

/** Asks before something is gone for good: an entry, an employee, what was changed. */
export function askBeforeLoss(question: Question) {
  if (!Device.isIOS) return askInQueue(question);
  const { title = '', text, action = remove, onConfirm } = question;
  VeltoAlertManager.openIOSNativeAlert(title, text, [
    { text: cancel, style: 'cancel' },
    { text: action, style: 'destructive', onPress: onConfirm },
  ]);
}
