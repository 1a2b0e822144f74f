import { readFileSync } from 'node:fs';
import http from 'node:http';
import { fileURLToPath } from 'node:url';
import vm from 'node:vm';
import type { Build, Platform } from './build';
import { readable, SCRIPT_NAME } from './places';

export interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
}

interface Dialog {
  texts: string[];
  buttons: { text: string; press: () => void }[];
}

interface Screen {
  width: number;
  height: number;
  scale: number;
}

/** What stays on the phone when the application ends. */
interface Memory {
  storage: Map<string, string>;
  keychain: Map<string, string>;
  files: Set<string>;
}

/** The made-up phone: `native/` gives it its abilities. */
export interface Phone extends Memory {
  platform: Platform;
  screen: Screen;
  insets: { top: number; bottom: number };
  views: View[];
  dialogs: Dialog[];
  lastChange: number;
  isLoading: () => boolean;
  touch: (view: View) => void;
  turn: (toggle: View) => void;
  fill: (field: View, text: string) => void;
  send: (view: View, event: string, payload: object) => void;
  emit: (event: string, payload?: object) => void;
  passTime: (ms: number) => void;
  end: () => void;
}

/** Replaces native modules, React Native's or Expo's, by their names. */
export type NativeModules = Record<string, object>;

interface PhoneOptions {
  build: Build;
  /** Where the local operator listens. */
  port: number;
  modules?: NativeModules;
  /** The phone before the application was ended. */
  earlier?: Phone;
  note: (text: string) => void;
  onError: (text: string) => void;
}

const SCREENS = {
  android: { width: 412, height: 915, scale: 2.625, fontScale: 1, densityDpi: 420 },
  ios: { width: 390, height: 844, scale: 3, fontScale: 1 },
};
const INSETS = { android: { top: 24, bottom: 48 }, ios: { top: 47, bottom: 34 } };

/** What the phones' engine has besides the language, and a bare realm has not. */
const ENGINE = `
  globalThis.TextEncoder = class {
    get encoding() { return 'utf-8'; }
    encode(text = '') { return new Uint8Array(encodeText(String(text))); }
  };
  // Without it React Native brings its own promises, which never end here.
  globalThis.HermesInternal = {
    hasPromise: () => true,
    enablePromiseRejectionTracker() {},
    getRuntimeProperties: () => ({}),
  };
  delete globalThis.SharedArrayBuffer;
  delete globalThis.WebAssembly;
`;
const NATIVE = ['runtime', 'modules', 'expo', 'views'];

const scripts = new Map<string, vm.Script>();
function compile(path: string, filename = path) {
  const script = scripts.get(path) ?? new vm.Script(readFileSync(path, 'utf8'), { filename });
  scripts.set(path, script);
  return script;
}

/** A field of a form. A file is named by its address alone: the phone has none. */
interface FormPart {
  /** Android gets them as pairs. */
  headers: Record<string, string> | [string, string][];
  string?: string;
  uri?: string;
}
interface SentRequest {
  url: string;
  method: string;
  headers: Record<string, string>;
  data?: { string?: string; formData?: FormPart[] };
  responseType?: string;
}
interface Answer {
  error?: string;
  status?: number;
  headers?: http.IncomingHttpHeaders;
  body?: string;
}

const LOCAL = /^(localhost|127\.0\.0\.1)$/;

const BOUNDARY = 'next-part';
const toMultipart = (parts: FormPart[]) =>
  [
    ...parts.map(({ headers, string, uri }) => {
      const pairs = Array.isArray(headers) ? headers : Object.entries(headers);
      const lines = pairs.map((header) => header.join(': '));
      return [`--${BOUNDARY}`, ...lines, '', string ?? uri].join('\r\n');
    }),
    `--${BOUNDARY}--\r\n`,
  ].join('\r\n');

/** The local operator answers for every local address; no other can be reached. */
const requestFrom = (port: number) => (request: SentRequest, done: (answer: Answer) => void) => {
  const { method, headers, data, responseType } = request;
  const { hostname, pathname, search } = new URL(request.url);
  if (!LOCAL.test(hostname)) {
    const timer = setTimeout(() => done({ error: `Unable to resolve host ${hostname}` }), 5);
    return () => clearTimeout(timer);
  }
  const path = pathname + search;
  const form = data?.formData && toMultipart(data.formData);
  const type = form && { 'content-type': `multipart/form-data; boundary=${BOUNDARY}` };
  const sent = http.request({
    host: '127.0.0.1',
    port,
    path,
    method,
    headers: { ...headers, ...type },
    agent: false,
  });
  sent.on('error', ({ message }) => done({ error: message }));
  sent.on('response', async (answer) => {
    const parts: Buffer[] = await answer.toArray();
    // Files come as "base64", all else as "text".
    const body = Buffer.concat(parts).toString(responseType === 'base64' ? 'base64' : 'utf8');
    done({ status: answer.statusCode, headers: answer.headers, body });
  });
  sent.end(form ?? data?.string ?? '');
  return () => sent.destroy();
};

/** Starts the application's script on a made-up phone, as the native project does: by the name it has there. */
export function startPhone({ build, port, modules = {}, earlier, note, onError }: PhoneOptions): Phone {
  const { platform, script, rootName } = build;
  const timers = new Set<NodeJS.Timeout>();
  let isOn = true;
  const host = {
    now: () => performance.now(),
    setTimeout: (callback: () => void, ms: number) => {
      if (!isOn) return undefined;
      const timer = setTimeout(() => {
        timers.delete(timer);
        callback();
      }, ms);
      timers.add(timer);
      return timer;
    },
    clearTimeout: (timer: NodeJS.Timeout) => {
      clearTimeout(timer);
      timers.delete(timer);
    },
    request: requestFrom(port),
    log: (text: unknown, level: number) => level >= 2 && note(`console: ${String(text).slice(0, 500)}`),
    note,
    reportError: (error: unknown) => isOn && onError(readable(error, script)),
  };
  const context = vm.createContext({ encodeText: (text: string) => [...Buffer.from(text)] });
  vm.runInContext(ENGINE, context);

  const phone = {
    host,
    modules,
    platform,
    isIOS: platform === 'ios',
    screen: SCREENS[platform],
    insets: INSETS[platform],
    storage: earlier?.storage ?? new Map(),
    keychain: earlier?.keychain ?? new Map(),
    files: earlier?.files ?? new Set(),
    views: [],
    dialogs: [],
    lastChange: 0,
    passTime: (ms: number) =>
      vm.runInContext(`{ const { now } = Date; Date.now = () => now() + ${ms}; }`, context),
    end: () => {
      isOn = false;
      for (const timer of timers) clearTimeout(timer);
    },
  } as unknown as Phone & { start: (rootName: string) => void };

  for (const name of NATIVE) {
    compile(fileURLToPath(new URL(`native/${name}.js`, import.meta.url))).runInContext(context)(phone);
  }
  try {
    compile(script, SCRIPT_NAME).runInContext(context);
    phone.start(rootName);
  } catch (error) {
    host.reportError(error);
  }
  return phone;
}
