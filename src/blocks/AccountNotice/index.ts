export { FullScreenNotification, styles as noticeStyles } from './FullScreenNotification';
export { navHeader } from './navHeader';
export { IFullScreenNotificationType } from './notices';
export { withAccountStatusNotification } from './withAccountStatusNotification';
