/*
 * Hands an alert to the system, not cancelable unless the caller says so.
 */
import { Alert } from 'react-native';
import type { ShowAlert } from './dialogs.types';

export const showAlert: ShowAlert = ({ title = '', message, buttons, isCancelable = false }) =>
  Alert.alert(title, message, buttons, { cancelable: isCancelable });
