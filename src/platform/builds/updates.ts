/*
 * Finds, fetches and starts newer versions through expo-updates. `find` only asks and downloads
 * nothing; `install` must have finished before `restart` can run the new version.
 */
import { checkForUpdateAsync, fetchUpdateAsync, isEnabled, reloadAsync, useUpdates } from 'expo-updates';
import type { AppUpdates } from './updates.types';

export const updates: AppUpdates = {
  find: async () => {
    if (!isEnabled) return undefined;
    const { isAvailable, manifest } = await checkForUpdateAsync();
    // A manifest without these settings makes the update an optional one.
    const settings = manifest && 'extra' in manifest ? manifest.extra?.expoClient?.extra : undefined;
    return isAvailable ? { isMandatory: Boolean(settings?.isMandatory) } : undefined;
  },
  install: async () => {
    await fetchUpdateAsync();
  },
  restart: () => reloadAsync(),
  useProgress: () => {
    const { isDownloading, downloadProgress } = useUpdates();
    return isDownloading ? downloadProgress : undefined;
  },
};
