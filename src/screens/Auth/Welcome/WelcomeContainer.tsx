/*
 * Passes a sign-in handler to Welcome, which reports an analytics event and then opens the auth
 * screen. On mount it stores the mark for a shown welcome if there is none yet, and the splash is
 * hidden after that.
 */
import { useEffect } from 'react';
import { AnalyticsService } from '@/app/analytics/AnalyticsService';
import { TEvent } from '@/app/analytics/events';
import { LocalStore } from '@/app/LocalStore';
import { NavigationService } from '@/navigation/NavigationService';
import { hideSplash } from '@/platform/splash';
import { IScreensNames } from '@/texts/enumIndex';
import { Welcome } from './Welcome';

async function checkNeedToShowWelcome() {
  if (!(await LocalStore.retrieveData('ONBOARDING_WELCOME_SHOWN'))) {
    await LocalStore.storeData('ONBOARDING_WELCOME_SHOWN', 'true');
  }
}

const goToAuth = () => {
  AnalyticsService.reportEvent(TEvent.SP_Login);
  NavigationService.navigate(IScreensNames.Auth);
};

export function WelcomeContainer() {
  useEffect(() => {
    checkNeedToShowWelcome().then(hideSplash);
  }, []);

  return <Welcome goToAuth={goToAuth} />;
}
