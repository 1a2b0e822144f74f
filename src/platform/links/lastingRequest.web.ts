import type { AxiosRequestConfig } from 'axios';

/** Arrives although its page is closed or loaded again meanwhile: a browser drops any other request then. */
export const lastingRequest: AxiosRequestConfig = { adapter: 'fetch', fetchOptions: { keepalive: true } };
