export { styles, VeltoLayout } from './VeltoLayout';
