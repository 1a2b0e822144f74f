/** "TouchID" also stands for a fingerprint sensor on Android. */
export type BiometryType = 'TouchID' | 'FaceID';

export interface Biometrics {
  /** The sensor that can be used now: there is one, the user has enrolled, and it is not locked. */
  getBiometryType: () => Promise<BiometryType | undefined>;
  /** True when the user is recognised, false when he gives up; any other outcome rejects. */
  authenticate: (message: string) => Promise<boolean>;
}
