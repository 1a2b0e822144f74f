import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import type { SharedFile } from './shareFile.types';

const VIEW = 'android.intent.action.VIEW';
/** Lets the other application read this one file. */
const GRANT_READ = 1;

/** Shows a file in whatever the phone has for its kind; rejects when there is nothing. */
export const openFile = async ({ path, type, title }: SharedFile): Promise<void> => {
  if (Platform.OS === 'ios') {
    await shareAsync(path, { mimeType: type, dialogTitle: title });
    return;
  }
  const data = await getContentUriAsync(path);
  // Nothing opens an empty type; without one the phone looks at the file's name.
  await startActivityAsync(VIEW, { data, flags: GRANT_READ, type: type || undefined });
};
