/*
 * Checks how the phone's answers become the name of a sensor and the outcome of a question. The
 * functions of expo-local-authentication that ask the phone are replaced, while its enums stay
 * real; each test sets the answers it needs before it calls the module.
 */
import * as phone from 'expo-local-authentication';
import { expect, it, vi } from 'vitest';

vi.mock('expo-local-authentication', async (importOriginal) => ({
  ...(await importOriginal<typeof phone>()),
  // Stays true throughout, so a test that finds no sensor can't owe that to a missing enrolment.
  isEnrolledAsync: async () => true,
  authenticateAsync: vi.fn(),
  getEnrolledLevelAsync: vi.fn(),
  supportedAuthenticationTypesAsync: vi.fn(),
}));

const load = async () => (await vi.importActual<typeof import('./biometrics')>('./biometrics.ts')).biometrics;

it('has no sensor while an iPhone has locked it after too many wrong fingers', async () => {
  const biometrics = await load();
  vi.mocked(phone.supportedAuthenticationTypesAsync).mockResolvedValue([
    phone.AuthenticationType.FINGERPRINT,
  ]);
  vi.mocked(phone.getEnrolledLevelAsync).mockResolvedValue(phone.SecurityLevel.BIOMETRIC_STRONG);
  expect(await biometrics.getBiometryType()).toBe('TouchID');

  // The fingerprint type set above still holds; only the level falls below `BIOMETRIC_WEAK`, and
  // that alone must hide the sensor.
  vi.mocked(phone.getEnrolledLevelAsync).mockResolvedValue(phone.SecurityLevel.SECRET);
  expect(await biometrics.getBiometryType()).toBeUndefined();
});

it('opens for the right finger alone: neither for a question that was given up nor for a wrong finger', async () => {
  const biometrics = await load();
  const answer = (given: phone.LocalAuthenticationResult) => {
    vi.mocked(phone.authenticateAsync).mockResolvedValueOnce(given);
    return biometrics.authenticate('Вход');
  };
  expect(await answer({ success: true })).toBe(true);
  for (const error of ['user_cancel', 'user_fallback', 'system_cancel', 'app_cancel'] as const) {
    expect(await answer({ success: false, error }), error).toBe(false);
  }
  // A failed recognition rejects instead of answering false, so a caller can tell it from giving
  // up.
  await expect(answer({ success: false, error: 'authentication_failed' })).rejects.toThrow();
});
