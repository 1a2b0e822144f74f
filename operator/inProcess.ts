import axios, { type AxiosAdapter, AxiosError } from 'axios';
import { DroppedConnection } from './faults';
import type { Operator } from './operator';

type Answering = Pick<Operator, 'handle'>;

const toBody = async (data: unknown): Promise<{ body: string | Uint8Array; contentType?: string }> => {
  if (!(data instanceof FormData)) return { body: String(data ?? '') };
  const form = new Response(data);
  const contentType = form.headers.get('content-type') ?? undefined;
  return { body: new Uint8Array(await form.arrayBuffer()), contentType };
};

const adapterTo =
  (getOperator: () => Answering): AxiosAdapter =>
  async (config) => {
    const operator = getOperator();
    const { body, contentType } = await toBody(config.data);
    const headers = Object.fromEntries(
      Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const request = {
      method: (config.method ?? 'get').toUpperCase(),
      path: new URL(axios.getUri(config)).pathname,
      headers: contentType ? { ...headers, 'content-type': contentType } : headers,
      body,
    };
    const answer = await operator
      .handle(request)
      .catch((error: unknown) => {
        if (!(error instanceof DroppedConnection)) throw error;
        throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
      })
      .finally(() => {
        // Whoever still waits for a former operator would go on to ask the new one, and use up its faults.
        if (getOperator() !== operator) return new Promise(() => {});
      });
    const bytes = Buffer.from(answer.body as string);
    const response = {
      data:
        config.responseType === 'arraybuffer' ? bytes : bytes.length && JSON.parse(bytes.toString('utf8')),
      status: answer.status,
      statusText: '',
      headers: answer.headers,
      config,
    };
    if (!config.validateStatus?.(answer.status)) {
      throw new AxiosError(`Status ${answer.status}`, undefined, config, undefined, response);
    }
    return response;
  };

let current: Answering;

/** Lets the HTTP clients talk to this operator without a network between them. */
export const answerRequestsBy = (operator: Answering) => {
  current = operator;
  // A client keeps the adapter that it was made with, so all of them look for the operator anew.
  axios.defaults.adapter = adapterTo(() => current);
};
