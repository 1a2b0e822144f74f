import { askInQueue } from '@/components';
import { showActionSheet } from '@/platform/dialogs/dialogs';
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
  if (!Device.isIOS) {
    return askInQueue({ title, text: note ? `${question} ${note}` : question, action, onConfirm });
  }
  showActionSheet({
    title: question,
    message: note,
    buttons: [
      { text: texts.global.cancel, style: 'cancel' },
      { text: action, style: 'destructive', onPress: onConfirm },
    ],
  });
}
