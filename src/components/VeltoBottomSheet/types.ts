import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { VeltoModalProps } from '../VeltoModal';

export interface VeltoBottomSheetHandle {
  /** Adds the sheet's silent entry to the queue, or closes its id. */
  setVisible: (isVisible: boolean) => void;
  showFullView: () => void;
}

export interface VeltoBottomSheetProps
  extends Pick<VeltoModalProps, 'stack' | 'statusBarStyle' | 'statusBarPrevStyle'> {
  bottomSheetId?: number;
  children?: ReactNode;
  /** Without a title there is no header. */
  title?: string;
  /** Follows the title on Android. */
  titleHint?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  useAndroidHeader?: boolean;
  isHeaderDeliverDisable?: boolean;
  /** Stands between the header and the content. */
  header?: ReactNode;
  /**
   * The owner's cancel. The sheet's own ways to close it (cross, swipe, a press above) set both flags; the
   * cancel button and the hardware back button set none.
   */
  onBack?: (isClosing?: boolean, isKeeping?: boolean) => void;
  /** The sheet's own ways to close it, when there is no `onBack`. */
  onClose?: () => void;
  /** The submit button also shows by default; null leaves it out. */
  onSubmit?: (() => void) | null;
  cancelText?: string;
  submitText?: string;
  isSubmitEnabled?: boolean;
  isPullButtonEnabled?: boolean;
  isCloseButtonEnabled?: boolean;
  /** Android: a bar with both buttons under the content. */
  isExtendedButtons?: boolean;
  /** Each change slides the body out and back in around the new content. */
  isSwipeChildren?: unknown;
  isModalWithoutBackground?: boolean;
  /** A fixed layout without dragging. */
  isRequiresList?: boolean;
  /** Takes the content's place once the body has been pulled up. */
  expandView?: ReactNode;
  /** Covers the screen once the body has been pulled up. */
  fullView?: ReactNode;
  showFullView?: boolean;
}

/** What the body shows: its content, or what pulling it up has revealed. */
export type SheetStage = 'preview' | 'expand' | 'full';
