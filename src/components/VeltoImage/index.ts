export { usePictureSize } from './usePictureSize';
export { VeltoImage } from './VeltoImage';
