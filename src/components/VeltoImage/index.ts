export { VeltoImage } from './VeltoImage';
