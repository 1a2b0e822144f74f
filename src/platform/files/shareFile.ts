import { shareAsync } from 'expo-sharing';
import type { SharedFile } from './shareFile.types';

/** Opens the system's share sheet; rejects when there is none or it fails. */
export const shareFile = async ({ path, type, title }: SharedFile): Promise<void> => {
  await shareAsync(path, { mimeType: type, dialogTitle: title });
};
