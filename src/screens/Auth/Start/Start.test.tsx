// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { Start } from './Start';

it('keeps the role and the time of a sign-in that was cut short before they were kept', async () => {
  const app = await startTestStore();
  await app.signIn('leader');
  await LocalStore.removeData('ROLE');
  await LocalStore.removeData('LOGIN_TIME');

  const { navigated } = renderScreen(Start, { store: app.store });
  await vi.waitFor(() => expect(navigated.at(-1)).toMatchObject({ name: 'innerStackWithoutFinance' }));
  expect(await LocalStore.retrieveData('ROLE')).toBe('ruk_GR');
  expect(await LocalStore.retrieveData('LOGIN_TIME')).not.toBeNull();
});
