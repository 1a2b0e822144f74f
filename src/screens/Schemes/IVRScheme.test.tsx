// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { IncomingLine } from '@/server/operations/models';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getIncomingLines } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { IVRScheme } from './IVRScheme';

/**
 * Loads the lines into a new store and renders the screen for the first line with an active
 * scheme. lines reads the store anew at each call, so a test can compare item, taken before the
 * change, with the state after it.
 */
async function open() {
  const app = await startTestStore();
  const productId = await openProduct(app);
  app.dispatch(IVRAC.loadIncomeLinesStart(productId));
  await app.until((state) => getIncomingLines(state).length);
  const lines = () => getIncomingLines(app.getState()).flatMap(({ data }) => data);
  const item = lines().find((line) => line.active_fwd_schema_id) as IncomingLine;
  return { app, lines, item, ...renderScreen(IVRScheme, { store: app.store, params: { item } }) };
}
const scheme = (name: string) => screen.findByRole('radio', { name });
/**
 * Does not wait, so the list has to be on the screen already: await scheme() first.
 */
const isActive = (name: string) => screen.getByRole('radio', { name }).getAttribute('aria-checked');

it.each(['received', 'lost'])(
  'gives every number of the same profile the chosen scheme, and returns to the list: answer %s',
  async (answer) => {
    const { app, lines, item, navigated } = await open();
    if (answer === 'lost') {
      // One request is answered with 504, yet the same end is expected as with a good answer: the
      // scheme is changed and the screen closes.
      app.operator.faults.set({ on: 'fwdSchemaActivate', answer: 504, acts: true, times: 1 });
    }
    fireEvent.click(await scheme('Праздники'));
    // getByText does not wait: both numbers have to be listed, with their schemes, as soon as the
    // press is handled.
    screen.getByText('+7 495 111-22-01 — Основная схема');
    screen.getByText('+7 495 111-22-02 — Праздники');
    await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]));

    const { active_fwd_schema_id } = lines().find(({ abonent_id }) => abonent_id === item.abonent_id) ?? {};
    // Without this check the loop below would also pass if the lines had all kept their former
    // scheme.
    expect(active_fwd_schema_id).not.toBe(item.active_fwd_schema_id);
    for (const line of lines().filter(({ profile_id }) => profile_id === item.profile_id)) {
      expect(line.active_fwd_schema_id).toBe(active_fwd_schema_id);
    }
  },
);

it('goes back to the former scheme when the exchange refuses the chosen one', async () => {
  const { navigated } = await open();
  const empty = await scheme('Пустая');
  expect(isActive('Основная схема')).toBe('true');
  fireEvent.click(empty);
  // At once: a moment later the refusal may be there.
  expect(isActive('Пустая')).toBe('true');
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');

  // The screen has dropped its own choice, so the mark is back on the scheme the store holds.
  expect(isActive('Основная схема')).toBe('true');
  expect(navigated).toEqual([]);
});
