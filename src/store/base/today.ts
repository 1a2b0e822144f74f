import type { RootState } from '../state';

/** Changes at midnight: an input for selectors whose outcome depends on the day. */
export const getToday = (_: RootState): string => new Date().toDateString();
