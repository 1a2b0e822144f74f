export { dismissKeyboard, KeyboardHideWrapper } from './KeyboardHideWrapper';
