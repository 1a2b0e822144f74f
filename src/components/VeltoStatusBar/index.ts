export { VeltoStatusBar } from './VeltoStatusBar';
