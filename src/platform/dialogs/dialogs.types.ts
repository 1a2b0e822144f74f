export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

/** The system's own dialog, drawn above everything else. */
export interface SystemDialog {
  title?: string;
  message?: string;
  /** Without any there is one that only closes the dialog. */
  buttons?: DialogButton[];
  /** A press beside the dialog, or the back button, closes it without a choice. */
  isCancelable?: boolean;
  /** It is gone: by a button, or because Android has put another in its place. */
  onClose?: () => void;
}

export type ShowAlert = (dialog: SystemDialog) => void;
