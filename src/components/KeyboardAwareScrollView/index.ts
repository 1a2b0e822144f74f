export { AboveKeyboard } from './AboveKeyboard';
export { KeyboardAwareScrollView } from './KeyboardAwareScrollView';
export { ScrollHostContext } from './scrollHost';
export { useReveal } from './useReveal';
