/*
 * Reacts to each focus of the settings page: when NeedShowOnBoardingService agrees, the visit is
 * stored and a silent onboarding alert is added to the store. The listener is tied to the
 * component that calls the hook.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { EAlert } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { LocalStore } from '@/services/LocalStore';
import { NeedShowOnBoardingService } from '@/services/NeedShowOnBoardingService';
import { alertAC, appAC } from '@/store/actionCreatorIndex';

/** Marks the first visit after a sign-in, unless the first steps still lead the user through the application. */
export function useSettingsOnboarding(navigation: ScreenNavigation<'MainSettings'>) {
  const dispatch = useDispatch();
  const markVisit = useHandler(async () => {
    if (!(await NeedShowOnBoardingService.getInstance().needShowOnSettingsScreen())) return;
    // Awaited first, so the alert isn't added unless the mark has been stored.
    await LocalStore.storeData('ONBOARDING_SETTINGS_SHOWN', 'true');
    if (Device.isAndroid) dispatch(appAC.setStatusBarColor(IVeltoStatusBarStyle.onboarding));
    dispatch(alertAC.addAlert({ id: EAlert.needToShowOnboardingSettings, silent: true }));
  });
  // markVisit is a dependency, so it relies on useHandler for a stable identity; otherwise the
  // listener would be exchanged at every render.
  useEffect(() => navigation.addListener('focus', markVisit), [navigation, markVisit]);
}
