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

/** A page may load itself anew. */
const forgiveLeaving = (error: Error) => {
  if (!/context was destroyed|navigation/.test(error.message)) throw error;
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
  // The application leads out of the page itself after the last step back.
  await page.addInitScript('history.go = () => { window.isLeft = true; }');
  // Nobody takes the calls and mails that a link would start, and the page would wait for that for ever.
  await page.addInitScript(`navigation.addEventListener('navigate', (event) => {
    if (!/^(https?|about):/.test(event.destination.url)) event.preventDefault();
  })`);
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
  /** Much of a page's work is only done while its clock goes. */
  const during = async <T>(work: Promise<T>): Promise<T> => {
    let isDone = false;
    const note = () => {
      isDone = true;
    };
    work.then(note, note);
    const end = Date.now() + LONGEST_WORK;
    for (; !isDone; passed++) {
      await letPass(1);
      if (Date.now() > end) throw new Error(`Without end: ${[...underWay].map((request) => request.url())}`);
    }
    return work;
  };
  /** Until only answers that are held back are still to come. */
  const answers = async () => {
    while (underWay.size > held.length) {
      const next = new Promise<void>((done) => {
        wake = done;
      });
      await during(next);
    }
  };
  /** Animations take their next step, and what follows from it or from an answer is drawn. */
  const draw = () =>
    during(
      page.evaluate(
        () =>
          new Promise<void>((done) => {
            const channel = new MessageChannel();
            channel.port1.onmessage = () => done();
            requestAnimationFrame(() => channel.port2.postMessage(null));
          }),
      ),
    ).catch(forgiveLeaving);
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
  const load = async (request: () => Promise<unknown>) => {
    const loaded = page.waitForEvent('domcontentloaded');
    await request();
    await during(loaded);
    await pass(3000);
  };
  const open = () => load(() => page.goto(server.url, { waitUntil: 'commit' }));

  await letPass(1, { initialVirtualTime: START / 1000 });
  await open();
  return {
    errors,
    pass,
    isWaiting: () => underWay.size > 0,
    look: async () => {
      const sight = await page.evaluate(look).catch(forgiveLeaving);
      if (sight) return sight;
      await during(page.waitForLoadState('domcontentloaded'));
      await pass(3000);
      return page.evaluate(look);
    },
    press: ({ x, y }, times = 1) => during(page.mouse.click(x, y, { clickCount: times })),
    type: async ({ x, y }, text) => {
      await during(page.mouse.click(x, y, { clickCount: 3 }));
      await during(page.keyboard.insertText(text.replace(/\n$/, '')));
      if (text.endsWith('\n')) await during(page.keyboard.press('Enter'));
    },
    scroll: async (distance) => {
      await during(page.mouse.move(160, height / 2));
      await during(page.mouse.wheel(0, distance));
    },
    back: async () => {
      const isFirst = await page.evaluate(() => !window.history.state?.backSteps);
      if (!isFirst) {
        await page.evaluate(() => window.history.back());
        await pass(100);
      }
      if (isFirst || (await page.evaluate(() => 'isLeft' in window))) await open();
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
