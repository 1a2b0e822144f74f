import type { DialogButton } from './dialogs.types';

let isLocked = false;

/** For as long as the lock stands. The answer ends it. */
export const lockAnswers = () => {
  isLocked = true;
  return () => {
    isLocked = false;
  };
};

/**
 * An open question of the system stays in front of the lock, where anybody could answer it: he only cancels it. What is
 * first asked there, such as whether to install an update, leads to nothing behind the lock.
 */
export const withLock = (buttons: DialogButton[]): DialogButton[] => {
  const cancel = isLocked ? undefined : buttons.find(({ style }) => style === 'cancel');
  return buttons.map((button) => ({
    ...button,
    onPress: () => (isLocked && cancel ? cancel : button).onPress?.(),
  }));
};
