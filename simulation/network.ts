import { DroppedConnection } from '../operator/faults';
import { readDocument } from '../operator/graphql';
import { parseForm } from '../operator/multipart';
import type { Operator, OperatorAnswer, OperatorRequest } from '../operator/operator';
import { clock } from './clock';
import type { Fate, Weather } from './weather';

/** One request and what became of it. */
export interface Exchange {
  at: number;
  /** The account whose token it carried; none before a sign-in. */
  account?: string;
  /** The root fields of the document, or the path. */
  operations: string[];
  isChange: boolean;
  /** All that was sent. */
  text: string;
  fate: Fate;
  /** The application had been given a newer token than the one that it asked to check or to renew. */
  isOutdated: boolean;
  /** What the operator did and said, whether or not its answer arrived. */
  // biome-ignore lint/suspicious/noExplicitAny: as many shapes as there are operations
  answer?: { status: number; body: any };
  /** When the operator did it, and when the application had its answer or knew that there is none. */
  doneAt?: number;
  endedAt?: number;
}

const TOKEN_PATHS = ['/check', '/refresh'];

/** A form writes its line ends in its own way. */
export const inOneLine = (text: unknown) => String(text).replace(/\s+/g, ' ');

const readRequest = ({ path, headers, body }: OperatorRequest) => {
  const type = headers['content-type'] ?? '';
  const isForm = type.startsWith('multipart/');
  const fields = isForm ? parseForm(type, Buffer.from(body)).fields : JSON.parse(String(body) || '{}');
  const document = fields.query ? readDocument(fields.query) : undefined;
  const operations = document && !Array.isArray(document) ? document.operations : [path];
  const isChange = /^\s*mutation/.test(fields.query ?? '');
  return { fields, operations, isChange, text: Object.values(fields).map(inOneLine).join(' ') };
};

const refusal = (status: number, body: object): OperatorAnswer => ({
  status,
  headers: {},
  body: JSON.stringify(body),
});

/** Lies between the application and the operator and writes down all that passes. */
export class Network {
  readonly exchanges: Exchange[] = [];
  private readonly owners = new Map<string, string>();
  /** The newest token that reached the application, by account, and when it was asked for. */
  private readonly given = new Map<string, { token: string; at: number }>();
  /** Sign-ins that were ended from elsewhere. */
  private readonly endedTokens = new Set<string>();

  constructor(
    private readonly operator: Operator,
    private readonly weather: Weather,
    private readonly tell: (what: string) => void,
  ) {}

  handle = async (request: OperatorRequest): Promise<OperatorAnswer> => {
    const { fields, operations, isChange, text } = readRequest(request);
    const token = request.headers.authorization?.replace('Bearer ', '') ?? fields.auth_token;
    const { wayThere, wayBack, ...chance } = this.weather.next(operations[0], isChange);
    const fate = this.endedTokens.has(fields.refresh_token) ? 'refused' : chance.fate;
    if (fate === 'refused') this.endedTokens.add(fields.refresh_token);
    const account = this.owners.get(token);
    const exchange: Exchange = {
      at: clock.now(),
      account,
      operations,
      isChange,
      text,
      fate,
      isOutdated:
        TOKEN_PATHS.includes(operations[0]) && this.given.get(account ?? '')?.token !== fields.auth_token,
    };
    this.exchanges.push(exchange);
    this.tell(`  ${exchange.account ?? ''} ${isChange ? 'mutation ' : ''}${operations.join(' ')}: ${fate}`);

    await clock.wait(wayThere);
    if (fate === 'lost') throw new DroppedConnection();
    const answer = await this.ask(request, fate, operations);
    exchange.doneAt = clock.now();
    exchange.answer = { status: answer.status, body: JSON.parse(String(answer.body) || 'null') };
    this.learnTokens(exchange.answer.body, fields);
    await clock.wait(wayBack);
    exchange.endedAt = clock.now();
    if (fate === 'answer lost') throw new DroppedConnection();
    if (fate === 'broken afterwards') return refusal(500, {});
    this.noteGiven(exchange);
    return answer;
  };

  private async ask(request: OperatorRequest, fate: Fate, operations: string[]): Promise<OperatorAnswer> {
    switch (fate) {
      case 'unauthorised':
        return refusal(401, {});
      case 'broken':
        return refusal(503, {});
      case 'unresolved':
        return refusal(200, {
          data: Object.fromEntries(operations.map((name) => [name, null])),
          errors: [{ message: 'Internal error', path: operations }],
        });
      case 'refused':
        return refusal(200, { result: 1103 });
      default:
        return this.operator.handle(request);
    }
  }

  /** An answer that was overtaken by a newer sign-in gives nothing. */
  private noteGiven({ at, answer }: Exchange) {
    const token = answer?.body?.auth_token;
    const account = this.owners.get(token) ?? '';
    if (token && at >= (this.given.get(account)?.at ?? 0)) this.given.set(account, { token, at });
  }

  /** Whose tokens they are is known from the sign-in that they came with. */
  private learnTokens(
    body: { auth_token?: string; refresh_token?: string; account_id?: number } | null,
    sent: { refresh_token?: string },
  ) {
    if (!body?.auth_token) return;
    const owner = body.account_id ? String(body.account_id) : this.owners.get(sent.refresh_token ?? '');
    for (const token of [body.auth_token, body.refresh_token]) {
      if (token && owner) this.owners.set(token, owner);
    }
  }
}
