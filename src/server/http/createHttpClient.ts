import axios, { type AxiosInstance } from 'axios';

/** After this long a silent server counts as unreachable. */
const SILENCE_LIMIT_MS = 60_000;

/** For files on a slow connection, and for the start of a report, which has a limit of its own. */
export const PATIENT_LIMIT_MS = 600_000;

export const createHttpClient = (baseURL: string): AxiosInstance =>
  axios.create({ baseURL, timeout: SILENCE_LIMIT_MS });
