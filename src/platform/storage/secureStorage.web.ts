import { inTurn } from './inTurn';
import { createMemoryStorage } from './memoryStorage';
import { canKeepData } from './storage';
import type { KeyValueStorage } from './storage.types';

const DATABASE = 'secure-storage';
const KEYS = 'keys';
const VALUES = 'values';
const ENCRYPTION_KEY = 'encryption';
const ALGORITHM = 'AES-GCM';

interface Encrypted {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(VALUES);
  };
  return settled(request);
}

let tellLoss = () => {};

/** For the one who helps when the browser has ended its database: Safari does so in the background. */
export const onSecureStorageLost = (listener: () => void) => {
  tellLoss = listener;
};

/** The values lie encrypted in the browser's database, under a key that no script can read out. */
function createEncryptedStorage(): KeyValueStorage {
  let database: Promise<IDBDatabase> | undefined;
  let key: Promise<CryptoKey> | undefined;

  const table = async (name: string, mode: IDBTransactionMode) => {
    database ??= openDatabase();
    const opened = await database.catch((error) => {
      database = undefined;
      throw error;
    });
    opened.onclose = () => {
      database = undefined;
      key = undefined;
      tellLoss();
    };
    return opened.transaction(name, mode).objectStore(name);
  };

  const loadKey = async () => {
    const stored = await settled<CryptoKey | undefined>((await table(KEYS, 'readonly')).get(ENCRYPTION_KEY));
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: ALGORITHM, length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    // Another tab may have made its key meanwhile: the first one counts.
    const keys = await table(KEYS, 'readwrite');
    const earlier = await settled<CryptoKey | undefined>(keys.get(ENCRYPTION_KEY));
    if (!earlier) await settled(keys.put(made, ENCRYPTION_KEY));
    return earlier ?? made;
  };

  const encryptionKey = () => {
    key ??= loadKey().catch((error) => {
      key = undefined;
      throw error;
    });
    return key;
  };

  return {
    getItem: async (name) => {
      const stored = await settled<Encrypted | undefined>((await table(VALUES, 'readonly')).get(name));
      if (!stored) return null;
      const algorithm = { name: ALGORITHM, iv: stored.iv };
      return new TextDecoder().decode(
        await crypto.subtle.decrypt(algorithm, await encryptionKey(), stored.data),
      );
    },
    setItem: async (name, value) => {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const text = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: ALGORITHM, iv }, await encryptionKey(), text);
      await settled((await table(VALUES, 'readwrite')).put({ iv, data }, name));
    },
    removeItem: async (name) => {
      await settled((await table(VALUES, 'readwrite')).delete(name));
    },
  };
}

/**
 * Browsers encrypt only on pages of a safe origin, and some users let no page keep data. A secret lives no longer
 * than its page then.
 */
const canEncrypt = canKeepData && Boolean(globalThis.crypto?.subtle) && typeof indexedDB !== 'undefined';

export const secureStorage: KeyValueStorage = canEncrypt
  ? inTurn(createEncryptedStorage())
  : createMemoryStorage();
