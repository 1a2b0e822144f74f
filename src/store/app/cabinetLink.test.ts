import { beforeEach, expect, it, vi } from 'vitest';
import { startTestStore } from '@/testing/startTestStore';
import { appAC } from '../actionCreatorIndex';

const { opened } = vi.hoisted(() => ({ opened: [] as string[] }));
vi.mock('@/platform/links/links', () => ({
  openLater: () => ({ open: async (url: string) => opened.push(url), cancel: () => undefined }),
}));

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  opened.length = 0;
  app = await startTestStore();
  await app.signIn();
});

it('a page of the web cabinet opens signed in, whatever its ticket is made of', async () => {
  app.operator.faults.set({ on: '/auth/ticket/step1', result: { ticket: 'a+b&c=#d' } });
  app.dispatch(appAC.openLinkWithAuthorization('https://my.example.ru', '&page=bills', 'last'));
  await vi.waitFor(() => expect(opened).toHaveLength(1));

  const { searchParams, hash } = new URL(opened[0]);
  expect([...searchParams, hash]).toEqual([['auth_ticket', 'a+b&c=#d'], ['page', 'bills'], '#last']);
});

it('a page of the web cabinet opens all the same when only the token has run out', async () => {
  app.operator.faults.set({ on: '/auth/ticket/step1', answer: 401, times: 1 });
  app.dispatch(appAC.openLinkWithAuthorization('https://my.example.ru'));
  await vi.waitFor(() => expect(opened).toHaveLength(1));

  expect(app.getState().alert.alerts).toEqual([]);
});

it.each([
  ['the renewed sign-in too', '/auth/ticket/step1', 'updateTokenSuccess'],
  ['to renew the sign-in', '/refresh', 'logoffSuccess'],
])('a user is told to sign in again when the server refuses %s', async (_, refused, state) => {
  app.operator.faults.set({ on: '/auth/ticket/step1', answer: 401 });
  app.operator.faults.set({ on: refused, answer: 401 });
  app.dispatch(appAC.openLinkWithAuthorization('https://my.example.ru'));
  await app.until(({ alert }) => alert.alerts.length > 0);

  const { auth, alert } = app.getState();
  expect(auth.currentState).toBe(state);
  expect(alert.alerts[0].content).toContain('Пароль был изменен');
});

it('a lost connection is no refusal of the sign-in', async () => {
  app.operator.faults.set({ on: '/auth/ticket/step1', answer: 401 });
  app.operator.faults.set({ on: '/refresh', answer: 'dropped' });
  app.dispatch(appAC.openLinkWithAuthorization('https://my.example.ru'));
  await app.until(({ auth }) => auth.updateTokenError);
  await new Promise((done) => setTimeout(done));

  expect(app.getState().alert.alerts).toEqual([]);
});
