import type { ServiceKeys } from './serviceKeys.types';

/** The services run on phones alone, and their keys must not reach a page that anyone can read. */
export const serviceKeys: ServiceKeys = { analytics: '', push: '' };
