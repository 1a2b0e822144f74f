import { setTimeout as delay } from 'node:timers/promises';
import { type Browser, chromium, type Request } from 'playwright-core';
import { startServer } from '../operator/http';
import { createOperator } from '../operator/operator';
import { toDestination } from './byName';
import { look } from './look';
import type { DeviceOptions, DrawnDevice } from './play';

/** A Wednesday noon, so that a walk sees the same calls on every day. */
const START = Date.parse('2026-06-10T09:00:00Z');
/** Requests that stay open while all is well. */
const ENDLESS = ['document', 'eventsource', 'media', 'websocket'];
/** The browser's own lines about a failed request, and about another application that a second press would start. */
const BROWSERS_OWN = /^Failed to load resource|^Not allowed to launch/;
/** One grey point. */
const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGNoAAAAggCBd81ytgAAAABJRU5ErkJggg==';
const PHOTO = { name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') };

/** Stands for a function on its way into the page. */
const CALLBACK = 'a callback';
const LONGEST_WORK = 30_000;
const LONGEST_WAY_BACK = 3000;
const CONNECTIONS_BUSY = 500;
/** Time passes by steps of this length: what a screen begins after a pause has its turn in between. */
const FRAME = 250;

/** A page may load itself anew, and one that it has opened is closed at once. */
const forgiveLeaving = (error: Error) => {
  if (!/context was destroyed|navigation|has been closed/.test(error.message)) throw error;
};

/** Nothing outside of this machine can be reached. */
const ALONE = '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1';

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env.BROWSER_PATH ?? '/usr/bin/chromium',
    args: [ALONE],
  });

/**
 * A page with an operator of its own. Both live by one clock that stands still until the walker lets time pass,
 * so that nobody waits for an animation or a slow answer, and a busy machine changes nothing.
 */
