import type { ComponentProps } from 'react';
import { FullScreenNotification } from './FullScreenNotification';

type NoticeDialogProps = Pick<
  ComponentProps<typeof FullScreenNotification>,
  'type' | 'isVisible' | 'onRequestClose'
>;

/** The notice as a card over the page that it is about, which stays in sight. */
export const NoticeDialog = (props: NoticeDialogProps) => (
  <FullScreenNotification isModal transparent headerHide {...props} />
);
