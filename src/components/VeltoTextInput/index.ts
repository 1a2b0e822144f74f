export type { TextInput as InputRef } from 'react-native';
export { CardField } from './CardField';
export { refusedProps } from './refusedProps';
export { EErrorStyleType, type VeltoTextInputProps } from './types';
export { VeltoTextInput } from './VeltoTextInput';
