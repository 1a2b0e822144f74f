export { FullScreenNotification, styles as noticeStyles } from './FullScreenNotification';
export { NarrowNotification } from './NarrowNotification';
export { NoticeDialog } from './NoticeDialog';
export { NavHeader, navHeader } from './navHeader';
export { IFullScreenNotificationType } from './notices';
export { withAccountStatusNotification } from './withAccountStatusNotification';
