import { expect, it, vi } from 'vitest';
import { startTestStore } from '@/testing/startTestStore';
import { appAC } from '../actionCreatorIndex';

const { opened } = vi.hoisted(() => ({ opened: [] as string[] }));
vi.mock('@/platform/links/links', () => ({
  openLater: () => ({ open: async (url: string) => opened.push(url), cancel: () => undefined }),
}));

it('a page of the web cabinet opens signed in, whatever its ticket is made of', async () => {
  const app = await startTestStore();
  await app.signIn();
  app.operator.faults.set({ on: '/auth/ticket/step1', result: { ticket: 'a+b&c=#d' } });
  app.dispatch(appAC.openLinkWithAuthorization('https://my.example.ru', '&page=bills', 'last'));
  await vi.waitFor(() => expect(opened).toHaveLength(1));

  const { searchParams, hash } = new URL(opened[0]);
  expect([...searchParams, hash]).toEqual([['auth_ticket', 'a+b&c=#d'], ['page', 'bills'], '#last']);
});
