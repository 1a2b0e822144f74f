import type { ReactElement } from 'react';

export interface WebPageProps {
  url: string;
  /** The body of a form: the page is then asked for by POST. */
  form?: string;
  /** What a screen reader calls the page. */
  title: string;
  /** Told each address as its page begins and ends to load. */
  onAddress?: (address: string) => void;
  onLoadEnd?: () => void;
  /** Drawn over a page that could not be loaded; `retry` loads the first one again. A browser has its own page for it. */
  renderFailure: (retry: () => void) => ReactElement;
  /**
   * Gives what to hand to the system when the page is about to go to an address, or nothing where it loads inside.
   * Without it everything but pages goes to the system.
   */
  toSystemLink?: (address: string) => string | undefined;
  /**
   * A browser hides where a frame is, so that its pages have to tell: `parent.postMessage({ address }, …)`. Those of
   * these addresses' origins are believed.
   */
  tellingPages?: readonly string[];
}
