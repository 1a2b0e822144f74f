export { EErrorStyleType, type VeltoTextInputProps } from './types';
export { VeltoTextInput } from './VeltoTextInput';
