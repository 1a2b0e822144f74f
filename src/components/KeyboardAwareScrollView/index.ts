export { KeyboardAwareScrollView } from './KeyboardAwareScrollView';
export { ScrollHostContext } from './scrollHost';
