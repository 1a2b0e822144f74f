import { Linking } from 'react-native';
import type { LaterLink, OpenApplication } from './links.types';
import { refuseUnsafe } from './webAddress';

/** Before iOS 17 an iPhone takes an address with spaces for one of its own files, and dials nothing. */
const withoutSpaces = (url: string) => (/^tel:/i.test(url) ? url.replace(/\s|%20/g, '') : url);

/** Hands an address to the system: a page, a call, a mail or another application. Rejects when nothing opens it. */
export const openURL = async (url: string): Promise<void> => {
  refuseUnsafe(url);
  await Linking.openURL(withoutSpaces(url));
};

export const openLater = (): LaterLink => ({ open: openURL, cancel: () => undefined });

export const openApplication: OpenApplication = (url, storeUrl) => {
  openURL(url)
    .catch(() => openURL(storeUrl))
    .catch(() => undefined);
};

/** Tells each link that opens the application, the one that launched it first. */
export function onLink(listener: (url: string | null) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  Linking.getInitialURL().then(listener, () => undefined);
  return () => subscription.remove();
}
