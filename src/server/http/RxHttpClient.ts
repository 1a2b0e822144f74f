/*
 * Sends requests through one axios client and hands each answer over as an Observable. The public
 * methods differ in their verb and in whether they take a body; all of them end in request, which
 * starts the call, reports it to log and turns a rejection into an HttpFailure. The call starts
 * when the method is called, not when somebody subscribes, so subscribing again doesn't send it
 * again.
 */
import type { AxiosInstance, AxiosRequestConfig } from 'axios';
import { Observable } from 'rxjs';
import { type Exchange, Log } from '@/services/Log';
import { createHttpClient } from './createHttpClient';
import { toHttpFailure } from './httpFailure';

interface Options {
  baseURL: string;
  shouldLogResponse: boolean;
}

type Method = 'get' | 'delete' | 'post' | 'put' | 'patch';

const METHODS: readonly Method[] = ['get', 'delete', 'post', 'put', 'patch'];

/** Turns each request into a stream that gives the answer's body, and cancels it when nobody listens. */
export class RxHttpClient {
  private readonly client: AxiosInstance;

  /**
   * The slash at the end goes here and the one at the start of a path goes in request, so 'api/'
   * and '/users' meet as 'api/users'.
   */
  constructor(private readonly options: Options) {
    this.client = createHttpClient(options.baseURL.replace(/\/$/, ''));
  }

  get = <T>(path: string, settings?: AxiosRequestConfig) => this.request<T>('get', path, undefined, settings);
  delete = <T>(path: string, settings?: AxiosRequestConfig) =>
    this.request<T>('delete', path, undefined, settings);
  post = <T>(path: string, body: unknown, settings?: AxiosRequestConfig) =>
    this.request<T>('post', path, body, settings);
  put = <T>(path: string, body: unknown, settings?: AxiosRequestConfig) =>
    this.request<T>('put', path, body, settings);
  patch = <T>(path: string, body: unknown, settings?: AxiosRequestConfig) =>
    this.request<T>('patch', path, body, settings);

  private request<T>(
    method: Method,
    path: string,
    body: unknown,
    settings?: AxiosRequestConfig,
  ): Observable<T> {
    if (!METHODS.includes(method)) throw new Error('Method not supported');
    const abort = new AbortController();
    const sent = this.client.request<T>({
      ...settings,
      method,
      url: `/${path.replace(/^\//, '')}`,
      data: body,
      signal: abort.signal,
    });
    // The request leaves at once; a failure that nobody waits for is no unhandled one.
    sent.catch(() => undefined);

    // Subscribers share the one promise made above, so a late one still gets the settled answer.
    return new Observable<T>((subscriber) => {
      sent.then(
        (answer) => {
          const { status, data, config } = answer;
          this.log({ method, path, headers: config.headers, body, answer: { status, data } });
          subscriber.next(data);
          subscriber.complete();
        },
        (error) => {
          // Both the log and the subscriber get the reduced failure, and a cancelled call passes
          // through here too.
          const failure = toHttpFailure(error);
          const answer = failure.response ?? failure.message;
          this.log({ method, path, headers: error.config?.headers, body, answer });
          subscriber.error(failure);
        },
      );
      // This also runs after completion, when the call is settled and abort changes nothing.
      // Before that, one subscriber leaving cancels the call for the others as well.
      return () => abort.abort();
    });
  }

  private log(exchange: Omit<Exchange, 'host'>) {
    if (this.options.shouldLogResponse) Log.network({ host: this.options.baseURL, ...exchange });
  }
}
