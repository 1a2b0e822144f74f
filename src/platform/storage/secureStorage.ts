import * as SecureStore from 'expo-secure-store';
import { inTurn } from './inTurn';
import type { KeyValueStorage } from './storage.types';

// Readable when the system starts the application behind a locked screen; never copied to another device.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The keychain on iOS, an encrypted store under the system's key store on Android. */
export const secureStorage: KeyValueStorage = inTurn({
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
});
