// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { RequestState } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getLoadersRequestState, getProductId, getSchemas } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { IVRSchemeEdit } from './IVRSchemeEdit';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
  app.dispatch(IVRAC.getFwdSchemas(productId));
  await app.until((state) => getSchemas(state)?.length);
});

const stored = (id: string) =>
  app.operator
    .account('demo')
    .product(productId)
    .schemes.find((scheme) => scheme.id === id);
async function open(name: string) {
  const item = getSchemas(app.getState())?.find((scheme) => scheme.name === name);
  if (!item) throw new Error(`No scheme ${name}`);
  const view = renderScreen(IVRSchemeEdit, { store: app.store, params: { item } });
  await screen.findByLabelText('Название схемы');
  return { id: item.id, ...view };
}
const rename = (name: string) =>
  fireEvent.change(screen.getByLabelText('Название схемы'), { target: { value: name } });

it.each(['Основная схема', 'Праздники', 'По часам'])(
  'a new name leaves the scheme %s as it was',
  async (name) => {
    const { id, navigated } = await open(name);
    const getBlocks = () =>
      stored(id)?.ivr.map(({ schedule, items }) => ({
        // Timetables know no seconds.
        schedule: schedule && {
          ...schedule,
          rules: schedule.rules.map((rule) => ({ ...rule, to: rule.to.slice(0, 5) })),
        },
        items: (items ?? []).map(({ action, attributes }) => ({ action, attributes })),
      })) ?? [];
    const before = getBlocks();
    rename('Новое имя');
    press('Сохранить');
    await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]));

    expect(stored(id)?.name).toBe('Новое имя');
    expect(getBlocks().slice(0, before.length)).toMatchObject(before);
  },
);

it('says which name is taken, and loses nothing', async () => {
  const { navigated } = await open('Основная схема');
  rename('Праздники');
  press('Сохранить');
  expect(await screen.findAllByText('Имя схемы уже используется')).toHaveLength(2);
  expect(navigated).toEqual([]);

  press('Назад');
  press('Отмена');
  expect(navigated).toEqual([]);
  press('Назад');
  press('Выйти');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

it('leads nobody to a first group whose own groups only could not be read', async () => {
  app.operator.faults.set({ on: 'groups', answer: 500 });
  await app.chooseProduct(1);
  await app.until((state) => getLoadersRequestState(state, 'GroupList') === RequestState.error);
  app.dispatch(IVRAC.getFwdSchemas(getProductId(app.getState()) ?? ''));
  await app.until((state) => getSchemas(state)?.length === 3);
  const { navigated } = await open('Основная схема');
  press(/^Переадресация/);
  press(/^Куда/);
  press('Группу');
  expect(navigated).toEqual([expect.objectContaining({ name: 'GroupChange' })]);
});
