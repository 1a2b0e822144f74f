import { biometrics } from '@/platform/device/biometrics';
import type { BiometryType } from '@/platform/device/biometrics.types';
import { LocalStore, UNREADABLE } from './LocalStore';
import { Log } from './Log';

/** Wrong PIN codes allowed after a right one. */
const TRIES = 3;

/** What is stored of the application's lock. */
export interface BiometricData {
  /** The sensor may stand in for the PIN code. */
  biometric: boolean;
  code: string | null;
  /** The PIN code is asked for. */
  codeVerify: boolean;
  biometryType?: BiometryType;
  biometricRetryCount: number;
}

const catchError = (error: unknown) => Log.message('BiometricService: ', error);

/** Keeps the PIN code and how it is asked for. Only this service touches its stored entries. */
// biome-ignore lint/complexity/noStaticOnlyClass: the phone has one lock, known by this name
export class BiometricService {
  /** The sensor of this phone, if it has one that can be used. */
  static biometryType?: BiometryType;

  static catchError = catchError;

  static init = async () => {
    try {
      BiometricService.biometryType = await biometrics.getBiometryType();
    } catch (error) {
      catchError(error);
    }
  };

  /** A full phone keeps no count. */
  private static triesLeft = TRIES;

  private static setTries = (count: number) => {
    BiometricService.triesLeft = count;
    return LocalStore.storeData('BIOMETRIC_RETRY_COUNT', String(count));
  };

  /** Counts a wrong PIN code; true while more may be tried. */
  static retry = async (): Promise<boolean> => {
    try {
      const left = (await BiometricService.getBiometricData()).biometricRetryCount - 1;
      await BiometricService.setTries(left);
      return left > 0;
    } catch (error) {
      catchError(error);
      return false;
    }
  };

  /** Sets the PIN code, or without one takes the lock away. Answers whether a code is kept. */
  static setAuthCode = async (code?: string): Promise<boolean> => {
    try {
      if (!code) {
        await LocalStore.removeData('CODE');
        await BiometricService.setAuthCodeVerify(false);
        return false;
      }
      await LocalStore.storeData('CODE', code);
      await BiometricService.setTries(TRIES);
      // A lock whose code was not kept could never be opened again.
      if ((await LocalStore.retrieveData('CODE')) !== code) return false;
      await BiometricService.setAuthCodeVerify(true);
      return true;
    } catch (error) {
      catchError(error);
      return false;
    }
  };

  static setAuthCodeVerify = async (isAsked: boolean) => {
    try {
      if (isAsked) await LocalStore.storeData('CODE_VERIFY', 'true');
      else await BiometricService.clearBiometricData();
    } catch (error) {
      catchError(error);
    }
  };

  static setAuthBiometric = async (isOn: boolean) => {
    try {
      const { biometryType } = BiometricService;
      if (isOn && biometryType) await LocalStore.storeData('BIOMETRIC', biometryType);
      if (!isOn) await LocalStore.removeData('BIOMETRIC');
    } catch (error) {
      catchError(error);
    }
  };

  static getBiometricData = async (): Promise<BiometricData> => {
    const code = await LocalStore.retrieveData('CODE');
    const codeVerify = await LocalStore.retrieveData('CODE_VERIFY');
    const biometric = await LocalStore.retrieveData('BIOMETRIC');
    const tries = await LocalStore.retrieveData('BIOMETRIC_RETRY_COUNT');
    return {
      biometric: Boolean(biometric),
      code,
      // Where that can't be read, a code that is there has been set for this.
      codeVerify: Boolean(codeVerify === UNREADABLE ? code : codeVerify),
      biometryType: BiometricService.biometryType,
      biometricRetryCount: Math.min(tries ? Number(tries) : TRIES, BiometricService.triesLeft),
    };
  };

  /** In a browser another tab may have switched the lock off. An unreadable entry is no such news. */
  static isSwitchedOff = async (): Promise<boolean> =>
    (await LocalStore.retrieveData('CODE_VERIFY')) === null;

  static clearBiometricData = async () => {
    try {
      await LocalStore.removeData('CODE');
      await LocalStore.removeData('CODE_VERIFY');
      await LocalStore.removeData('BIOMETRIC');
    } catch (error) {
      catchError(error);
    }
  };
}
