import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Holds the launch picture until `hideSplash`: the system would take it away before there is a screen. */
export const keepSplash = () => {
  preventAutoHideAsync().catch(() => undefined);
};

export const hideSplash = () => hide();
