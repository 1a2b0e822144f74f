import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll } from 'vitest';
import { startServer } from '../../operator/http';

type Operator = Awaited<ReturnType<typeof startServer>>;

const PHONE = { width: 390, height: 844 };

interface ApplicationOptions {
  staticFolder?: string;
  /** With what only test builds have: the choice of servers, the icons and other entries for testers. */
  isTestBuild?: boolean;
}

/** A built page in a real browser, served by an operator that belongs to this test file alone. */
export function application({ staticFolder = 'dist/web', isTestBuild }: ApplicationOptions = {}) {
  let browser: Browser;
  let operator: Operator;
  let contexts: BrowserContext[] = [];

  beforeAll(async () => {
    operator = await startServer({ port: 0, staticFolder, isTestBuild, switches: true });
    browser = await chromium.launch({ executablePath: process.env.BROWSER_PATH ?? '/usr/bin/chromium' });
  });
  afterEach(async () => {
    // An answer on its way through a test's own hands must not fail the run.
    const pages = contexts.flatMap((context) => context.pages());
    await Promise.all(pages.map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
    await Promise.all(contexts.map((context) => context.close()));
    contexts = [];
    // The next test, and the same one tried again, finds the operator as it was at first.
    operator.operator.reset();
  });
  afterAll(async () => {
    await browser?.close();
    await operator?.close();
  });

  return {
    get operator() {
      return operator;
    },
    /** A fresh installation: empty storage, nobody signed in. */
    async open(viewport = PHONE): Promise<Page> {
      const context = await browser.newContext({ viewport, locale: 'ru-RU', timezoneId: process.env.TZ });
      contexts.push(context);
      const page = await context.newPage();
      await page.goto(operator.url);
      return page;
    },
  };
}
