/*
 * Checks that a change made just before a page is loaded again still reaches the server. The page
 * comes from one address and sends its requests to a second server at another, started here for
 * the whole run and closed at the end. Each change is made by hand in the page, followed at once
 * by a reload, and then looked for in the server's own data.
 */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, startServer } from '../operator/http';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();
let server: RunningServer;
beforeAll(async () => {
  // Port 0 lets the system pick a free one; the address is read from server.url afterwards.
  server = await startServer({ port: 0, distance: 50 });
});
afterAll(() => server.close());

/** A page that asks a server at another address, as every released one does: a browser drops what it sends last. */
async function openElsewhere() {
  const page = await app.open();
  await page.addInitScript((address) => {
    // Swaps the page's own origin for the server's and keeps the path. An address that doesn't
    // contain the origin stays as it is.
    const move = (url: string | URL) => String(url).replace(location.origin, address);
    const { open } = XMLHttpRequest.prototype;
    XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, method: string, url: string | URL) {
      return open.call(this, method, move(url), true);
    };
    const { Request } = globalThis;
    globalThis.Request = class extends Request {
      constructor(request: RequestInfo | URL, options?: RequestInit) {
        // A finished Request is passed on as it is; only plain addresses are moved.
        super(request instanceof Request ? request : move(request), options);
      }
    };
  }, server.url);
  // The script takes effect with the next document, so the reload has to come before the sign-in.
  await page.reload();
  await signIn(page);
  return page;
}

/**
 * Takes the last match, as a page opened on top can follow one with a button of the same name.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();
const turn = (page: Page, name?: string) => page.getByRole('switch', { name }).last().click();

test('what was changed a moment ago is saved although the page is loaded again', async () => {
  const page = await openElsewhere();
  const account = server.operator.account('demo');
  const { groups, members, black } = account.product(account.profile.products[0].id);
  const [group] = groups;
  const [member] = group.members;
  const { name } = members.find(({ id }) => id === member.id) ?? {};
  // Given a known start, so the one press on the switch below must turn it to true.
  black.allow_unknown_number = false;

  const changes = [
    {
      change: async () => {
        await press(page, 'Моя карта');
        await turn(page);
      },
      isSaved: () => !account.card?.active,
    },
    {
      change: async () => {
        await press(page, 'Уведомления');
        await turn(page, 'Уведомлять о пропущенных вызовах');
      },
      // The setting is kept per push token; one token that says no is enough.
      isSaved: () => [...account.pushTokens.values()].some((of) => of.notifications_missed_calls === 'no'),
    },
    {
      change: async () => {
        await press(page, 'Настройка АТС');
        await press(page, /Черный список/);
        await turn(page);
      },
      isSaved: () => black.allow_unknown_number,
    },
    {
      change: async () => {
        await page.getByRole('tab', { name: 'Сотрудники' }).click();
        await page.getByRole('tab', { name: 'Группы' }).click();
        await press(page, new RegExp(`^${group.name}`));
        await press(page, 'Изменить');
        await press(page, /^Сотрудники/);
        await press(page, new RegExp(`^${name}`));
        await press(page, 'Удалить из группы');
      },
      isSaved: () => !group.members.some(({ id }) => id === member.id),
    },
  ];
  for (const { change, isSaved } of changes) {
    await openMore(page);
    await change();
    // Nothing is awaited between the change and the reload, for that gap is what is tested. The
    // server then has three seconds to show the change.
    await page.reload();
    await expect.poll(isSaved, { timeout: 3000 }).toBe(true);
  }
});
