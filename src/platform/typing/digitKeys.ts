import type { ListenToDigitKeys } from './digitKeys.types';

/** Phones have no keys of their own. */
export const listenToDigitKeys: ListenToDigitKeys = () => () => undefined;
