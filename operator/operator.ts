/*
 * Answers requests handed over as plain objects, without a network socket of its own. `handle`
 * passes each request to `answer`, which sends it to the GraphQL runner, a file, the sign-in
 * server or a page, and turns unreadable input into a 400. These branches share one `World`, and
 * the `AuthServer` is built on that same world, so the two have to be replaced together. Faults
 * wrap the work through `withFault`, which can delay the answer, replace it or break the
 * connection.
 */
import { type Account, UnknownRecord } from './account';
import { AuthServer } from './auth';
import { DroppedConnection, type Fault, Faults } from './faults';
import { type File, openPublicFile, openSound } from './files';
import { readDocument, run } from './graphql';
import { type Form, parseForm } from './multipart';
import { openPage } from './pages';
import { World } from './world';

export interface OperatorRequest {
  method: string;
  /** With the query, if there is one. */
  path: string;
  /** Names in lower case. */
  headers: Record<string, string | undefined>;
  body: string | Uint8Array;
}

export interface OperatorAnswer {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
}

export interface OperatorOptions {
  now?: () => Date;
  seed?: number;
  /** Waits for delayed answers; a simulation brings its own clock. */
  wait?: (milliseconds: number) => Promise<void>;
  /** Told what a developer should know, such as a document that the schema refuses. */
  log?: (message: string) => void;
  /** Decides by itself what goes wrong, beside what is set. */
  faults?: Faults;
}

const graphqlPath = '/graphql/vvpbx';
/**
 * Milliseconds, handed to `wait`, so a simulated clock decides how long this really takes.
 */
const slowAnswer = 4000;

const json = (status: number, body: unknown): OperatorAnswer => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  body: JSON.stringify(body),
});

const notFound = (path: string) => json(404, { error: `Nothing here: ${path}` });

const textOf = (body: string | Uint8Array) =>
  typeof body === 'string' ? body : Buffer.from(body).toString('utf8');

/**
 * A missing header gives an empty token instead of undefined, and a value without the `Bearer `
 * prefix is passed on unchanged.
 */
const bearerOf = ({ authorization = '' }: OperatorRequest['headers']) =>
  authorization.replace(/^Bearer /, '');

/**
 * Empty text counts as an empty record. Valid JSON such as `5` or `null` throws the same error
 * type as broken JSON, so `handle` answers both with 400.
 */
const readRecord = (text: string) => {
  const value: unknown = JSON.parse(text || '{}');
  if (typeof value !== 'object' || value === null) {
    throw new SyntaxError(`Not a record: ${text}`);
  }
  return value as Record<string, string>;
};

/**
 * The content type picks the reader: multipart, URL-encoded, and JSON for anything else, a missing
 * type included. The multipart parser is given bytes, so a string body is converted first.
 */
const readForm = ({ headers, body }: OperatorRequest): Form => {
  const type = headers['content-type'] ?? '';
  if (type.startsWith('multipart/form-data')) {
    return parseForm(type, typeof body === 'string' ? Buffer.from(body) : body);
  }
  const text = textOf(body);
  const isForm = type.startsWith('application/x-www-form-urlencoded');
  return {
    fields: isForm ? Object.fromEntries(new URLSearchParams(text)) : readRecord(text),
    files: [],
  };
};

