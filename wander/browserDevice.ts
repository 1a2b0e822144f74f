import { setTimeout as sleep } from 'node:timers/promises';
import { type Browser, chromium, type Request } from 'playwright-core';
import { startServer } from '../operator/http';
import { createOperator } from '../operator/operator';
import { look } from './look';
import type { DeviceOptions, DrawnDevice } from './play';

/** A Wednesday noon, so that a walk sees the same calls on every day. */
const START = Date.parse('2026-06-10T09:00:00Z');
/** Requests that stay open while all is well. */
const ENDLESS = ['document', 'eventsource', 'media', 'websocket'];
/** The browser's own lines about a failed request, and about another application that a second press would start. */
const BROWSERS_OWN = /^Failed to load resource|^Not allowed to launch/;
const PHOTO = { name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from('photo') };

const LONGEST_WORK = 30_000;

/** A page that works without end, or a request that ends nowhere, ends the walk. */
const inTime = async <T>(work: Promise<T>, tell: () => string): Promise<T> => {
  let timer: NodeJS.Timeout | undefined;
  const end = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error(tell())), LONGEST_WORK);
  });
  try {
    return await Promise.race([work, end]);
  } finally {
    clearTimeout(timer);
  }
};

/** Nothing outside of this machine can be reached. */
const ALONE = '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1';

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env.BROWSER_PATH ?? '/usr/bin/chromium',
    args: [ALONE, '--disable-frame-rate-limit', '--disable-gpu-vsync'],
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
  page.on('pageerror', ({ stack, message }) => errors.push(stack ?? message));
  page.on('console', (line) => {
    if (line.type() === 'error' && !BROWSERS_OWN.test(line.text())) errors.push(line.text());
  });
  page.on('filechooser', (chooser) => chooser.setFiles([PHOTO]));
  page.on('popup', (popup) => popup.close());

  const underWay = new Set<Request>();
  let requests = 0;

  const end = (request: Request) => {
    underWay.delete(request);
    wake();
  };
  page.on('request', (request) => {
    if (ENDLESS.includes(request.resourceType())) return;
    underWay.add(request);
    requests++;
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  const session = await context.newCDPSession(page);
  const letPass = async (budget: number, first?: { initialVirtualTime: number }) => {
    const end = new Promise((done) => session.once('Emulation.virtualTimeBudgetExpired', done));
    await session.send('Emulation.setVirtualTimePolicy', { policy: 'advance', budget, ...first });
    await inTime(end, () => 'The page is busy without end');
  };
  /** Until only answers that are held back are still to come. A page reads them only while its clock goes. */
  const answers = async () => {
    const begun = Date.now();
    while (underWay.size > held.length) {
      if (Date.now() - begun > LONGEST_WORK) {
        throw new Error(`No answer to ${[...underWay].map((request) => request.url()).join()}`);
      }
      const next = new Promise<void>((done) => {
        wake = done;
      });
      await Promise.race([next, sleep(10)]);
      await letPass(1);
      passed++;
    }
  };

  /** Animations take their next step, and what follows from it or from an answer is drawn. */
  const draw = async () => {
    let isDrawn = false;
    const drawn = page.evaluate(
      () =>
        new Promise<void>((done) => {
          const channel = new MessageChannel();
          channel.port1.onmessage = () => done();
          requestAnimationFrame(() => channel.port2.postMessage(null));
        }),
    );
    const note = () => {
      isDrawn = true;
    };
    drawn.then(note, note);
    for (; !isDrawn; passed++) await letPass(1);
  };
  /** Whatever can happen without more time has happened. */
  const settle = async () => {
    let asked: number;
    do {
      await answers();
      asked = requests;
      await draw();
    } while (asked !== requests);
  };
  const pass = async (milliseconds: number) => {
    const end = passed + milliseconds;
    while (passed < end) {
      await settle();
      const next = Math.min(end, passed + 1000, ...held.map(({ until }) => until));
      await letPass(Math.max(next - passed, 1));
      passed = next;
      const due = held.filter(({ until }) => until <= passed);
      held = held.filter(({ until }) => until > passed);
      for (const { answer } of due) answer();
    }
    await settle();
  };
  /** A page that loads needs a little time of its own now and then. */
  const load = async (request: () => Promise<unknown>) => {
    let isLoaded = false;
    page.once('domcontentloaded', () => {
      isLoaded = true;
    });
    await request();
    for (; !isLoaded; passed++) await letPass(1);
    await pass(3000);
  };
  const open = () => load(() => page.goto(server.url, { waitUntil: 'commit' }));

  await letPass(1, { initialVirtualTime: START / 1000 });
  await open();
  return {
    errors,
    pass,
    isWaiting: () => underWay.size > 0,
    look: () => page.evaluate(look),
    press: ({ x, y }, times = 1) => page.mouse.click(x, y, { clickCount: times }),
    type: async ({ x, y }, text) => {
      await page.mouse.click(x, y, { clickCount: 3 });
      await page.keyboard.insertText(text.replace(/\n$/, ''));
      if (text.endsWith('\n')) await page.keyboard.press('Enter');
    },
    scroll: async (distance) => {
      await page.mouse.move(160, height / 2);
      await page.mouse.wheel(0, distance);
    },
    back: async () => {
      // The last entry leads out of the page, which ends the call.
      await page.evaluate(() => window.history.back()).catch(() => {});
      await pass(100);
      if (!page.url().startsWith(server.url)) await open();
    },
    restart: () => load(() => page.reload({ waitUntil: 'commit' })),
    takePicture: async (path) => {
      await page.screenshot({ path });
    },
    close: async () => {
      await context.close();
      await server.close();
    },
  };
}
