/*
 * Gives the welcome view its ways on, each of which reports an analytics event and then navigates.
 * On mount it records that the welcome has been shown and hides the splash once the storage is
 * done. The sign-up handler is passed in test builds only; without it the view leaves out the
 * sign-up button.
 */
import { useEffect } from 'react';
import { NavigationService } from '@/navigation/NavigationService';
import { hideSplash } from '@/platform/device/splash';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BuildFlags } from '@/services/BuildFlags';
import { LocalStore } from '@/services/LocalStore';
import { IScreensNames } from '@/texts/enumIndex';
import { WelcomeView } from './WelcomeView';

async function checkNeedToShowWelcome() {
  // A value already stored is left as it is. Nothing is returned: the caller only waits for the
  // end.
  if (!(await LocalStore.retrieveData('ONBOARDING_WELCOME_SHOWN'))) {
    await LocalStore.storeData('ONBOARDING_WELCOME_SHOWN', 'true');
  }
}

const goToAuth = () => {
  AnalyticsService.reportEvent(TEvent.SP_Login);
  NavigationService.navigate(IScreensNames.Auth);
};

const goToSignUp = () => {
  AnalyticsService.reportEvent(TEvent.SP_Registration);
  NavigationService.navigate(IScreensNames.SignUpWelcome);
};

export function Welcome() {
  useEffect(() => {
    checkNeedToShowWelcome().then(hideSplash);
  }, []);

  return <WelcomeView goToAuth={goToAuth} goToSignUp={BuildFlags.IS_TEST_BUILD ? goToSignUp : undefined} />;
}
