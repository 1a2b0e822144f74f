import type { LaterLink, OpenApplication } from './links.types';
import { refuseUnsafe } from './webAddress';

function checked(url: string): URL {
  const address = new URL(url, globalThis.location.href);
  refuseUnsafe(address.href);
  return address;
}

const isPage = ({ protocol }: URL) => protocol === 'https:' || protocol === 'http:';

export const openURL = async (url: string): Promise<void> => {
  const address = checked(url);
  // A new tab for a call or a mail would stay behind empty.
  if (isPage(address)) globalThis.open(address, '_blank', 'noopener');
  else globalThis.location.assign(address);
};

/** Browsers let only a press open a tab, so the tab comes first and its address follows. */
export const openLater = (): LaterLink => {
  const tab = globalThis.open('', '_blank');
  if (tab) tab.opener = null;
  let isOpened = false;
  return {
    open: async (url) => {
      const address = checked(url);
      isOpened = true;
      if (tab && !tab.closed) tab.location.replace(address);
      else globalThis.location.assign(address);
    },
    cancel: () => {
      if (!isOpened) tab?.close();
    },
  };
};

/**
 * By then the browser has asked about the application or handed over to it, and the page has lost the focus.
 * Safari lets a press open a tab for one second only.
 */
const HANDOVER_MS = 800;

/** No browser tells whether an application answers its links. */
export const openApplication: OpenApplication = (url, storeUrl) => {
  const abandoned = new AbortController();
  const timer = setTimeout(() => {
    abandoned.abort();
    openURL(storeUrl).catch(() => undefined);
  }, HANDOVER_MS);
  const stop = () => {
    clearTimeout(timer);
    abandoned.abort();
  };
  globalThis.addEventListener('blur', stop, { signal: abandoned.signal });
  openURL(url).catch(() => undefined);
};

/** The page's own address; the part behind the # can change while the page is open. */
export function onLink(listener: (url: string | null) => void): () => void {
  const tell = () => listener(globalThis.location.href);
  globalThis.addEventListener('hashchange', tell);
  tell();
  return () => globalThis.removeEventListener('hashchange', tell);
}