/** A player that seeks asks for a part of the sound. */
const sendFile = ({ type, bytes }: File, range?: string): OperatorAnswer => {
  // Matches a single range with a start. Forms such as `bytes=-500` or a list of ranges don't
  // match, leave `from` undefined and get the whole file.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  // A start at or past the end also gets the whole file with 200, so the 206 branch has at least
  // one byte to start from.
  if (from === undefined || Number(from) >= bytes.length) {
    return { status: 200, headers, body: bytes };
  }
  // `last` is inclusive, as the header wants, while `subarray` excludes its end, hence the `+ 1`
  // below. For 1000 bytes, `bytes=200-` and `bytes=200-5000` both give last = 999, the header
  // `bytes 200-999/1000` and 800 bytes.
  const last = Math.min(to ? Number(to) : bytes.length - 1, bytes.length - 1);
  return {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${from}-${last}/${bytes.length}` },
    body: bytes.subarray(Number(from), last + 1),
  };
};

/** The authentication server and the application server in one, on sample data. */
export class Operator {
  readonly faults: Faults;
  private readonly now: () => Date;
  private readonly seed: number;
  private readonly wait: (milliseconds: number) => Promise<void>;
  private readonly log: (message: string) => void;
  /**
   * Not readonly, because `reset` swaps it. Read it through `this` at the time of use; a kept
   * reference would point to the old world after a reset.
   */
  private world: World;
  private auth: AuthServer;

  constructor({
    now = () => new Date(),
    seed = 1,
    wait = (milliseconds) => new Promise((done) => setTimeout(done, milliseconds)),
    log = () => {},
    faults = new Faults(),
  }: OperatorOptions) {
    this.faults = faults;
    this.now = now;
    this.seed = seed;
    this.wait = wait;
    this.log = log;
    this.world = new World(now, seed);
    this.auth = new AuthServer(this.world);
  }

  /** Forgets all changes and faults. */
  reset() {
    // Cleared in place, not replaced: the object may come from the caller, who keeps setting
    // faults on it after a reset.
    this.faults.clear();
    this.world = new World(this.now, this.seed);
    // The previous server was given the previous world. Without a new one, sign-ins would work on
    // one world and GraphQL on another.
    this.auth = new AuthServer(this.world);
  }

  /** Every sign-in has to be refreshed before the next request. */
  expireTokens() {
    this.world.expireTokens();
  }

  /** The company of a sample sign-in as the server holds it, for tests that compare. */
  account(login: string): Account {
    const signIn = this.world.findSignIn(login);
    if (!signIn) {
      throw new Error(`Nobody signs in as "${login}"`);
    }
    return this.world.account(signIn.account);
  }

  /** Enters a card on the gateway's page: the code that binds it, once. */
  enterCard(cardNum: string): string {
    return this.world.gateway.offerCard(cardNum);
  }

  /** Rejects with `DroppedConnection` when the connection breaks. */
  async handle(request: OperatorRequest): Promise<OperatorAnswer> {
    try {
      // The `await` matters: without it a rejected promise would leave the `try` block before the
      // `catch` could see it.
      return await this.answer(request);
    } catch (error) {
      if (!(error instanceof SyntaxError)) {
        throw error;
      }
      this.log(`Unreadable request to ${request.path}: ${error.message}`);
      return json(400, { errors: [{ message: error.message }] });
    }
  }

  private async answer(request: OperatorRequest): Promise<OperatorAnswer> {
    const [path = '', query = ''] = request.path.split('?');
    // GraphQL goes first because its faults are looked up by operation name, which is known only
    // once the document is read. Other requests look them up by path.
    if (path === graphqlPath) {
      return this.graphql(request);
    }
    return this.withFault(this.faults.take([path]), async (fault) => {
      // A set result stands in for the whole answer, so neither the world nor the sign-in server
      // is touched.
      if (fault?.result !== undefined) {
        return json(200, fault.result);
      }
      if (path.startsWith('/blob/') || path.startsWith('/files/')) {
        return this.file(path, request).catch((error: unknown) => {
          if (error instanceof UnknownRecord) {
            return notFound(path);
          }
          throw error;
        });
      }
      if (request.method === 'POST') {
        // The body is passed as a function, so it is parsed only if the sign-in server calls for
        // it. With no answer from there, the POST falls through to the pages.
        const answer = this.auth.answer(path, () => readForm(request).fields);
        if (answer) {
          return json(answer.status, answer.body);
        }
      }
      // A form posted to a page carries its fields in the body, a plain visit in the query; both
      // have the same encoding.
      return this.page(path, request.method === 'POST' ? textOf(request.body) : query);
    });
  }

  private page(path: string, query: string): OperatorAnswer {
    const page = openPage(path, new URLSearchParams(query), this.world, (ticket) => this.auth.redeem(ticket));
    if (!page) {
      return notFound(path);
    }
    const headers = { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' };
    return {
      status: page.status,
      headers: page.location ? { ...headers, location: page.location } : headers,
      body: page.html ?? '',
    };
  }

  private async file(path: string, request: OperatorRequest): Promise<OperatorAnswer> {
    const { headers } = request;
    // Public files are tried before the session is looked up, so they need no token.
    const open = openPublicFile(this.world, path);
    if (open) {
      return sendFile(open, headers.range);
    }
    // `x-auth-token` wins over the bearer token whenever it is present.
    const session = this.world.findSession(headers['x-auth-token'] ?? bearerOf(headers));
    if (!session) {
      return json(401, {});
    }
    const account = this.world.account(session.signIn.account);
    const sound = openSound(account, path, () => readForm(request).fields);
    if (sound?.isSlow) {
      await this.wait(slowAnswer);
    }
    return sound ? sendFile(sound, headers.range) : notFound(path);
  }

  private async graphql(request: OperatorRequest): Promise<OperatorAnswer> {
    const { fields, files } = readForm(request);
    const document = readDocument(fields.query ?? '');
    // A refused document comes back as a list of messages. It is answered before a fault is taken,
    // since there are no operations to look one up by.
    if (Array.isArray(document)) {
      this.log(`Refused document: ${document.join('; ')}\n${fields.query}`);
      return json(400, { errors: document.map((message) => ({ message })) });
    }
    return this.withFault(this.faults.take(document.operations, document.isMutation), async (fault) => {
      const session = this.world.findSession(bearerOf(request.headers));
      // A fault with a set result passes without a session, so such a result can be tried without
      // signing in.
      if (!session && document.needsSignIn && fault?.result === undefined) {
        return json(401, { errors: [{ message: 'Sign in first' }] });
      }
      // The field holds JSON as text and is parsed on its own, even when the body itself was JSON.
      // If it is missing, there are no variables.
      const variables = readRecord(fields.variables ?? '');
      const context = {
        world: this.world,
        session,
        origin: `http://${request.headers.host ?? 'localhost'}`,
        polls: fault?.polls ?? 1,
      };
      // Uploaded files join the variables under `files`, replacing a variable of that name.
      const result = await run(
        document,
        files.length > 0 ? { ...variables, files } : variables,
        context,
        fault,
      );
      for (const { message, path } of result.errors ?? []) {
        this.log(`${path?.join('.') ?? 'GraphQL'}: ${message}`);
      }
      // Errors from running the document travel inside the result with status 200; they are only
      // logged here.
      return json(200, result);
    });
  }

  private async withFault(fault: Fault | undefined, act: (fault?: Fault) => Promise<OperatorAnswer>) {
    // A fault with an answer skips the work unless `acts` is set. With answer 503, `acts` and a
    // delay of 2000, the change is made, two seconds pass and the caller still gets 503, as when a
    // server fails after saving.
    const answer = fault?.answer === undefined || fault.acts ? await act(fault) : undefined;
    if (fault?.delay) {
      await this.wait(fault.delay);
    }
    // Thrown after the work and the delay, so the connection can break with the change already
    // made.
    if (fault?.answer === 'dropped') {
      throw new DroppedConnection();
    }
    // A numeric answer replaces whatever the work returned, with the fault's result or an empty
    // record as its body.
    return typeof fault?.answer === 'number' || !answer
      ? json(Number(fault?.answer ?? 500), fault?.result ?? {})
      : answer;
  }
}

export const createOperator = (options: OperatorOptions = {}) => new Operator(options);
