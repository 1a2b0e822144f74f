import axios, { type AxiosInstance } from 'axios';

/** After this long a silent server counts as unreachable. Uploads and big answers fit in easily. */
const SILENCE_LIMIT_MS = 60_000;

export const createHttpClient = (baseURL: string): AxiosInstance =>
  axios.create({ baseURL, timeout: SILENCE_LIMIT_MS });
