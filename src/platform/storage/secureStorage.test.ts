/*
 * Checks that a secret can be written and read back while localStorage is missing and indexedDB
 * throws on opening.
 */
import { afterEach, expect, it, vi } from 'vitest';

afterEach(() => vi.unstubAllGlobals());

it('keeps a secret while the page is open, in a browser that lets no page keep data', async () => {
  const forbid = () => {
    throw new Error('The user denied permission');
  };
  vi.stubGlobal('localStorage', undefined);
  vi.stubGlobal('indexedDB', { open: forbid });
  // Imported only now, so that the module loads with the stubs in place.
  const { secureStorage } = await import('./secureStorage');

  await secureStorage.setItem('TOKEN', 'secret');
  expect(await secureStorage.getItem('TOKEN')).toBe('secret');
});
