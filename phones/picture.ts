/*
 * Renders a phone's views to a PNG by replaying them in a Chromium page. A route handler answers
 * the page's requests from the project folder, and the root address gets a generated document with
 * the fonts. The views cross over as plain JSON, the drawing script in the page returns its notes,
 * and then the screenshot is taken. All pictures share one browser, started by the first of them,
 * while each has a page of its own.
 */
import { existsSync, mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Browser, chromium } from 'playwright-core';
import type { Platform } from './build';
import { FONTS } from './fonts';
import type { Phone } from './phone';
import { isField, visibleChildren } from './screen';
import type { View } from './view';

/**
 * Ends with a slash, because the URL ".." resolves to a folder. The comparison with the requested
 * path in openPage relies on that.
 */
const ROOT = fileURLToPath(new URL('..', import.meta.url));
/** The page asks for the project's files below this address; there is no server. */
const SITE = 'http://project/';

/**
 * The ranges let the browser choose a file for each character: "Ж" is U+0416 and comes from the
 * cyrillic one, "A" from the latin one.
 */
const LETTERS = {
  cyrillic: 'U+0301,U+0400-045F,U+0490-0491,U+04B0-04B1,U+2116',
  latin: 'U+0000-00FF,U+2000-206F,U+20AC,U+20BD,U+2122',
};

const fontFaces = (platform: Platform) =>
  [400, 500, 600, 700].flatMap((weight) =>
    Object.entries(LETTERS).map(([letters, range]) => {
      const font = FONTS[platform];
      const file = `node_modules/@fontsource/${font}/files/${font}-${letters}-${weight}-normal.woff2`;
      return `@font-face{font-family:phone;font-weight:${weight};src:url(${SITE}${file});unicode-range:${range}}`;
    }),
  );

/** What the page needs of a view, without the screens that are covered. */
const plain = (phone: Phone, view: View): object => ({
  tag: view.tag,
  name: view.name,
  props: JSON.parse(JSON.stringify({ ...view.props, ...(isField(view) && { text: phone.contentOf(view) }) })),
  children: visibleChildren(view).map((child) => plain(phone, child)),
});

/**
 * Holds the promise, not the browser, so calls that overlap share one launch. Without a picture
 * there is nothing to close.
 */
let browser: Promise<Browser> | undefined;
export const closeBrowser = async () => (await browser)?.close();

async function openPage({ platform, screen: { width, height } }: Phone) {
  browser ??= chromium.launch({ executablePath: process.env.BROWSER_PATH });
  const page = await (await browser).newPage({ viewport: { width, height }, deviceScaleFactor: 2 });
  await page.route(`${SITE}**`, (route) => {
    const path = join(ROOT, decodeURI(new URL(route.request().url()).pathname));
    if (existsSync(path) && !path.endsWith('/')) return route.fulfill({ path });
    const body = `<!doctype html><meta charset="utf-8"><style>${fontFaces(platform).join('')}</style><body>`;
    return path === ROOT
      ? route.fulfill({ contentType: 'text/html', body })
      : route.fulfill({ status: 404, body: '' });
  });
  // The route must be in place by now, since no server would answer this address.
  await page.goto(SITE);
  return page;
}

/** Draws what the phone shows, and gives notes about texts that don't fit. */
export async function drawPicture(phone: Phone, file: string): Promise<string[]> {
  const { platform, screen, insets, views, dialogs, scrolled } = phone;
  const page = await openPage(phone);
  try {
    const dialog = dialogs.at(-1);
    const shown = dialog && { texts: dialog.texts, buttons: dialog.buttons.map(({ text }) => text) };
    const options = { ...screen, insets, platform };
    // As text: tsx would add helpers that the page doesn't have.
    const notes = await page.evaluate(
      `import('${SITE}phones/drawing/draw.js').then(({ draw }) =>
        draw(...${JSON.stringify([views.map((view) => plain(phone, view)), options, shown ?? null, scrolled])}))`,
    );
    mkdirSync(dirname(file), { recursive: true });
    await page.screenshot({ path: file });
    return notes as string[];
  } finally {
    // Runs after a failed drawing too; the browser stays open for the next picture.
    await page.close();
  }
}
