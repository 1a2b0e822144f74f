import { biometrics } from '@/platform/device/biometrics';
import { BiometricService } from '@/services/BiometricService';
import texts from '@/texts/catalogue';

export enum ScanResult {
  recognised,
  cancelled,
  failed,
}

/** Lets the phone's sensor stand in for the PIN code, once it has recognised the user. */
export async function scanBiometric(): Promise<ScanResult> {
  try {
    const isRecognised = await biometrics.authenticate(texts.extensionAuth.create.fingerprint);
    if (!isRecognised) return ScanResult.cancelled;
    await BiometricService.setAuthBiometric(true);
    return ScanResult.recognised;
  } catch (error) {
    BiometricService.catchError(error);
    return ScanResult.failed;
  }
}
