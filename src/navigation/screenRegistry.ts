import { Dashboard } from '@/screens/Dashboard/Dashboard';
import { MainSettings } from '@/screens/MainSettings/MainSettings';
import { UpdateVersion } from '@/screens/UpdateVersion/UpdateVersion';
import type { ScreenName } from './routeTable';
import type { ScreenComponent } from './screenNavigation';

/** The component behind each route. A route that is missing here does not exist yet and cannot be opened. */
export const screenRegistry: Partial<Record<ScreenName, ScreenComponent>> = {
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
