import type { KeyValueStorage } from './storage.types';

/**
 * Runs a storage's operations one after the other. Encrypting takes time: without this a removal overtakes
 * the write before it, and what was to be forgotten stays.
 */
export function inTurn({ getItem, setItem, removeItem }: KeyValueStorage): KeyValueStorage {
  let last: Promise<unknown> = Promise.resolve();
  const queue = <T>(operation: () => Promise<T>): Promise<T> => {
    const turn = last.then(operation);
    last = turn.catch(() => undefined);
    return turn;
  };
  return {
    getItem: (key) => queue(() => getItem(key)),
    setItem: (key, value) => queue(() => setItem(key, value)),
    removeItem: (key) => queue(() => removeItem(key)),
  };
}
