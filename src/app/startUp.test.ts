import { beforeEach, expect, it, vi } from 'vitest';
import { filePickers } from '@/platform/files/filePickers';
import { storage } from '@/platform/storage/storage';
import { LocalStore } from '@/services/LocalStore';
import { configureStore } from '@/store/root/configureStore';
import { answerRequestsBy } from '../../operator/inProcess';
import { Operator } from '../../operator/operator';
import { startUp } from './startUp';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

beforeEach(async () => {
  answerRequestsBy(new Operator({}));
  await LocalStore.removeData('FIRST_RUN');
  await LocalStore.storeData('TOKEN', 'kept');
});

it.each([
  ['by a former installation is forgotten', () => undefined, null],
  ['by this installation stays', () => LocalStore.storeData('FIRST_RUN', '1'), 'kept'],
  [
    'stays when nobody can tell which installation left it',
    () => vi.spyOn(storage, 'getItem').mockRejectedValue(new Error('The storage is locked')),
    'kept',
  ],
])('a sign-in left on the phone %s', async (_, prepare, left) => {
  await prepare();
  const forgetFiles = vi.spyOn(filePickers, 'forgetAll');
  await startUp(configureStore());

  expect(forgetFiles).toHaveBeenCalled();
  expect(await LocalStore.retrieveData('TOKEN')).toBe(left);
});
