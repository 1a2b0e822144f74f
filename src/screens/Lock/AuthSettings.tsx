/*
 * Reads the stored lock state on every focus and drives both switches from it. Turning the code on
 * or off leads to the code screen, and its outcome appears here once focus returns and showStored
 * reads again. The sensor's switch works in place: a scan, then a fresh read.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { isTwoFactorOn } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { AuthSettingsView } from './AuthSettingsView';
import { ScanResult, scanBiometric } from './scanBiometric';

const { createShortCode, changeShortCode, disableShortCode } = texts.dashboard.settings;
const route = IScreensNames.CreateShortCodeDashboard;

/**
 * Without createNewCode the screen checks the present code, and successFunc takes the place of its
 * usual step back.
 */
const askOldCode = (pageTitle: string, successFunc: () => void) =>
  NavigationService.navigate(route, {
    onlyCode: true,
    isLogin: false,
    pageTitle,
    successFunc,
  });

/**
 * With a code in place, replace puts the creation screen where the question for the old code was,
 * so going back from it leads here and not to that question.
 */
async function goToCreateShortCode() {
  const { code } = await BiometricService.getBiometricData();
  // An unreadable code is still one: nobody may replace it without knowing it.
  if (code === null) NavigationService.navigate(route, { createNewCode: true, pageTitle: createShortCode });
  else askOldCode(changeShortCode, () => NavigationService.replace(route, { createNewCode: true }));
}

const goToDisableShortCode = () =>
  askOldCode(disableShortCode, async () => {
    // Called without a code, this switches the lock off. It has to end before goBack, or the read
    // on focus could still find the old state.
    await BiometricService.setAuthCode();
    NavigationService.goBack();
  });

/** How the application lets its user in: the PIN code and the phone's sensor. */
export function AuthSettings({ navigation }: ScreenProps) {
  const isCodeNeeded = useSelector(isTwoFactorOn);
  const [enabledShortCode, setEnabledShortCode] = useState<boolean>();
  const [enabledTouchAuth, setEnabledTouchAuth] = useState(false);
  // A ref and not state, so a second press sees it even before the next render.
  const isLeaving = useRef(false);

  const showStored = useHandler(async () => {
    const { code, codeVerify, biometric } = await BiometricService.getBiometricData();
    // A failed read says nothing about the lock.
    if (code === '') {
      // Just an unknown state turns into off: undefined becomes false, while a shown true stays
      // true.
      setEnabledShortCode((shown = false) => shown);
      return;
    }
    const isLocked = Boolean(code) && codeVerify;
    setEnabledShortCode(isLocked);
    // The sensor counts only on top of a code that is in force.
    setEnabledTouchAuth(isLocked && biometric);
  });

  const handleFocus = useHandler(() => {
    isLeaving.current = false;
    showStored();
  });
  useEffect(() => navigation.addListener('focus', handleFocus), [navigation, handleFocus]);

  const switchShortCode = (isOn: boolean) => {
    // On and off open the same screen: after a second press it would take away the code just made.
    if (isLeaving.current) return;
    isLeaving.current = true;
    // Shows the wish at once; if the user backs out, the read on focus brings the stored position
    // back.
    setEnabledShortCode(isOn);
    if (isOn) {
      goToCreateShortCode();
      return;
    }
    setEnabledTouchAuth(false);
    goToDisableShortCode();
  };

  const switchTouchAuth = async (isOn: boolean) => {
    if (!isOn) {
      setEnabledTouchAuth(false);
      await BiometricService.setAuthBiometric(false);
      return;
    }
    const success = (await scanBiometric()) === ScanResult.recognised;
    await AnalyticsService.reportEvent(TEvent.Login_Touch_Id, { success });
    // The switch isn't set from success but from what is stored after the scan.
    await showStored();
  };

  return (
    <AuthSettingsView
      enabledShortCode={enabledShortCode}
      isCodeNeeded={isCodeNeeded}
      enabledTouchAuth={enabledTouchAuth}
      biometryType={BiometricService.biometryType}
      switchShortCode={switchShortCode}
      changeShortCode={goToCreateShortCode}
      switchTouchAuth={switchTouchAuth}
    />
  );
}
