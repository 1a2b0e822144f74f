import axios, { type AxiosInstance, type AxiosRequestConfig } from 'axios';
import { lastingRequest } from '@/platform/links/lastingRequest';

/** After this long a silent server counts as unreachable. */
const SILENCE_LIMIT_MS = 60_000;

/** For files on a slow connection, and for the start of a report, which has a limit of its own. */
export const PATIENT_LIMIT_MS = 600_000;

export const createHttpClient = (baseURL: string): AxiosInstance =>
  axios.create({ baseURL, timeout: SILENCE_LIMIT_MS });

/** All such requests of a page together may have 64 KB, and a letter takes up to three bytes. */
const MOST_LETTERS = 10_000;

/** How to send a change, which must arrive whatever becomes of the page. */
export const toArrive = ({ defaults }: AxiosInstance, text: string): AxiosRequestConfig =>
  // Whoever answers in place of the network goes on doing so.
  text.length <= MOST_LETTERS && Array.isArray(defaults.adapter) ? lastingRequest : {};
