// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { IBlackListNumberType } from '@/server/operations/models';
import { productAC } from '@/store/actionCreatorIndex';
import { getBlackListInfo, getCurrentProductInfo } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { AddNumberToBlackList } from './AddNumberToBlackList';
import { BlackList } from './BlackList';

const FAILED = 'Не удалось выполнить действие, попробуйте позже.';
const alerts: unknown[] = [];
vi.mock('@/platform/dialogs/dialogs', () => ({
  showAlert: ({ message }: { message: string }) => alerts.push(message),
}));

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  alerts.length = 0;
  app = await startTestStore();
  await app.signIn('calls');
});

const exchange = (id: string) => app.operator.account('100160').product(id);
const choose = async (id: string) => {
  act(() => app.dispatch(productAC.setProduct({ id } as never)));
  await app.until((state) => getCurrentProductInfo(state) && getBlackListInfo(state));
};

it('sells the option where it is missing, and then shows the list', async () => {
  await choose('416000002');
  renderScreen(BlackList, { store: app.store });
  await screen.findByText('Подключите услугу');
  press('Подключить');
  expect(await screen.findByText('spam@sip.example.ru')).toBeTruthy();
  expect(screen.getByText('Услуга подключена')).toBeTruthy();

  await choose('416000001');
  expect(screen.queryByText('Подключите услугу')).toBeNull();
});

it('sends the switch again after a refusal, and lets strangers in only after a second thought', async () => {
  await choose('416000001');
  const { black } = exchange('416000001');
  black.allow_unknown_number = false;
  renderScreen(BlackList, { store: app.store });
  await screen.findByText('spam@sip.example.ru');
  const flip = () => fireEvent.click(screen.getByRole('switch'));
  // The list of before stays until the new one has come.
  await waitFor(() => expect((screen.getByRole('switch') as HTMLInputElement).checked).toBe(false));

  flip();
  flip();
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(black.allow_unknown_number).toBe(false);

  app.operator.faults.set({ on: 'changeBlackWhiteListMode', result: { status: 3100 }, times: 1 });
  flip();
  await waitFor(() => expect(alerts).toEqual([FAILED]));
  flip();
  flip();
  await waitFor(() => expect(black.allow_unknown_number).toBe(true));

  app.operator.faults.set({ on: 'changeBlackWhiteListMode', answer: 504, acts: true, times: 1 });
  flip();
  await waitFor(() => expect(black.allow_unknown_number).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(alerts).toEqual([FAILED]);
});

it('removes an entry only in the editing mode and when asked twice', async () => {
  await choose('416000001');
  const { navigated } = renderScreen(BlackList, { store: app.store });
  fireEvent.click(await screen.findByText('79261112233'));
  expect(navigated).toMatchObject([{ name: 'AddNumberToBlackList', params: { number: '79261112233' } }]);

  press('Править');
  fireEvent.click(screen.getByText('79261112233'));
  press('Удалить');
  await waitFor(() => expect(screen.queryByText('79261112233')).toBeNull());
  expect(exchange('416000001').black.list_numbers).toHaveLength(2);
  expect(navigated).toHaveLength(1);
});

it('says under the number what is wrong with it, and closes once it is saved', async () => {
  await choose('416000001');
  const { navigated } = renderScreen(AddNumberToBlackList, {
    store: app.store,
    params: { action: IAddNumberToBlackListAction.create, blackListNumberType: IBlackListNumberType.tel },
  });
  const [number, comment] = screen.getAllByRole('textbox');
  const add = (value: string) => {
    fireEvent.change(number, { target: { value } });
    press('Добавить');
  };
  add('12');
  await screen.findByText('Введен невалидный номер');
  add('79261112233');
  await screen.findByText('Запись с данным номером уже существует');
  expect(navigated).toEqual([]);

  fireEvent.change(comment, { target: { value: ' Реклама ' } });
  add(' 7900* ');
  await waitFor(() => expect(navigated).toMatchObject([{ type: 'back' }]));
  expect(exchange('416000001').black.list_numbers.at(-1)).toMatchObject({
    number: '7900*',
    comment: 'Реклама',
  });
});
