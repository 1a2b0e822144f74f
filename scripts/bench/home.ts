import { signIn } from '../../e2e/support/signIn';
import { startServer } from '../../operator/http';
import { launchBrowser, measureLongestTask, openSlowPage, SLOWDOWN } from './browser';

/** The last card asks for its rows after 6 seconds. */
const ALL_CARDS = 8000;
/** The best of these counts, since a busy machine only adds. */
const PASSES = 3;

/** What holds up a finger while the cards of the home screen fill. */
export async function benchHome(): Promise<string[]> {
  const server = await startServer({ port: 0, staticFolder: 'dist/web' });
  const browser = await launchBrowser();
  try {
    const { page, session } = await openSlowPage(browser);
    await page.goto(server.url);
    await signIn(page);
    const times: number[] = [];
    for (let pass = 0; pass < PASSES; pass++) {
      await page.reload();
      await page.getByText('Остаток на счете').waitFor();
      times.push(await measureLongestTask(session, () => page.waitForTimeout(ALL_CARDS)));
    }
    const longest = Math.min(...times).toFixed(0);
    return [
      `The longest task while the home screen fills, at a ${SLOWDOWN} times slower processor: ${longest} ms`,
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
