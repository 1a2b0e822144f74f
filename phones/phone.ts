import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import vm from 'node:vm';
import { DroppedConnection } from '../operator/faults';
import type { Operator } from '../operator/operator';
import type { Build, Platform } from './build';
import type { Clock } from './clock';
import { readable, SCRIPT_NAME } from './places';
import type { Layout, Scrolled, View } from './view';

interface Dialog {
  texts: string[];
  buttons: { text: string; press: () => void }[];
}

/** What stays on the phone when the application ends. */
interface Memory {
  storage: Map<string, string>;
  keychain: Map<string, string>;
  files: Set<string>;
}

export interface Push {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

/** What starts the application, if not its icon. */
export interface Opening {
  push?: Push;
  link?: string;
}

/** The made-up phone: `native/` gives it its abilities. */
export interface Phone extends Memory {
  platform: Platform;
  screen: Layout['screen'];
  insets: Layout['insets'];
  views: View[];
  /** How far the content of a scrolling view has moved, by the view's tag. */
  scrolled: Scrolled;
  dialogs: Dialog[];
  lastChange: number;
  places: { layOut: () => void };
  isLoading: () => boolean;
  /** Whether an animation goes on that will end. */
  isMoving: () => boolean;
  touch: (view: View) => void;
  turn: (toggle: View) => void;
  fill: (field: View, text: string) => void;
  contentOf: (field: View) => string | undefined;
  focus: (field: View) => void;
  scroll: (view: View, distance: number) => void;
  /** The links of the page that a web view shows, by the view's tag. */
  links: Record<number, { name: string; address: string }[]>;
  follow: (page: View, address: string) => void;
  send: (view: View, event: string, payload: object) => void;
  emit: (event: string, payload?: object) => void;
  passTime: (ms: number) => void;
  /** By how much a date is moved that a system's dialog asks for. */
  dateShift: number;
  /** A phone call goes on. */
  isCalling: boolean;
  receivePush: (push: Push, isInFront: boolean) => void;
  tapNotice: () => void;
  end: () => void;
}

/** Replaces native modules, React Native's or Expo's, by their names. */
export type NativeModules = Record<string, object>;

interface PhoneOptions {
  build: Build;
  layout: Layout;
  operator: Operator;
  clock: Clock;
  /** In place of the engine's own chance. */
  random?: () => number;
  modules?: NativeModules;
  /** The phone before the application was ended. */
  earlier?: Phone;
  opening?: Opening;
  isTestBuild?: boolean;
  note: (text: string) => void;
  onError: (text: string) => void;
}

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
  globalThis.Date = new Proxy(Date, {
    construct: (date, given, made) => Reflect.construct(date, given.length ? given : [today()], made),
    apply: () => new Date().toString(),
  });
  Date.now = today;
  Date.prototype.constructor = Date;
  if (random) Math.random = random;
  // Not every phone and browser in use knows these.
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) delete Array.prototype[name];
  delete globalThis.SharedArrayBuffer;
  delete globalThis.WebAssembly;
`;
const NATIVE = ['runtime', 'pushes', 'modules', 'expo', 'views'];

/** The one value by which the script of a test build differs. */
const TEST_BUILD = /(?<="isServedAsTestBuild",.*var \w+=!)1/;
function asTestBuild(script: string) {
  if (!TEST_BUILD.test(script)) throw new Error('The script can’t be made a test build');
  return script.replace(TEST_BUILD, '0');
}

const scripts = new Map<string, vm.Script>();
function compile(path: string, filename = path, isTestBuild = false) {
  const key = `${path} ${isTestBuild}`;
  const make = () => {
    const text = readFileSync(path, 'utf8');
    return new vm.Script(isTestBuild ? asTestBuild(text) : text, { filename });
  };
  const script = scripts.get(key) ?? make();
  scripts.set(key, script);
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
  headers?: Record<string, string>;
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
const requestFrom =
  (operator: Operator, { setTimeout, clearTimeout }: Clock) =>
  (request: SentRequest, done: (answer: Answer) => void) => {
    const { method, data, responseType } = request;
    const { host, hostname, pathname, search } = new URL(request.url);
    if (!LOCAL.test(hostname)) {
      const timer = setTimeout(() => done({ error: `Unable to resolve host ${hostname}` }), 5);
      return () => clearTimeout(timer);
    }
    let isHeard = true;
    const headers = Object.fromEntries(
      Object.entries({ ...request.headers, host }).map(([name, value]) => [name.toLowerCase(), value]),
    );
    const form = data?.formData && toMultipart(data.formData);
    if (form) headers['content-type'] = `multipart/form-data; boundary=${BOUNDARY}`;
    const body = form ?? data?.string ?? '';
    const answer = async () => {
      try {
        const answered = await operator.handle({ method, path: pathname + search, headers, body });
        // Files come as "base64", all else as "text".
        const encoding = responseType === 'base64' ? 'base64' : 'utf8';
        return { ...answered, body: Buffer.from(answered.body as string).toString(encoding) };
      } catch (error) {
        if (!(error instanceof DroppedConnection)) throw error;
        return { error: error.message };
      }
    };
    answer().then((answered) => isHeard && done(answered));
    return () => {
      isHeard = false;
    };
  };

/** Starts the application's script on a made-up phone, as the native project does: by the name it has there. */
export function startPhone(options: PhoneOptions): Phone {
  const {
    build,
    layout,
    operator,
    clock,
    random,
    modules = {},
    earlier,
    opening,
    isTestBuild,
    note,
    onError,
  } = options;
  const { platform, script, rootName } = build;
  const timers = new Set<unknown>();
  let ahead = 0;
  let isOn = true;
  const host = {
    now: clock.now,
    setTimeout: (callback: () => void, ms: number) => {
      if (!isOn) return undefined;
      const timer = clock.setTimeout(() => {
        timers.delete(timer);
        callback();
      }, ms);
      timers.add(timer);
      return timer;
    },
    clearTimeout: (timer: unknown) => {
      clock.clearTimeout(timer);
      timers.delete(timer);
    },
    request: requestFrom(operator, clock),
    log: (text: unknown, level: number) => {
      if (level === 3) onError(`console: ${text}`);
      else if (level === 2) note(`console: ${String(text).slice(0, 500)}`);
    },
    note,
    reportError: (error: unknown) => isOn && onError(readable(error, script)),
  };
  const context = vm.createContext({
    encodeText: (text: string) => [...Buffer.from(text)],
    today: () => clock.today() + ahead,
    random,
  });
  vm.runInContext(ENGINE, context);

  const phone = {
    host,
    modules,
    opening,
    platform,
    isIOS: platform === 'ios',
    screen: layout.screen,
    insets: layout.insets,
    layOut: layout.layOut,
    storage: earlier?.storage ?? new Map(),
    keychain: earlier?.keychain ?? new Map(),
    files: earlier?.files ?? new Set(),
    views: [],
    scrolled: {},
    dialogs: [],
    lastChange: 0,
    isCalling: false,
    passTime: (ms: number) => {
      ahead += ms;
    },
    end: () => {
      isOn = false;
      for (const timer of timers) clock.clearTimeout(timer);
    },
  } as unknown as Phone & { start: (rootName: string) => void };

  for (const name of NATIVE) {
    compile(fileURLToPath(new URL(`native/${name}.js`, import.meta.url))).runInContext(context)(phone);
  }
  try {
    compile(script, SCRIPT_NAME, isTestBuild).runInContext(context);
    phone.start(rootName);
  } catch (error) {
    host.reportError(error);
  }
  return phone;
}
