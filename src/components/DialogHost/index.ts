export { DialogHost } from './DialogHost';
export { DialogLayer } from './DialogLayer';
