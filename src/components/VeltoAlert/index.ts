export type { AlertButton, AlertPayload } from '@/store/alert/AlertPayload';
export { askBeforeLoss, askInQueue } from './askBeforeLoss';
export { EAlert } from './EAlert';
export { androidAlertStyles } from './styles';
export { useLeaving } from './useLeaving';
export { VeltoAlert } from './VeltoAlert';
export { VeltoAlertManager } from './VeltoAlertManager';
export { VeltoAlerts } from './VeltoAlerts';
