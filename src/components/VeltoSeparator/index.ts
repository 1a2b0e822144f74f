export { VeltoSeparator } from './VeltoSeparator';
