// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { expect, it, vi } from 'vitest';
import { supportAC } from '@/store/actionCreatorIndex';
import { getSupportRequest } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { SupportRequest } from './SupportRequest';

/**
 * Signs in to a new test store, opens the first support request of the demo account and waits
 * until the selector yields it, so that a test starts with a loaded conversation. `poll`
 * dispatches the same read that the screen repeats every 30 seconds, which spares a test the wait.
 */
async function openRequest() {
  const app = await startTestStore();
  await app.signIn();
  const [{ id }] = app.operator.account('demo').support;
  renderScreen(SupportRequest, { store: app.store, params: { id, number: '1' } });
  await app.until(getSupportRequest);
  const field = screen.getByLabelText<HTMLTextAreaElement>('Введите сообщение');
  return {
    ...app,
    field,
    write: (text: string) => fireEvent.change(field, { target: { value: text } }),
    sendButton: () => screen.getByRole('button', { name: 'Отправить' }),
    poll: () => act(() => app.store.dispatch(supportAC.receiveRequestStart(id))),
  };
}

it('keeps a comment that fails and what was written since, and takes it once it is short enough', async () => {
  const { operator, field, write, sendButton } = await openRequest();
  // The failure comes after 50 ms, which leaves time to write the second text while the first is
  // still on its way.
  operator.faults.set({ on: 'feedbackCreateComment', result: { status: 5000 }, delay: 50, times: 1 });
  write('а'.repeat(400));
  fireEvent.click(sendButton());
  write('б'.repeat(400));
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
  // The failed text comes first, then a line break and the newer text: 400 + 1 + 400 = 801
  // characters. That is too long to send, while the 600 written below are accepted.
  expect(field.value).toBe(`${'а'.repeat(400)}\n${'б'.repeat(400)}`);
  expect(sendButton()).toHaveProperty('ariaDisabled', 'true');

  write('а'.repeat(600));
  fireEvent.click(sendButton());
  await waitFor(() => expect(field.value).toBe(''));
});

it('shows a comment once when a poll brings it back before it is confirmed', async () => {
  const { operator, field, write, sendButton, poll } = await openRequest();
  // The answer takes 300 ms, but the poll goes out after 50 and the check follows 100 later, so
  // the comment is looked at while sending is still under way.
  operator.faults.set({ on: 'feedbackCreateComment', delay: 300 });
  write('Слышно эхо');
  fireEvent.click(sendButton());
  await new Promise((resolve) => setTimeout(resolve, 50));
  poll();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(screen.getAllByText('Слышно эхо')).toHaveLength(1);
  expect(field.value).toBe('');
});

it('takes a comment out of the field as soon as the conversation shows that only its answer was lost', async () => {
  const { operator, until, field, write, sendButton, poll } = await openRequest();
  // The comment gets through, but its answer is a 504, and the first read of the request fails
  // too. With no way to tell whether it arrived, the screen puts it back into the field.
  operator.faults.set({ on: 'feedbackCreateComment', answer: 504, acts: true, delay: 50 });
  operator.faults.set({ on: 'feedbackRequest', answer: 504, times: 1 });
  write('Слышно эхо');
  fireEvent.click(sendButton());
  write('И шум');
  await screen.findByText(/^Ответ не получен/);
  expect(field.value).toBe('Слышно эхо\nИ шум');
  // This read succeeds and shows the comment, so its text and the line break after it are cut from
  // the field, and only what was written later stays.
  poll();
  await waitFor(() => expect(field.value).toBe('И шум'));

  fireEvent.click(sendButton());
  await until((state) => getSupportRequest(state)?.comments?.some(({ message }) => message === 'И шум'));
  await waitFor(() => expect(screen.getAllByText('И шум')).toHaveLength(1));
  expect(field.value).toBe('');
});

it('keeps the field for a comment above the keyboard, below which the window keeps its size', async () => {
  // The spy must be in place before the screen renders, or it would miss the listeners. As jsdom
  // does no layout, the height is fixed at 800: a keyboard whose top is at 500 covers 300, the
  // padding expected below.
  const addListener = vi.spyOn(Keyboard, 'addListener');
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  const { field } = await openRequest();
  act(() => {
    const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
    for (const [type, listener] of addListener.mock.calls) {
      if (type === 'keyboardDidShow') listener({ endCoordinates } as KeyboardEvent);
    }
  });
  await waitFor(() => expect(field.closest('[style*="padding-bottom: 300px"]')).not.toBeNull());
});
