// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { Start } from './Start';

it('asks for the role of somebody whose first start was cut short before it was kept', async () => {
  const app = await startTestStore();
  await app.signIn('leader');
  await LocalStore.removeData('ROLE');

  const { navigated } = renderScreen(Start, { store: app.store });
  await vi.waitFor(() => expect(navigated.at(-1)).toMatchObject({ name: 'innerStackWithoutFinance' }));
  expect(await LocalStore.retrieveData('ROLE')).toBe('ruk_GR');
});
