import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Platform } from 'react-native';
import texts from '@/texts/catalogue';
import type { Biometrics } from './biometrics.types';

const GIVEN_UP: readonly string[] = ['user_cancel', 'user_fallback', 'system_cancel', 'app_cancel'];

export const biometrics: Biometrics = {
  getBiometryType: async () => {
    // Unlike the question whether a finger is enrolled, this one counts no sensor that iOS has locked.
    if ((await getEnrolledLevelAsync()) < SecurityLevel.BIOMETRIC_WEAK) return undefined;
    const types = await supportedAuthenticationTypesAsync();
    if (types.includes(AuthenticationType.FINGERPRINT)) return 'TouchID';
    const hasFaceID = Platform.OS === 'ios' && types.includes(AuthenticationType.FACIAL_RECOGNITION);
    return hasFaceID ? 'FaceID' : undefined;
  },

  authenticate: async (message) => {
    // The application's own PIN code is the way round, not the phone's.
    const answer = await authenticateAsync({
      promptMessage: message,
      cancelLabel: texts.global.cancel,
      fallbackLabel: '',
      disableDeviceFallback: true,
    });
    if (!answer.success && !GIVEN_UP.includes(answer.error)) throw new Error(answer.error);
    return answer.success;
  },
};
