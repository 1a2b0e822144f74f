/*
 * Shows the offer and, once it is accepted, scans, reports the outcome and moves on through the
 * callbacks of the route. A recognised scan calls onSuccess, a cancelled one changes nothing, and
 * any other is reported and leaves the offer open for another try. Declining goes on through
 * onApplyCode without a scan.
 */
import { EAlert, VeltoAlertManager } from '@/components';
import { TImage } from '@/components/images';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { biometrics } from '@/platform/device/biometrics';
import type { BiometryType } from '@/platform/device/biometrics.types';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { AuthVerifyDialogView, type OfferLook } from './AuthVerifyDialogView';
import { ScanResult, scanBiometric } from './scanBiometric';

const { touchId, faceId } = texts.extensionAuth.verifyDialog;

const looks: Record<BiometryType, OfferLook> = {
  TouchID: {
    image: TImage.fingerprint,
    title: touchId.title,
    description: Device.isIOS ? touchId.descriptionIOS : touchId.descriptionAndroid,
    button: Device.isIOS ? touchId.fingerprintIOS : touchId.fingerprintAndroid,
  },
  FaceID: {
    image: TImage.ic_face_id,
    title: faceId.title,
    description: faceId.descriptionIOS,
    button: faceId.buttonTextIOS,
  },
};

/**
 * The last word when the phone names no sensor type: nothing follows but closing the message.
 */
function showNoBiometry() {
  const { error, yes } = texts.global;
  const { touchIdLocked } = texts.login;
  if (Device.isIOS) {
    VeltoAlertManager.openIOSNativeAlert(error, touchIdLocked, [{ text: yes }], { cancelable: true });
  } else {
    VeltoAlertManager.addAlert({
      id: EAlert.error,
      title: error,
      content: touchIdLocked,
      buttons: [{ title: yes }],
    });
  }
}

/** Offers the phone's sensor to who has just made a PIN code. */
export function AuthVerifyDialog({ route }: ScreenProps<'AuthVerifyDialog'>) {
  // Both ways lead to the main screen unless the caller passes its own.
  const {
    biometric,
    onSuccess = NavigationService.goToMainScreen,
    onApplyCode = NavigationService.goToMainScreen,
  } = route.params;

  // Asks for the sensor type anew, because the one in the route was read before this screen opened
  // and may no longer hold.
  const scan = async () => {
    try {
      if (!(await biometrics.getBiometryType())) {
        showNoBiometry();
        return;
      }
    } catch (error) {
      BiometricService.catchError(error);
      return;
    }
    const result = await scanBiometric();
    // Leaves before the report, so backing out doesn't count as a failed login.
    if (result === ScanResult.cancelled) return;
    const success = result === ScanResult.recognised;
    await AnalyticsService.reportEvent(TEvent.Login_Touch_Id, { success });
    if (success) onSuccess();
  };

  // A missing type falls back to the fingerprint look, so there is something to draw. The arrow
  // around onApplyCode keeps out whatever the button passes on a press.
  return (
    <AuthVerifyDialogView
      look={looks[biometric.biometryType ?? 'TouchID']}
      onAccept={scan}
      onDecline={() => onApplyCode()}
    />
  );
}
