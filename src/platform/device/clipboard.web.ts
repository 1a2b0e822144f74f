import { setStringAsync } from 'expo-clipboard';

/** Reading the clipboard back would ask the user for a permission. */
export const copyText = async (text: string): Promise<boolean> =>
  Boolean(text) && (await setStringAsync(text));
