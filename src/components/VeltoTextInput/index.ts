export type { TextInput as InputRef } from 'react-native';
export { EErrorStyleType, type VeltoTextInputProps } from './types';
export { VeltoTextInput } from './VeltoTextInput';