export async function openBrowserDevice(
  browser: Browser,
  { height, weather, isTestBuild }: DeviceOptions,
): Promise<DrawnDevice> {
  let passed = 0;
  let wake = () => {};
  let held: { until: number; answer: () => void }[] = [];
  const operator = createOperator({
    now: () => new Date(START + passed),
    wait: (milliseconds) =>
      new Promise((answer) => {
        held.push({ until: passed + milliseconds, answer });
        wake();
      }),
    faults: weather,
  });
  const server = await startServer({ port: 0, staticFolder: 'dist/web', isTestBuild, operator });
  const context = await browser.newContext({
    viewport: { width: 320, height },
    locale: 'ru-RU',
    timezoneId: 'Europe/Moscow',
  });
  const page = await context.newPage();
  const errors: string[] = [];
  // The loader of the command marks functions by this helper, which pages don't have.
  await page.addInitScript('globalThis.__name = (given) => given');
  // The application leads out of the page itself after the last step back.
  await page.addInitScript('history.go = () => { window.isLeft = true; }');
  // Other pages open in tabs that nobody looks at.
  await page.addInitScript('window.open = () => ({ close() {}, location: { replace() {} } })');
  // Nobody takes the calls and mails that a link would start, and the page would wait for that for ever.
  await page.addInitScript(`navigation.addEventListener('navigate', (event) => {
    if (!/^(https?|about):/.test(event.destination.url)) event.preventDefault();
  })`);
  page.on('pageerror', ({ stack, message }) => errors.push(stack ?? message));
  page.on('console', (line) => {
    if (line.type() === 'error' && !BROWSERS_OWN.test(line.text())) errors.push(line.text());
  });
  page.on('filechooser', (chooser) => chooser.setFiles([PHOTO]).catch(forgiveLeaving));

  const underWay = new Set<Request>();
  const end = (request: Request) => {
    underWay.delete(request);
    wake();
  };
  page.on('request', (request) => {
    if (!ENDLESS.includes(request.resourceType())) underWay.add(request);
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);

  /** React and the store have done what they can do at once. */
  const draw = () =>
    page
      .evaluate(async () => {
        for (let round = 0; round < 3; round++) {
          await new Promise<void>((done) => {
            const channel = new MessageChannel();
            channel.port1.onmessage = () => done();
            channel.port2.postMessage(null);
          });
        }
      })
      .catch(forgiveLeaving);
  /** Until only answers that are held back are still to come. */
  const answers = async () => {
    await draw();
    while (underWay.size > held.length) {
      const isHeldUp = await Promise.race([
        new Promise<false>((done) => {
          wake = () => done(false);
        }),
        // A browser keeps further requests to the same server back until others have been answered.
        delay(held.length ? CONNECTIONS_BUSY : LONGEST_WORK, true, { ref: false }),
      ]);
      if (isHeldUp && held.length) return;
      if (isHeldUp) throw new Error(`Without end: ${[...underWay].map((request) => request.url())}`);
      await draw();
    }
  };
  const pass = async (milliseconds: number) => {
    const end = passed + milliseconds;
    await answers();
    while (passed < end) {
      const next = Math.min(end, passed + FRAME, ...held.map(({ until }) => until));
      await page.clock.fastForward(Math.max(next - passed, 1)).catch(forgiveLeaving);
      passed = Math.max(next, passed + 1);
      const due = held.filter(({ until }) => until <= passed);
      held = held.filter(({ until }) => until > passed);
      for (const { answer } of due) answer();
      await answers();
    }
  };
  const load = async (request: () => Promise<unknown>) => {
    const loading = request();
    // Else the page itself might wait for a free connection, while the time stands still.
    for (const { answer } of held.splice(0)) answer();
    await loading;
    await pass(3000);
  };
  const open = () => load(() => page.goto(server.url, { waitUntil: 'domcontentloaded' }));

  await page.clock.install({ time: START - 60_000 });
  await page.clock.pauseAt(START);
  await open();
  return {
    errors,
    pass,
    isWaiting: () => underWay.size > 0,
    look: async () => {
      const sight = await page.evaluate(look).catch(forgiveLeaving);
      if (sight) return sight;
      await page.waitForLoadState('domcontentloaded');
      await pass(3000);
      return page.evaluate(look);
    },
    press: ({ x, y }, times = 1) => page.mouse.click(x, y, { clickCount: times }),
    type: async ({ x, y }, text) => {
      await page.mouse.click(x, y);
      await page.keyboard.press('Control+A');
      await page.keyboard.insertText(text.replace(/\n$/, ''));
      if (text.endsWith('\n')) await page.keyboard.press('Enter');
    },
    scroll: async (distance) => {
      await page.mouse.move(160, height / 2);
      await page.mouse.wheel(0, distance);
    },
    back: async () => {
      const isFirst = await page.evaluate(() => !window.history.state?.backSteps);
      if (!isFirst) {
        // The page hears of it in the browser's own time, which a busy machine makes long.
        const heard = page.evaluate(() => {
          const heard = new Promise<void>((done) => {
            window.addEventListener('popstate', () => done(), { once: true });
          });
          window.history.back();
          return heard;
        });
        await Promise.race([heard.catch(forgiveLeaving), delay(LONGEST_WAY_BACK, undefined, { ref: false })]);
        await pass(100);
      }
      if (isFirst || (await page.evaluate(() => 'isLeft' in window))) await open();
    },
    openByName: async (screen) => {
      const { method, given } = toDestination(screen);
      const hold = (_key: string, value: unknown) => (typeof value === 'function' ? CALLBACK : value);
      await page.evaluate(
        ({ method, text, callback }) => {
          const given = JSON.parse(text, (_, value) => (value === callback ? () => {} : value));
          const { library } = window as unknown as { library: Record<string, (...args: unknown[]) => void> };
          library[method](...given);
        },
        { method, text: JSON.stringify(given, hold), callback: CALLBACK },
      );
    },
    restart: () => load(() => page.reload({ waitUntil: 'domcontentloaded' })),
    takePicture: async (path) => {
      await page.screenshot({ path });
    },
    close: async () => {
      await context.close();
      await server.close();
    },
  };
}
