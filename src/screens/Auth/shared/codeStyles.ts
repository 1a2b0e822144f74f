import { StyleSheet } from 'react-native';
import { Device } from '@/services/Device';

/** What the screens for codes have in common. */
export const codeStyles = StyleSheet.create({
  form: { alignSelf: 'stretch' },
  resend: { minHeight: 20, marginTop: 16 },
  button: { marginTop: 24, paddingHorizontal: Device.isSE ? 40 : 48 },
});
