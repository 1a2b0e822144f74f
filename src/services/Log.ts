import { BuildFlags } from './BuildFlags';

export interface Exchange {
  method: string;
  host: string;
  path: string;
  headers?: object;
  body?: unknown;
  answer?: unknown;
}

const SECRETS = 'pass(?:word|code)|token|secret|ticket|authorization|cookie';
const SECRET = new RegExp(`${SECRETS}|^code$|^pin$`, 'i');
const MASK = '***';

/** Nothing that signs a person in may be read in a log, however deep it lies. */
export function maskSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(maskSecrets);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, SECRET.test(name) ? MASK : maskSecrets(member)]),
  );
}

/**
 * Names and values as JSON or a query writes them, also where one text lies quoted in another. Nothing here looks back:
 * the page would stay blank in iPhones' browsers before iOS 16.4.
 */
const SECRET_IN_TEXT = new RegExp(
  String.raw`((?:${SECRETS})[\w-]*|(?:^|[^\w-])(?:code|pin))(\\*"?\s*:\s*)(\\*")(?:.*?[^\\])??\3`,
  'gi',
);

/** The same for a text that others have put together. */
export const maskText = (text: string) => text.replace(SECRET_IN_TEXT, `$1$2$3${MASK}$3`);

const lines = (record: unknown) =>
  Object.entries(maskSecrets(record) ?? {}).map(([name, value]) => `${name}: ${JSON.stringify(value)}`);

function write(...parts: unknown[]) {
  // biome-ignore lint/suspicious/noConsole: the one place that writes the developer's log
  if (!BuildFlags.DISABLE_LOGGING) console.log(...parts);
}

export const Log = {
  message: write,
  info: write,
  /** One exchange with the authentication server. */
  network: ({ method, host, path, headers, body, answer }: Exchange) =>
    write(
      [
        `${method.toUpperCase()} ${host} ${path}`,
        ...lines(headers),
        ...lines(body),
        JSON.stringify(maskSecrets(answer), null, 2),
      ].join('\n'),
    ),
  /** What a request to the application server said of itself, unless whole exchanges are written. */
  headers: (headers: object) => {
    if (!BuildFlags.LOG_NETWORK) write(lines(headers).join('\n'));
  },
};
