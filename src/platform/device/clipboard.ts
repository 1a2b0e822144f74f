import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Puts a text into the clipboard. False when nothing arrived there. */
export const copyText = async (text: string): Promise<boolean> => {
  await setStringAsync(text);
  return Boolean(await getStringAsync());
};
