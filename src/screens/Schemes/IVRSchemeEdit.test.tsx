// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { RequestState } from '@/server/loaders';
import type { FwdSchema } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { accountAC, IVRAC } from '@/store/actionCreatorIndex';
import { getLoadersRequestState, getProductId, getSchemas } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { IVRSchemeEdit } from './IVRSchemeEdit';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
// The tests change the operator's data and set faults, so each gets a new store. The schemes are
// loaded up front because open looks them up by name.
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
  app.dispatch(IVRAC.getFwdSchemas(productId));
  await app.until((state) => getSchemas(state)?.length);
});

/**
 * Reads the operator's side and not the app's store, so a test sees what was really saved.
 */
const stored = (id: string) =>
  app.operator
    .account('demo')
    .product(productId)
    .schemes.find((scheme) => scheme.id === id);
async function open(name: string) {
  const item = getSchemas(app.getState())?.find((scheme) => scheme.name === name);
  if (!item) throw new Error(`No scheme ${name}`);
  const view = renderScreen(IVRSchemeEdit, { store: app.store, params: { item } });
  // The name field exists only once the scheme is loaded, so a test that has awaited open can
  // press and type at once.
  await screen.findByLabelText('Название схемы');
  return { id: item.id, ...view };
}
const rename = (name: string) =>
  fireEvent.change(screen.getByLabelText('Название схемы'), { target: { value: name } });

it.each(['Основная схема', 'Праздники', 'По часам'])(
  'a new name leaves the scheme %s as it was',
  async (name) => {
    const { id, navigated } = await open(name);
    // A deep copy, since stored gives the operator's own object: a change made to it in place
    // would otherwise show on both sides of the comparison.
    const before = structuredClone(stored(id));
    // The spaces around the name must be gone when it reaches the operator.
    rename(' Новое имя ');
    press('Сохранить');
    await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]));

    // Comparing the whole scheme proves that its blocks survive the way into the form and back,
    // not just that the name has changed.
    expect(stored(id)).toEqual({ ...before, name: 'Новое имя' });
  },
);

it('says which name is taken, and loses nothing', async () => {
  const { navigated } = await open('Основная схема');
  rename('Праздники');
  press('Сохранить');
  expect(await screen.findAllByText('Имя схемы уже используется')).toHaveLength(2);
  expect(navigated).toEqual([]);

  // A taken name leaves the form changed, so going back asks. The first answer keeps the screen
  // open and the second one closes it.
  press('Назад');
  press('Отмена');
  expect(navigated).toEqual([]);
  press('Назад');
  press('Выйти');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

it('closes for another exchange, whose people its steps would lead to, and not while the account is read', async () => {
  const { navigated } = await open('Основная схема');
  rename('Новое имя');
  act(() => app.dispatch(accountAC.receiveAccountStart()));
  // Reading the account takes the product id away for a while. The screen must sit this out, since
  // the same id returns.
  expect(getProductId(app.getState())).toBeUndefined();
  await act(() => app.until((state) => getProductId(state) === productId));
  expect(navigated).toEqual([]);

  // A different product closes the screen without a question, although the name has been edited.
  await act(() => app.chooseProduct(1));
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

it('tells which addresses get no word of a voice message', async () => {
  const { voiceMail } = app.operator.account('demo').product(productId);
  // The setting belongs to the product's voice mail and not to the scheme, so it is changed on the
  // operator before the screen opens.
  voiceMail.action = 'DO_NOT_SEND';
  await open('Основная схема');
  await screen.findAllByText('Не высылать уведомления');
});

it('offers no empty scheme in place of one that could not be read', async () => {
  // The fault holds for one answer, so the retry below reads the scheme properly.
  app.operator.faults.set({ on: 'fwdSchemaItems', result: null, times: 1 });
  // open cannot be used here: it waits for the name field, which a failed load does not show.
  const item = getSchemas(app.getState())?.[0] as FwdSchema;
  renderScreen(IVRSchemeEdit, { store: app.store, params: { item } });
  fireEvent.click(await screen.findByRole('button', { name: /Попробовать снова/ }));
  await screen.findByRole('button', { name: /Рабочие дни/ });
});

it('tells who keeps a scheme from being deleted, and who has deleted one', async () => {
  const { id, navigated } = await open('Праздники');
  const product = app.operator.account('demo').product(productId);
  // Changed on the operator alone. The app's list does not know yet that a line uses the scheme,
  // so the reason has to be found after the refusal.
  product.lines[0].active_fwd_schema_id = id;
  press('Удалить схему');
  press('Удалить');
  await screen.findByText('Невозможно удалить активную схему распределения.');

  // Now the scheme is gone on the operator, as if deleted elsewhere, while the editor still holds
  // it and tries to save.
  product.schemes = product.schemes.filter((scheme) => scheme.id !== id);
  rename('Отпуск');
  press('Сохранить');
  await screen.findByText(/^Этой записи больше нет/);
  // Neither refusal closes the screen, so what was typed is still there.
  expect(navigated).toEqual([]);
});

it('leads nobody to a first group whose own groups only could not be read', async () => {
  // Set without a count, and before the product is chosen, so that its first reading of the groups
  // already fails.
  app.operator.faults.set({ on: 'groups', answer: 500 });
  await app.chooseProduct(1);
  await app.until((state) => getLoadersRequestState(state, 'GroupList') === RequestState.error);
  // The schemes loaded before each test belong to the first product, so those of the second are
  // requested here.
  app.dispatch(IVRAC.getFwdSchemas(getProductId(app.getState()) ?? ''));
  await app.until((state) => getSchemas(state)?.length === 3);
  const { navigated } = await open('Основная схема');
  // The spy starts after the screen has opened, so the calls checked below come from the presses
  // alone.
  const report = vi.spyOn(AnalyticsService, 'reportEvent');
  press(/^Переадресация/);
  press(/^Куда/);
  press('Группу');
  expect(navigated).toEqual([expect.objectContaining({ name: 'GroupChange' })]);
  // The sheet has opened and closed.
  expect(report.mock.calls).toEqual([['Scheme_Callforward'], ['Scheme_Callforward']]);
});
