export { ToastService } from './ToastService';
