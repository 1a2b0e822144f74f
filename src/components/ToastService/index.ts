export { READING_MS, ToastService } from './ToastService';
