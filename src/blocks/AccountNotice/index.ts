export { FullScreenNotification, styles as noticeStyles } from './FullScreenNotification';
export { NarrowNotification } from './NarrowNotification';
export { navHeader } from './navHeader';
export { IFullScreenNotificationType } from './notices';
export { withAccountStatusNotification } from './withAccountStatusNotification';
