import * as phone from 'expo-local-authentication';
import { expect, it, vi } from 'vitest';

vi.mock('expo-local-authentication', async (importOriginal) => ({
  ...(await importOriginal<typeof phone>()),
  isEnrolledAsync: async () => true,
  getEnrolledLevelAsync: vi.fn(),
  supportedAuthenticationTypesAsync: vi.fn(),
}));

it('has no sensor while an iPhone has locked it after too many wrong fingers', async () => {
  const { biometrics } = await vi.importActual<typeof import('./biometrics')>('./biometrics.ts');
  vi.mocked(phone.supportedAuthenticationTypesAsync).mockResolvedValue([
    phone.AuthenticationType.FINGERPRINT,
  ]);
  vi.mocked(phone.getEnrolledLevelAsync).mockResolvedValue(phone.SecurityLevel.BIOMETRIC_STRONG);
  expect(await biometrics.getBiometryType()).toBe('TouchID');

  vi.mocked(phone.getEnrolledLevelAsync).mockResolvedValue(phone.SecurityLevel.SECRET);
  expect(await biometrics.getBiometryType()).toBeUndefined();
});
