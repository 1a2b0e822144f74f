import { PasswordRecoveryStep1 } from '@/screens/Auth/PasswordRecovery/PasswordRecoveryStep1';
import { PasswordRecoveryStep2 } from '@/screens/Auth/PasswordRecovery/PasswordRecoveryStep2';
import { PasswordRecoveryStep3 } from '@/screens/Auth/PasswordRecovery/PasswordRecoveryStep3';
import { SignIn } from '@/screens/Auth/SignIn/SignIn';
import { Start } from '@/screens/Auth/Start/Start';
import { Verification } from '@/screens/Auth/Verification/Verification';
import { VerificationTwoFa } from '@/screens/Auth/VerificationTwoFa/VerificationTwoFa';
import { WelcomeContainer } from '@/screens/Auth/Welcome/WelcomeContainer';
import { Dashboard } from '@/screens/Dashboard/Dashboard';
import { IconsScreen } from '@/screens/IconsScreen/IconsScreen';
import { AuthSettings } from '@/screens/Lock/AuthSettings';
import { AuthVerifyDialog } from '@/screens/Lock/AuthVerifyDialog';
import { CreateShortCode } from '@/screens/Lock/CreateShortCode';
import { MainSettings } from '@/screens/MainSettings/MainSettings';
import { UpdateVersion } from '@/screens/UpdateVersion/UpdateVersion';
import type { ScreenName } from './routeTable';
import type { ScreenComponent } from './screenNavigation';

/** The component behind each route. A route that is missing here does not exist yet and cannot be opened. */
export const screenRegistry: Partial<Record<ScreenName, ScreenComponent>> = {
  Start,
  Welcome: WelcomeContainer,
  Auth: SignIn,
  Verification,
  VerificationTwoFa,
  PasswordRecoveryStep1,
  PasswordRecoveryStep2,
  PasswordRecoveryStep3,
  AuthVerifyDialog,
  AuthSettings,
  CreateShortCodeLogin: CreateShortCode,
  CreateShortCodeDashboard: CreateShortCode,
  IconsScreen,
  Dashboard,
  MainSettings,
  UpdateVersion,
};

/** Screens that a swipe must not close. Android's back button needs a handler of the screen itself. */
export const screensWithoutBackGesture: readonly ScreenName[] = [
  'NewEmployeesSwipeDisabled',
  'CallRecordSettingsSwipeDisabled',
  'IVRSchemeCreateSwipeDisabled',
  'TariffChangeResultSwipeDisabled',
  'IVRSchemeCreate',
  'IVRSchemeEdit',
];
