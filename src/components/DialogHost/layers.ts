import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DialogSettings {
  children?: ReactNode;
  /** What a screen reader calls the dialog; without it the content names it. */
  label?: string;
  /** The back button; also Escape and a press beside the content unless `onDismiss` answers those. */
  onRequestClose?: () => void;
  onDismiss?: () => void;
  /** The dialog has come to rest. */
  onShow?: () => void;
  /** Nothing dims the screen below, and a press beside the content closes nothing. */
  isTransparent?: boolean;
  /** Dims the screen below in another colour than usual. */
  backdropColor?: string;
  /** The content rests at the bottom edge and is as high as it needs to be. */
  isBottom?: boolean;
  isSlidingIn?: boolean;
  isSlidingOut?: boolean;
  style?: StyleProp<ViewStyle>;
}

export interface DialogRecord {
  key: number;
  /** A closed dialog stays until it has left the screen, drawn as it was last. */
  isOpen: boolean;
  settings: DialogSettings;
}

let dialogs: readonly DialogRecord[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

const update = (next: readonly DialogRecord[]) => {
  dialogs = next;
  for (const listener of listeners) listener();
};

export const getDialogs = () => dialogs;

export const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

export const makeDialogKey = () => {
  lastKey += 1;
  return lastKey;
};

/** Draws the dialog on top of all others, or where it stands when it is open already. */
export const drawDialog = (key: number, settings: DialogSettings) => {
  const record = { key, isOpen: true, settings };
  const isStanding = dialogs.some((dialog) => dialog.key === key && dialog.isOpen);
  update(
    isStanding
      ? dialogs.map((dialog) => (dialog.key === key ? record : dialog))
      : [...dialogs.filter((dialog) => dialog.key !== key), record],
  );
};

export const closeDialog = (key: number) =>
  update(dialogs.map((dialog) => (dialog.key === key ? { ...dialog, isOpen: false } : dialog)));

export const forgetDialog = (key: number) =>
  update(dialogs.filter((dialog) => dialog.key !== key || dialog.isOpen));
