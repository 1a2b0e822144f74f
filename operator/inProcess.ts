import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { DroppedConnection } from './faults';
import type { Operator } from './operator';

const toBody = async (data: unknown): Promise<{ body: string | Uint8Array; contentType?: string }> => {
  if (!(data instanceof FormData)) return { body: String(data ?? '') };
  const form = new Response(data);
  const contentType = form.headers.get('content-type') ?? undefined;
  return { body: new Uint8Array(await form.arrayBuffer()), contentType };
};

/** Lets every HTTP client made from now on talk to this operator without a network between them. */
export const answerRequestsBy = (operator: Operator) => {
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
    const { body, contentType } = await toBody(config.data);
    const headers = Object.fromEntries(
      Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]),
    );
    const answer = await operator
      .handle({
        method: (config.method ?? 'get').toUpperCase(),
        path: new URL(axios.getUri(config)).pathname,
        headers: contentType ? { ...headers, 'content-type': contentType } : headers,
        body,
      })
      .catch((error: unknown) => {
        if (!(error instanceof DroppedConnection)) throw error;
        throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
      });
    const text = typeof answer.body === 'string' ? answer.body : Buffer.from(answer.body).toString('utf8');
    const response: AxiosResponse = {
      data: text && JSON.parse(text),
      status: answer.status,
      statusText: '',
      headers: answer.headers,
      config,
    };
    if (answer.status < 200 || answer.status > 299) {
      throw new AxiosError(`Status ${answer.status}`, undefined, config, undefined, response);
    }
    return response;
  };
};
