import { openURL } from '@/platform/links/links';

/**
 * Opens a link and never fails: a phone without a dialler or a mail programme simply does nothing.
 * `_label` names the place of the call for whoever reads the code.
 */
export const safeOpenURL = (_label: string, url: string) => {
  openURL(url).catch(() => undefined);
};
