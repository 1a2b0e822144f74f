import { AuthServer } from './auth';
import { DroppedConnection, type Fault, Faults } from './faults';
import { readDocument, run } from './graphql';
import { type Form, parseForm } from './multipart';
import { World } from './world';

export interface OperatorRequest {
  method: string;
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
}

const graphqlPath = '/graphql/vvpbx';

const json = (status: number, body: unknown): OperatorAnswer => ({
  status,
  headers: { 'content-type': 'application/json; charset=utf-8' },
  body: JSON.stringify(body),
});

const textOf = (body: string | Uint8Array) =>
  typeof body === 'string' ? body : Buffer.from(body).toString('utf8');

const readForm = ({ headers, body }: OperatorRequest): Form => {
  const contentType = headers['content-type'] ?? '';
  if (contentType.startsWith('multipart/form-data')) {
    return parseForm(contentType, typeof body === 'string' ? Buffer.from(body) : body);
  }
  return { fields: JSON.parse(textOf(body)), files: [] };
};

/** The authentication server and the application server in one, on sample data. */
export class Operator {
  readonly faults = new Faults();
  private readonly now: () => Date;
  private readonly seed: number;
  private readonly wait: (milliseconds: number) => Promise<void>;
  private readonly log: (message: string) => void;
  private world: World;
  private auth: AuthServer;

  constructor({
    now = () => new Date(),
    seed = 1,
    wait = (milliseconds) => new Promise((done) => setTimeout(done, milliseconds)),
    log = () => {},
  }: OperatorOptions) {
    this.now = now;
    this.seed = seed;
    this.wait = wait;
    this.log = log;
    this.world = new World(now, seed);
    this.auth = new AuthServer(this.world);
  }

  /** Forgets all changes and faults. */
  reset() {
    this.faults.clear();
    this.world = new World(this.now, this.seed);
    this.auth = new AuthServer(this.world);
  }

  /** Rejects with `DroppedConnection` when the connection breaks. */
  async handle(request: OperatorRequest): Promise<OperatorAnswer> {
    const path = request.path.split('?')[0] ?? '';
    if (path === graphqlPath) {
      return this.graphql(request);
    }
    return this.withFault(this.faults.take([path]), async (fault) => {
      if (fault?.result !== undefined) {
        return json(200, fault.result);
      }
      const answer =
        request.method === 'POST'
          ? this.auth.answer(path, JSON.parse(textOf(request.body) || '{}'))
          : undefined;
      return answer ? json(answer.status, answer.body) : json(404, { error: `Nothing here: ${path}` });
    });
  }

  private async graphql(request: OperatorRequest): Promise<OperatorAnswer> {
    const { fields, files } = readForm(request);
    const document = readDocument(fields.query ?? '');
    if (Array.isArray(document)) {
      this.log(`Refused document: ${document.join('; ')}\n${fields.query}`);
      return json(400, { errors: document.map((message) => ({ message })) });
    }
    return this.withFault(this.faults.take(document.operations), async (fault) => {
      const token = request.headers.authorization?.replace(/^Bearer /, '') ?? '';
      const session = this.world.sessions.get(token);
      if (!session && document.needsSignIn) {
        return json(401, { errors: [{ message: 'Sign in first' }] });
      }
      const variables = fields.variables ? JSON.parse(fields.variables) : {};
      const context = { world: this.world, session, polls: fault?.polls ?? 1 };
      const result = await run(
        document,
        files.length > 0 ? { ...variables, files } : variables,
        context,
        fault,
      );
      for (const { message, path } of result.errors ?? []) {
        this.log(`${path?.join('.') ?? 'GraphQL'}: ${message}`);
      }
      return json(200, result);
    });
  }

  private async withFault(fault: Fault | undefined, act: (fault?: Fault) => Promise<OperatorAnswer>) {
    const answer = fault?.answer === undefined || fault.acts ? await act(fault) : undefined;
    if (fault?.delay) {
      await this.wait(fault.delay);
    }
    if (fault?.answer === 'dropped') {
      throw new DroppedConnection();
    }
    if (typeof fault?.answer === 'number') {
      return json(fault.answer, fault.result ?? {});
    }
    return answer ?? json(500, {});
  }
}

export const createOperator = (options: OperatorOptions = {}) => new Operator(options);
