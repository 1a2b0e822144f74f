/*
 * Checks what survives a log-off, how missing values are told from empty ones, and how failures
 * reach the user. Alerts are mocked and never close by themselves, so a test has to call onClose
 * before the next failure can be shown.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { showAlert } from '@/platform/dialogs/dialogs';
import { secureStorage } from '@/platform/storage/secureStorage';
import { storage } from '@/platform/storage/storage';
import { LocalStore, type LocalStoreKey } from './LocalStore';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

beforeEach(() => {
  vi.mocked(showAlert).mockClear();
});

it('forgets the user at log-off, his secrets too, and remembers the installation', async () => {
  const keys = Object.keys(LocalStore.names) as LocalStoreKey[];
  await Promise.all(keys.map((key) => LocalStore.storeData(key, `value of ${key}`)));
  // Secrets go to the secure storage, so the ordinary one must not hold them.
  expect(await storage.getItem('TOKEN')).toBeNull();
  expect(await storage.getItem('CODE')).toBeNull();

  await LocalStore.clearAll();

  // A key without a value gives an empty list, which flat drops. The rest keep the order of the
  // declared keys, as the expected list does.
  const left = await Promise.all(
    keys.map(async (key) => ((await LocalStore.retrieveData(key)) ? [key] : [])),
  );
  expect(left.flat()).toEqual([
    'SELECTED_ENV',
    'FIRST_RUN',
    'ONBOARDING_WELCOME_SHOWN',
    'LOGGED_IN_EARLIER',
    'WHATS_NEW_VERSION_SHOWN',
  ]);
});

it('tells a missing value from an empty one, and hands both to the mapper', async () => {
  await LocalStore.storeData('ROLE', '');
  expect(await LocalStore.retrieveData('ROLE')).toBe('');
  expect(await LocalStore.retrieveData('LOGIN_TIME')).toBeNull();
  // The mapper receives null here, and Number turns that into 0.
  expect(await LocalStore.retrieveData('LOGIN_TIME', Number)).toBe(0);
});

it('shows failures one at a time and goes on with a neutral result', async () => {
  vi.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('The key store is locked'));
  const mapper = vi.fn();
  expect(await LocalStore.retrieveData('TOKEN', mapper)).toBe('');
  expect(mapper).not.toHaveBeenCalled();
  vi.spyOn(storage, 'setItem').mockRejectedValue(new Error('No space left'));
  // Fails too, but silently, because the first alert is still open.
  await LocalStore.storeData('ROLE', 'admin');
  expect(showAlert).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ title: 'Ошибка', message: 'The key store is locked' }),
  );

  // Closing the alert lets the next failure be told, hence the second call below.
  vi.mocked(showAlert).mock.lastCall?.[0].onClose?.();
  await LocalStore.storeData('ROLE', 'admin');
  expect(showAlert).toHaveBeenCalledTimes(2);
});
