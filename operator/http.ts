import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, resolve, sep } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { contacts } from './data/contacts';
import { DroppedConnection } from './faults';
import { createOperator, type Operator, type OperatorAnswer } from './operator';
import { createPushes, PUSHES_PATH } from './pushes';

export interface ServerOptions {
  /** 0 takes any free port. */
  port: number;
  host?: string;
  /** The built browser application, served from the same address. */
  staticFolder?: string;
  /** Shows the page with what only test builds have. */
  isTestBuild?: boolean;
  /** Lets tests set faults through POST /operator/switches and start anew with POST /operator/reset. */
  switches?: boolean;
  operator?: Operator;
  /** Milliseconds that each request is on its way: one to the same machine arrives before anybody can drop it. */
  distance?: number;
}

export interface RunningServer {
  port: number;
  url: string;
  operator: Operator;
  close: () => Promise<void>;
}

const cors = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, OPTIONS',
  'access-control-allow-headers': 'authorization, content-type, x-auth-token, range',
  'access-control-expose-headers': 'content-length, content-range, content-disposition',
  // Browsers ask before each request, as with servers that name no time: what a closing page sends needs that, too.
  'access-control-max-age': '0',
};

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

const notFound: OperatorAnswer = { status: 404, headers: {}, body: '' };

/** A file whose name carries a hash of its content never changes. */
const hasHashedName = (path: string) => /[.-][0-9a-f]{16,}\./.test(path);

const readStatic = async (folder: string, path: string): Promise<OperatorAnswer> => {
  const root = resolve(folder);
  const file = normalize(join(root, path === '/' ? 'index.html' : path));
  if (!file.startsWith(root + sep)) {
    return notFound;
  }
  try {
    const headers = {
      'content-type': types[extname(file)] ?? 'application/octet-stream',
      'cache-control': hasHashedName(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    return { status: 200, headers, body: await readFile(file) };
  } catch {
    return notFound;
  }
};

const CONTACTS_PATH = '/contacts.json';

/** The application looks for these marks: a test build, and an address book in place of a phone's. */
const asTestBuild = (page: OperatorAnswer): OperatorAnswer => ({
  ...page,
  body: String(page.body).replace('<html', `<html data-build="test" data-contacts="${CONTACTS_PATH}"`),
});

/** Room for all the photographs that the application lets people send at once. */
const mostBytes = 64 * 1024 * 1024;

const readBody = async (request: IncomingMessage) => {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > mostBytes) {
      throw new DroppedConnection();
    }
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

const compress = promisify(gzip);

/** Below this size an answer fits into one packet anyway. */
const leastCompressedBytes = 1400;

/** On a slow phone the application's script would take four times as long. */
const compressed = async (request: IncomingMessage, answer: OperatorAnswer): Promise<OperatorAnswer> => {
  const isText = /^text\/|json|svg/.test(answer.headers['content-type'] ?? '');
  const isAccepted = /\bgzip\b/.test(String(request.headers['accept-encoding']));
  if (!isText || !isAccepted || Buffer.byteLength(answer.body) < leastCompressedBytes) {
    return answer;
  }
  const headers = { ...answer.headers, 'content-encoding': 'gzip', vary: 'accept-encoding' };
  return { ...answer, headers, body: await compress(answer.body) };
};

const send = (response: ServerResponse, { status, headers, body }: OperatorAnswer) => {
  response.writeHead(status, { ...cors, 'content-length': Buffer.byteLength(body), ...headers });
  response.end(body);
};

const turnSwitches = (operator: Operator, path: string, body: Buffer): OperatorAnswer => {
  if (path === '/operator/reset') {
    operator.reset();
  } else {
    const { clear, faults = [] } = JSON.parse(body.toString('utf8'));
    if (clear) {
      operator.faults.clear(clear === true ? undefined : clear);
    }
    for (const fault of faults) {
      operator.faults.set(fault);
    }
  }
  return { status: 204, headers: {}, body: '' };
};

/** Mails and messages ask for a payment with this link; the page behind it is the application's own. */
const PAYMENT_LINK = '/vzerede/payment';

const pathOf = (url: string) => {
  try {
    return decodeURIComponent(url.split('?')[0] ?? '/');
  } catch {
    return '/';
  }
};

export const startServer = async ({
  port,
  host = '127.0.0.1',
  staticFolder,
  isTestBuild = false,
  switches = false,
  distance = 0,
  operator = createOperator({ log: (message) => console.warn(message) }),
}: ServerOptions): Promise<RunningServer> => {
  const pushes = createPushes();
  const answer = async (request: IncomingMessage): Promise<OperatorAnswer> => {
    const { method = 'GET', url = '/' } = request;
    const path = pathOf(url) === PAYMENT_LINK ? '/' : pathOf(url);
    const body = await readBody(request);
    if (method === 'OPTIONS') {
      return { status: 204, headers: {}, body: '' };
    }
    if (switches && method === 'POST' && (path === '/operator/switches' || path === '/operator/reset')) {
      return turnSwitches(operator, path, body);
    }
    if (isTestBuild && method === 'GET' && path === CONTACTS_PATH) {
      return { status: 200, headers: { 'content-type': types['.json'] }, body: JSON.stringify(contacts) };
    }
    if (isTestBuild && method === 'POST' && path === PUSHES_PATH) {
      pushes.send(body.toString('utf8'));
      return { status: 204, headers: {}, body: '' };
    }
    if (staticFolder && method === 'GET') {
      const file = await readStatic(staticFolder, path);
      if (file.status === 200) {
        return isTestBuild && path === '/' ? asTestBuild(file) : file;
      }
    }
    const headers = Object.fromEntries(
      Object.entries(request.headers).map(([name, value]) => [
        name,
        Array.isArray(value) ? value.join(', ') : value,
      ]),
    );
    return operator.handle({ method, path: url, headers, body });
  };

  const server = createServer(async (request, response) => {
    if (isTestBuild && request.method === 'GET' && request.url === PUSHES_PATH) {
      pushes.listen(request, response);
      return;
    }
    try {
      if (distance) await wait(distance);
      send(response, await compressed(request, await answer(request)));
    } catch (error) {
      if (error instanceof DroppedConnection || request.socket.destroyed) {
        request.socket.destroy();
        return;
      }
      console.error(error);
      send(response, { status: 500, headers: {}, body: '' });
    }
  });

  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, host, done);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    port: taken,
    // Not "localhost": a browser may find another program behind that name, at the same port of IPv6.
    url: `http://127.0.0.1:${taken}`,
    operator,
    close: () =>
      new Promise((done) => {
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
};
