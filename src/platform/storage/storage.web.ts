import { createMemoryStorage } from './memoryStorage';
import type { KeyValueStorage } from './storage.types';

/** A browser that forbids a page to keep data throws already when the storage is looked at. */
function findLocalStorage(): Storage | undefined {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

const kept = findLocalStorage();

export const canKeepData = Boolean(kept);

export const storage: KeyValueStorage = kept
  ? {
      getItem: async (key) => kept.getItem(key),
      setItem: async (key, value) => kept.setItem(key, value),
      removeItem: async (key) => kept.removeItem(key),
    }
  : createMemoryStorage();
