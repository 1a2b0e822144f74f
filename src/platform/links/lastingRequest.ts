import type { AxiosRequestConfig } from 'axios';

/** A phone's application ends its requests in the background. */
export const lastingRequest: AxiosRequestConfig = {};
