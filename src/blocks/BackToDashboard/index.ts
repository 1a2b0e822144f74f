export { BackToDashboard } from './BackToDashboard';
