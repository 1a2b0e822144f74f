import { expect, test } from 'vitest';
import { openBrowser, openBrowserDevice } from '../wander/browserDevice';
import { play } from '../wander/play';

process.env.TZ = 'Europe/Moscow';

// `npm run wander` plays many more, and longer ones. The last one begins with the sign-up of a test build.
test.each([3, 5, 8])(
  'somebody who presses and types at random meets nothing wrong: seed %i',
  async (seed) => {
    const browser = await openBrowser();
    try {
      const walked = await play(seed, {
        open: (options) => openBrowserDevice(browser, options),
        name: 'test',
        length: 80,
      });
      expect(walked.fault && [walked.fault, ...walked.steps, walked.picture].join('\n')).toBeUndefined();
    } finally {
      await browser.close();
    }
  },
);
