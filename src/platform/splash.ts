import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** Holds the launch picture until the first screen is drawn. */
export const keepSplash = () => {
  preventAutoHideAsync().catch(() => undefined);
};

export const hideSplash = () => hide();
