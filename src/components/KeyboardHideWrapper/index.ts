export { KeyboardHideWrapper } from './KeyboardHideWrapper';
