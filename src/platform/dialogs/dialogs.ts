// biome-ignore lint/correctness/useReactNativePlatformComponents: callers ask for the iPhone's list only there
import { ActionSheetIOS, Alert } from 'react-native';
import texts from '@/texts/catalogue';
import type { ShowAlert } from './dialogs.types';
import { withLock } from './lockedAnswers';

/** The system's own button would be named in the language of the phone. */
const close = { text: texts.global.ok };

export const showAlert: ShowAlert = ({ title = '', message, buttons, isCancelable = false, onClose }) => {
  const answers = withLock(buttons?.length ? buttons : [close]).map(({ onPress, ...button }) => ({
    ...button,
    onPress: () => {
      onClose?.();
      onPress?.();
    },
  }));
  Alert.alert(title, message, answers, { cancelable: isCancelable, onDismiss: onClose });
};

/** The list of actions at the lower edge of an iPhone. */
export const showActionSheet: ShowAlert = ({ title, message, buttons = [] }) => {
  const answers = withLock(buttons);
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      message,
      options: buttons.map(({ text }) => text),
      cancelButtonIndex: buttons.findIndex(({ style }) => style === 'cancel'),
      destructiveButtonIndex: buttons.findIndex(({ style }) => style === 'destructive'),
    },
    (index) => answers[index]?.onPress?.(),
  );
};
