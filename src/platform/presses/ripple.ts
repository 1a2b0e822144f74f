import { Platform } from 'react-native';

/** Whether presses are answered by a ripple; elsewhere the pressed part fades. */
export const hasRipple = Platform.OS === 'android';
