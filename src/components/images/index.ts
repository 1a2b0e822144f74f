export { default, default as imageSources } from './imageSources';
export { type ImageSize, imageSizes, TImage } from './pictures';
