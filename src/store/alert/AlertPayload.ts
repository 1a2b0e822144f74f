import type { ReactNode } from 'react';

export interface AlertButton<Type extends string = string> {
  title: string;
  onPress?: () => void;
  type?: Type;
}

/** An entry of the queue of dialogs. */
export interface AlertPayload {
  /** A well-known dialog's number; without one the queue gives the entry its own. */
  id?: number;
  title?: string;
  /** A text becomes a paragraph, a ready-made view is drawn as it is. */
  content?: ReactNode;
  /** The name of a picture above the title. */
  image?: string;
  buttons?: AlertButton[];
  isFullScreen?: boolean;
  isTextCenter?: boolean;
  footerContent?: string;
  showCloseIcon?: boolean;
  /** Draws nothing: marks that the sheet or notice of this id is open. */
  silent?: boolean;
  /** Forces the look of one platform. */
  os?: 'ios' | 'android';
  onRequestClose?: () => void;
}
