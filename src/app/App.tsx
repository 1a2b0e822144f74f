import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { ToastService, VeltoAlerts, VeltoStatusBar } from '@/components';
import { DialogBackground, DialogHost } from '@/components/DialogHost';
import { globalStyles } from '@/components/theme';
import AppNavigator from '@/navigation/AppNavigator';
import { NavigationService, Navigator } from '@/navigation/NavigationService';
import type { NavigationState } from '@/navigation/navigationState';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import type { ScreenName } from '@/navigation/routeTable';
import { shownOn } from '@/navigation/shownOn';
import { TabBarNavigationOptionsService } from '@/navigation/TabBarNavigationOptionsService';
import { withCrashReports } from '@/platform/builds/crashReports';
import { keepSplash } from '@/platform/device/splash';
import { AppFrame } from '@/platform/drawing/AppFrame';
import { localNotifications } from '@/platform/notifications/localNotifications';
import { pressWatch } from '@/platform/presses/outsidePress';
import { HistoryDetailModal } from '@/screens/Calls/HistoryDetailModal';
import { InternetError } from '@/screens/InternetError';
import { VerifyCodeModal } from '@/screens/Lock';
import { appAC } from '@/store/actionCreatorIndex';
import { store } from '@/store/root/store';
import { getIsCutOff, getIsLoggingOff, getIsVerifyOpen } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { AuthLoader } from './AuthLoader';
import { HiddenBelow } from './HiddenBelow';
import { startUp } from './startUp';

/** Presses on the tabs are ignored this long, so that an impatient one doesn't meet a half-drawn screen. */
const TAB_LOCK_MS = 3000;

keepSplash();

function App() {
  const [ready, setReady] = useState(false);

  useEffect(() => {
    // Even with a service that didn't start the user may sign in. Its error reaches the crash reports.
    startUp(store).finally(() => setReady(true));
    return localNotifications.onOpened(PushNotificationService.getInstance().changeNavigation);
  }, []);

  return ready ? <Root /> : null;
}

/**
 * What the platform starts. A module that gives the component itself would be changed within the open page, and
 * a new store and new services would stand there beside the old ones; this way the page loads anew.
 */
export const getApp = () => withCrashReports(App);

/** Neither the connection's page nor a log-off leaves anything below within reach of the keyboard. */
const getIsShut = (state: RootState) => getIsCutOff(state) || getIsLoggingOff(state);

async function onNavigationStateChange(previous: NavigationState, current: NavigationState) {
  ToastService.getInstance().endReading();
  await NavigationService.onNavigationStateChange(previous, current);
  Navigator.screen = NavigationService.getActiveRouteName(current);
  Navigator.stack = NavigationService.getActiveStackName(current);
  Navigator.prevStack = NavigationService.getActiveStackName(previous);
  store.dispatch(appAC.pageInFront(shownOn[Navigator.screen as ScreenName] ?? []));
}

function Root() {
  useEffect(() => {
    // An answer from before the navigator would be lost, and an outdated version stay in use.
    store.dispatch(appAC.checkAppVersionStart());
  }, []);

  useEffect(() => {
    const tabBar = TabBarNavigationOptionsService.getInstance();
    tabBar.disableTabs();
    const timer = setTimeout(tabBar.disableTabs, TAB_LOCK_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Provider store={store}>
      <View {...pressWatch} style={globalStyles.safeAreaViewStyleFlex}>
        <AppFrame>
          <VeltoStatusBar />
          <HiddenBelow cover={getIsShut}>
            <HiddenBelow cover={getIsVerifyOpen}>
              <DialogBackground>
                <AppNavigator
                  ref={NavigationService.setContainer}
                  onNavigationStateChange={onNavigationStateChange}
                />
              </DialogBackground>
            </HiddenBelow>
            <HistoryDetailModal />
            <VerifyCodeModal />
            <VeltoAlerts />
            <DialogHost />
          </HiddenBelow>
          <InternetError />
          <AuthLoader />
          {ToastService.getInstance().init()}
        </AppFrame>
      </View>
    </Provider>
  );
}
