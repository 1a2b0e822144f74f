export { DialogBackground } from './DialogBackground';
export { DialogHost } from './DialogHost';
export { DialogLayer } from './DialogLayer';
export { measureInHost } from './measureInHost';
