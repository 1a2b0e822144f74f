// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { SupportRequestsList } from './SupportRequestsList';

it('shows no rows of another search when a search fails, and finds after a new try', async () => {
  const app = await startTestStore();
  await app.signIn();
  renderScreen(SupportRequestsList, { store: app.store });
  await screen.findAllByRole('button', { name: /Новое/ });

  // Fails one read only. The first list has already come, so its rows are still in the store when
  // the search fails.
  app.operator.faults.set({ on: 'feedbackRequests', result: { status: 5000 }, times: 1 });
  // Three letters are the shortest text that the screen searches for.
  fireEvent.change(screen.getByLabelText('Поиск по заявкам'), { target: { value: 'ъъъ' } });
  fireEvent.click(await screen.findByRole('button', { name: /Попробовать снова/ }));
  // The old rows must stay hidden while the retry runs, too.
  expect(screen.queryByRole('button', { name: /Новое/ })).toBeNull();
  await screen.findByText(/«ъъъ» не найдено/);
});
