/*
 * Starts a real server over a temporary folder for each test and talks to it through HTTP. The
 * tests cover static files, faults that tests switch on, requests that fail, and the headers for
 * other origins. Each test calls `start` itself, because the switches differ; the hooks make the
 * folder before it and close the last started server after it.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type RunningServer, startServer } from './http';

let folder: string;
let server: RunningServer;

/**
 * Port 0 takes any free port, so the address is known only from `server` afterwards.
 */
const start = async (switches: boolean) => {
  server = await startServer({ port: 0, staticFolder: join(folder, 'web'), switches });
};

const post = (path: string, body: unknown) =>
  fetch(`${server.url}${path}`, { method: 'POST', body: JSON.stringify(body) });

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'operator-'));
  await mkdir(join(folder, 'web'));
  await writeFile(join(folder, 'secret.txt'), 'secret');
  await writeFile(join(folder, 'web', 'index.html'), '<p>application');
  // The name carries 20 hexadecimal digits, more than the 16 that the server asks for before it
  // calls a file immutable.
  await writeFile(join(folder, 'web', 'main-0123456789abcdef0123.js'), 'run()');
});

afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
  await rm(folder, { recursive: true });
});

/** `fetch` tidies an address up before it sends it. */
const statusOf = (path: string) =>
  new Promise((done) => {
    // `resume` throws the body away; unread, it would hold the connection.
    request({ port: server.port, path }, (answer) => done(answer.resume().statusCode)).end();
  });

it('serves the application, and nothing from outside its folder', async () => {
  await start(false);
  const page = await fetch(server.url);
  expect([await page.text(), page.headers.get('cache-control')]).toEqual(['<p>application', 'no-cache']);
  const script = await fetch(`${server.url}/main-0123456789abcdef0123.js`);
  expect(script.headers.get('content-type')).toContain('text/javascript');
  expect(script.headers.get('cache-control')).toContain('immutable');

  // `%2e%2e` is decoded to `..`, so both spellings lead to the file beside `web`, which does
  // exist.
  expect(await Promise.all(['/nothing', '/../secret.txt', '/%2e%2e/secret.txt'].map(statusOf))).toEqual([
    404, 404, 404,
  ]);
});

it('breaks the connection or refuses only where tests may switch that on', async () => {
  await start(true);
  // With `times: 1` the first question is dropped and the second gets the ordinary 401.
  await post('/operator/switches', { faults: [{ on: '/check', answer: 'dropped', times: 1 }] });
  await expect(post('/check', {})).rejects.toThrow();
  expect((await post('/check', {})).status).toBe(401);
  // `afterEach` closes only the server that `server` names by then, so this one has to go first.
  await server.close();

  await start(false);
  // Without switches this path is unknown, so no fault is set and `/check` answers as usual.
  expect((await post('/operator/switches', { faults: [{ on: '/check', answer: 503 }] })).status).toBe(404);
  expect((await post('/check', {})).status).toBe(401);
});

it('goes on after a request that it can neither read nor answer', async () => {
  await start(false);
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  const unreadable = await fetch(`${server.url}/graphql/vvpbx`, { method: 'POST', body: '{' });

  // The Cyrillic letters can't stand in an HTTP header, which is what makes the later answer
  // unsendable.
  const payment = new URLSearchParams({ LMI_SUCCESS_URL: 'http://localhost/готово' });
  const form = await fetch(`${server.url}/gateway/payment/init`, { method: 'POST', body: payment });
  const [paid] = /\/gateway\/payment\/done\?id=\w+/.exec(await form.text()) ?? [];
  const unsendable = await fetch(`${server.url}${paid}`, { redirect: 'manual' });

  // The last status shows that the same server still answers after both failures.
  expect([unreadable.status, unsendable.status, (await post('/check', {})).status]).toEqual([400, 500, 401]);
});

it('lets pages of other addresses ask', async () => {
  await start(false);
  const { status, headers } = await fetch(`${server.url}/graphql/vvpbx`, { method: 'OPTIONS' });
  expect([status, headers.get('access-control-allow-headers')]).toEqual([
    204,
    expect.stringContaining('authorization'),
  ]);
});
