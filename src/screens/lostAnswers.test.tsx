// @vitest-environment jsdom
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { RequestState } from '@/server/loaders';
import { IBlackListNumberType } from '@/server/operations/models';
import { IVRAC } from '@/store/actionCreatorIndex';
import {
  getBlackListInfo,
  getCallsRecRules,
  getCallsRecTariff,
  getEmployees,
  getGroupsList,
  getLoadersRequestState,
  getProductId,
  getProductRoles,
  getSchemas,
  getTariffInfo,
} from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { deviceForCreateEmployeeList } from '@/texts/enums/dialOptions';
import { EAlgorithmBanner, EServiceBanner } from '@/texts/enums/offers';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { categories } from '../../operator/data/support';
import { AddNumberToBlackList } from './BlackList/AddNumberToBlackList';
import { CallRecord } from './Calls/CallRecord';
import { RequestCallback } from './Calls/RequestCallback';
import { AddEmployee } from './Employees/AddEmployee';
import { Bill } from './Finance/Bill';
import { AddGroup } from './Groups/AddGroup';
import { EditGroup } from './Groups/EditGroup';
import { AlgorithmSubscribe } from './Offers/AlgorithmSubscribe';
import { BusinessAnalyticsUpSale } from './Offers/BusinessAnalyticsUpSale';
import { CloudStorageUpSale } from './Offers/CloudStorageUpSale';
import { ExtensionSubscribe } from './Offers/ExtensionSubscribe';
import { RequestUpSale } from './Offers/RequestUpSale';
import { SpeechAnalyticsUpSale } from './Offers/SpeechAnalyticsUpSale';
import { PromisedPayment } from './Payments/PromisedPayment';
import { AvailableTariffDetail } from './Plans/AvailableTariffDetail';
import { CallRecordNumber } from './RecordingRules/CallRecordNumber';
import { CallRecordSettings } from './RecordingRules/CallRecordSettings';
import { IVRSchemeCreate } from './Schemes/IVRSchemeCreate';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';
import { SignUpInit } from './SignUp/SignUpInit';
import { CreateSupportRequest } from './Support/CreateSupportRequest';

/**
 * Presses buttons that order or delete something and sets faults on the test operator, mostly so
 * that it does the work while its answer is lost. The tables of orders and deletions hold what
 * differs between screens: the operation, how the screen is opened and filled in, and the button.
 * For an order, openOrder starts a store, signs in, chooses the exchange, waits for its data and
 * returns once the button can be pressed. A fault is set after that, so signing in and loading run
 * undisturbed. The outcome is read from the texts on the screen, the recorded navigation, the
 * requests that the operator handled and what it holds.
 */
type App = Awaited<ReturnType<typeof startTestStore>>;

/** Something that must not be ordered twice, though the answer to the first order never arrives. */
interface Order {
  /**
   * Titles the test and is also the key by which the test of refusals finds its order, so it has
   * to stay unique. The operation can't be that key, as two orders share cloudStorageUpgrade.
   */
  name: string;
  /**
   * Handed to signIn as it is. An order without one passes undefined, which leaves the account to
   * the default there.
   */
  login?: string;
  /**
   * Handed to chooseProduct in the same way, to pick among the exchanges of the account.
   */
  place?: number;
  /** The operator's name of it. */
  operation: string;
  /** Opens the screen and fills it in. */
  open: (app: App) => Promise<{ navigated: readonly unknown[] }>;
  /** The press that orders. */
  button: string | RegExp;
  /** Where to look before it is ordered again, for what no reading shows. Everything else ends as a success. */
  advice?: string | RegExp;
}

/**
 * Sets the whole value with one change event. The query throws unless exactly one text box has
 * this name, so screens with unnamed or repeated fields pick theirs by index or label instead.
 */
const fill = (field: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: field }), { target: { value } });
/** An exchange to which nothing is connected yet. */
const bare = { login: 'variety', place: 5 };

/**
 * Each entry becomes a test of its own. An open function has to return the record of the screen
 * that is in front at the end, with nothing in it yet, because a later entry there is taken as
 * proof that the order led on.
 */
const orders: readonly Order[] = [
  {
    name: 'a group',
    operation: 'groupCreate',
    open: async ({ store }) => {
      const view = renderScreen(AddGroup, { store, params: {} });
      fill('Название', 'Новая');
      return view;
    },
    button: 'Сохранить',
  },
  {
    name: 'a scheme',
    operation: 'fwdSchemaAdd',
    // Brings the new scheme to a state that can be saved: named, and with no step left that still
    // waits for a choice.
    open: async ({ store, until }) => {
      const view = renderScreen<'IVRSchemeCreate'>(IVRSchemeCreate, { store });
      fill('Название схемы', 'Ночная');
      // Without its steps it is whole. The first one is open already.
      press(/^Удалить: /);
      // The list of unfinished steps is taken once, before the loop removes them. A click opens a
      // step, and the delete button pressed next is the one belonging to it.
      for (const step of screen.getAllByRole('button', { name: /Не выбрано$/ })) {
        fireEvent.click(step);
        press(/^Удалить: /);
      }
      // An undefined list and an empty one both keep this waiting, so the account needs at least
      // one scheme already.
      await until((state) => getSchemas(state)?.length);
      return view;
    },
    button: 'Создать',
  },
  {
    name: 'an employee',
    // Anybody else pays for a further one, and is asked first.
    login: 'new',
    operation: 'memberCreate',
    // Two of the fields are chosen on other screens. Those are not drawn here: the callback that
    // the form passes along is called directly with the choice.
    open: async ({ store, getState }) => {
      const view = renderScreen(AddEmployee, { store });
      // Presses a row, takes the parameters of the navigation that this causes and gives them to
      // hand. Its parameter is typed never so that callers can name the parameters of different
      // routes, which is also why the call needs a cast.
      const choose = (row: RegExp, hand: (params: never) => void) => {
        press(row);
        // Taking the entries out with splice empties the same array that the test watches later.
        // Left in place, the visit to the choice screen would count as the form having been sent.
        const { params } = view.navigated.splice(0)[0] as { params?: unknown };
        // The callback changes the state of the form from outside an event of the page, so act is
        // needed to have it redrawn before the next step.
        act(() => hand(params as never));
      };
      choose(/^На что/, ({ setDevice }: ParamsOf<'CreateEmployeeMobileChange'>) =>
        setDevice(deviceForCreateEmployeeList[0]),
      );
      // The role is read from the store at this moment, so it is one that the chosen exchange
      // really has.
      choose(/^Роль/, ({ getRole }: ParamsOf<'RoleChange'>) => getRole(getProductRoles(getState())[0]));
      fill('Фамилия и имя', 'Роман Никитин');
      fill('Внутренний номер', '113');
      fill('Мобильный телефон', '89035557788');
      return view;
    },
    button: 'Готово',
  },
  {
    name: 'room in the cloud',
    operation: 'cloudStorageUpgrade',
    open: async ({ store }) => renderScreen(CloudStorageUpSale, { store }),
    button: /5ГБ/,
  },
  {
    name: 'recording with more room',
    ...bare,
    operation: 'cloudStorageUpgrade',
    // The tariff has to be in the store before the screen is drawn. This selector is waited for
    // separately, in addition to the loaders that openOrder checks.
    open: async ({ store, until }) => {
      await until(getCallsRecTariff);
      return renderScreen(CallRecord, { store });
    },
    button: 'Подключить',
  },
  {
    name: 'a support request',
    operation: 'feedbackCreateRequest',
    open: async ({ store }) => {
      const view = renderScreen(CreateSupportRequest, { store });
      const field = await screen.findByRole('button', { name: /Выберите категорию/ });
      // The field is found before it can be used. A click that came too early would record no
      // navigation, and taking the parameters out of the empty list below would throw.
      await waitFor(() => expect(field.ariaDisabled).not.toBe('true'));
      fireEvent.click(field);
      // As with the new employee, the record is emptied here, so that opening the list of
      // categories isn't mistaken for a sent request.
      const [{ params }] = view.navigated.splice(0) as { params: { onSelect: (chosen: object) => void } }[];
      // The id comes from the operator's own data, so it is one that the operator knows. The text
      // is just what the form is given to show.
      act(() => params.onSelect({ id: categories[0].items[0].id, text: 'Документы' }));
      type('Введите тему заявки', 'Нет звука');
      type('Введите текст заявки', 'Слышно\nэхо');
      type('Контактное лицо', 'Анна');
      type('Введите email', 'anna@example.ru');
      return view;
    },
    button: 'Отправить',
  },
  {
    name: 'an entry of the black list',
    operation: 'addNumberIntoBlackWhiteList',
    open: async ({ store }) => {
      const view = renderScreen(AddNumberToBlackList, {
        store,
        params: {
          action: IAddNumberToBlackListAction.create,
          blackListNumberType: IBlackListNumberType.tel,
        },
      });
      // The number is entered with spaces and dashes, as people write it, and goes into the first
      // text box of the form.
      fireEvent.change(screen.getAllByRole('textbox')[0], { target: { value: '+7 905 123-45-67' } });
      return view;
    },
    button: 'Добавить',
  },
  {
    name: 'a promised payment',
    operation: 'promisedPaymentRegister',
    open: async ({ store }) => renderScreen(PromisedPayment, { store }),
    button: 'Подключить',
  },
  {
    name: 'the black list',
    ...bare,
    operation: 'enableBlackWhiteList',
    open: async ({ store }) =>
      renderScreen(ExtensionSubscribe, { store, params: { requestType: EServiceBanner.blacklist } }),
    button: 'Подключить',
  },
  {
    name: 'the analytics',
    ...bare,
    operation: 'switchBALite',
    open: async ({ store }) => renderScreen(BusinessAnalyticsUpSale, { store }),
    button: /Подключить за/,
  },
  {
    name: 'an algorithm of a group',
    operation: 'groupUpdate',
    open: async ({ store }) =>
      renderScreen(AlgorithmSubscribe, { store, params: { algorithmType: EAlgorithmBanner.talk_time } }),
    button: 'Подключить',
  },
  {
    name: 'a tariff',
    operation: 'switchTariff',
    open: async ({ store, getState }) => {
      // Skips the first of the available tariffs and takes the second. Without tariff data the
      // empty list makes selectedTariff undefined.
      const [, selectedTariff] = getTariffInfo(getState())?.available_tariffs ?? [];
      return renderScreen(AvailableTariffDetail, { store, params: { selectedTariff } });
    },
    button: 'Изменить тариф',
  },
  {
    name: 'an invoice',
    operation: 'invoice',
    open: async ({ store }) => {
      const view = renderScreen(Bill, { store });
      // Several elements can carry this label, on which the singular query would throw. The first
      // match is the one that gets the amount.
      fireEvent.change(screen.getAllByLabelText('Сумма платежа')[0], { target: { value: '200' } });
      fireEvent.change(screen.getAllByLabelText('Email для получения счета')[0], {
        target: { value: 'boss@example.ru' },
      });
      return view;
    },
    button: 'Отправить счет',
    advice: /^Ответ не получен. Проверьте почту/,
  },
  {
    name: 'a call back',
    operation: 'placeCallbackRequest',
    open: async ({ store }) => {
      const view = renderScreen(RequestCallback, { store, params: { callTo: '79261112233' } });
      // The second text box takes the number to be called; the first is left as the screen filled
      // it.
      fireEvent.change(screen.getAllByRole('textbox')[1], { target: { value: '79035551000' } });
      return view;
    },
    button: 'Заказать обратный звонок',
    advice: /^Ответ не получен. Дождитесь звонка/,
  },
  {
    name: "a company's application",
    operation: 'registrationLegalEntity',
    open: async ({ store }) => {
      const view = renderScreen(SignUpInit, { store });
      // The tab is pressed before anything is typed, so that the values go into the form for a
      // legal entity.
      press('Юр. лицо (ООО)', 'tab');
      type('Имя', 'Анна Соколова');
      type('Название организации', 'Ромашка');
      type('Телефон', '79035551000');
      type('Email', 'anna@example.ru');
      return view;
    },
    button: 'Отправить',
    advice: /^Ответ не получен. Возможно, заявка уже принята/,
  },
  {
    name: 'a request to the sales',
    operation: 'bpmCreateRequest',
    open: async ({ store }) => {
      const view = renderScreen(RequestUpSale, { store });
      fill('Имя', 'Анна');
      fill('Номер для связи', '79035551000');
      return view;
    },
    button: 'Отправить заявку',
    advice: /^Ответ не получен. Возможно, заявка уже принята/,
  },
  {
    name: 'a recording rule',
    login: 'recording',
    place: 1,
    operation: 'callRecRuleCreate',
    open: async ({ store, until }) => {
      // This screen is drawn just to have the rules read into the store, where they stay after it
      // is unmounted. Without the unmount the queries below would search both screens at once.
      const settings = renderScreen(CallRecordSettings, { store });
      // Waits for a value, not for a rule: an empty list is truthy and ends the wait as well.
      await until(getCallsRecRules);
      settings.unmount();
      // The record returned is that of this second screen, not of the settings before it.
      const view = renderScreen(CallRecordNumber, { store });
      fireEvent.change(screen.getAllByPlaceholderText('Номер')[0], { target: { value: '74950000001' } });
      return view;
    },
    button: 'Добавить',
  },
  {
    name: 'the speech analytics',
    operation: 'switchSpeechToText',
    open: async ({ store }) => {
      const view = renderScreen(SpeechAnalyticsUpSale, { store });
      await screen.findByRole('button', { name: /^Подключить за/ });
      return view;
    },
    button: /^Подключить за/,
  },
];

/**
 * Leaves out login, place and advice: the deletions run on the demo account with its default
 * exchange, and must all end by leaving the screen.
 */
interface Deletion extends Pick<Order, 'name' | 'operation' | 'open'> {
  /** The press that leads to the question. */
  button: string;
}

const deletions: readonly Deletion[] = [
  {
    name: 'an employee',
    operation: 'memberDelete',
    open: async ({ store, getState }) => {
      const member = getEmployees(getState()).find(({ name }) => name === 'Олег Белов');
      return renderScreen(AddEmployee, { store, params: { member, isCreate: false } });
    },
    button: 'Удалить сотрудника',
  },
  {
    name: 'a group',
    operation: 'groupDelete',
    open: async ({ store, getState }) => {
      const group = getGroupsList(getState()).find(({ name }) => name === 'Резерв');
      // Stops with a plain message when the test data change, and narrows the type, since the
      // parameters need a group and not undefined.
      if (!group) throw new Error('There is no such group');
      return renderScreen(EditGroup, { store, params: { group, onEditGroupSuccess: () => {} } });
    },
    button: 'Удалить группу',
  },
  {
    name: 'a scheme',
    operation: 'fwdSchemaDelete',
    open: async ({ store, dispatch, getState, until }) => {
      // Schemes are not among the loaders that the test waits for, so they are requested here and
      // awaited on the next line.
      dispatch(IVRAC.getFwdSchemas(getProductId(getState()) ?? ''));
      await until((state) => getSchemas(state)?.length);
      // Takes a scheme to which no line is assigned, whether its lines are an empty list or not
      // given. If all are in use, the error below says so.
      const item = getSchemas(getState())?.find(({ lines }) => !lines?.length);
      if (!item) throw new Error('Each scheme is in use');
      return renderScreen(IVRSchemeEdit, { store, params: { item } });
    },
    button: 'Удалить схему',
  },
  {
    name: 'an entry of the black list',
    operation: 'removeNumberFromBlackWhiteList',
    open: async ({ store, getState }) => {
      const [entry] = getBlackListInfo(getState())?.list_numbers ?? [];
      // The operator's field names are turned into those of the route. With an empty black list
      // entry would be undefined, and this line would throw.
      const { number_id: numberId, number_type: blackListNumberType, number } = entry;
      const action = IAddNumberToBlackListAction.update;
      return renderScreen(AddNumberToBlackList, {
        store,
        params: { action, blackListNumberType, number, numberId },
      });
    },
    button: 'Удалить номер',
  },
];

/**
 * The requests that must have succeeded together before a screen is opened. Both the orders and
 * the deletions wait for them, as their open functions read tariffs, groups, employees and the
 * black list from the store.
 */
const loaders = [
  'ProductInfo',
  'GroupList',
  'AniNumbers',
  'LoadBlackList',
  'tariffInfo',
  'getCloudStorageInfo',
];

/**
 * Runs the steps in the order they depend on: the exchange can be chosen only after signing in,
 * and open reads what was loaded for it. The returned object adds the screen's record and two
 * button helpers to the app.
 */
async function openOrder({ login, place, open, button }: Order) {
  const app = await startTestStore();
  await app.signIn(login);
  await app.chooseProduct(place);
  await app.until((state) => getLoadersRequestState(state, loaders) === RequestState.success);
  const { navigated } = await open(app);
  // Looks the button up anew at each call, since a redraw may replace the element. Of several
  // matches the last in the document is taken.
  const getButton = () => screen.getAllByRole('button', { name: button }).at(-1) as HTMLElement;
  // A missing attribute counts as enabled, because only the text 'true' switches the button off.
  const isOn = () => getButton().ariaDisabled !== 'true';
  // Retries both while the button is disabled and while it isn't drawn yet, as the error of a
  // failed query is caught by waitFor too.
  await waitFor(() => expect(isOn()).toBe(true));
  return { ...app, navigated, getButton, isOn };
}

// The operation is given again because the refused request needn't be the one that the order is
// counted by: recording with more room is refused at callRecMode here, but counted by
// cloudStorageUpgrade in the next test.
it.each([
  ['room in the cloud', 'cloudStorageUpgrade'],
  ['recording with more room', 'callRecMode'],
  ['the black list', 'enableBlackWhiteList'],
  ['the analytics', 'switchBALite'],
  ['an algorithm of a group', 'groupUpdate'],
  ['a tariff', 'switchTariff'],
  ['the speech analytics', 'switchSpeechToText'],
  ['a promised payment', 'promisedPaymentRegister'],
])('says in the words of the server why it refuses %s', async (name, operation) => {
  // A name that is not in the table gives undefined despite the cast, and openOrder then throws as
  // it takes its argument apart.
  const { operator, getButton } = await openOrder(orders.find((order) => order.name === name) as Order);
  const details = ['Недостаточно средств'];
  // The fault answers with a status and details of its own, one time. The text in details has to
  // reach the screen word for word.
  operator.faults.set({ on: operation, isForChanges: true, result: { status: 5005, details }, times: 1 });
  fireEvent.click(getButton());
  await screen.findByText('Недостаточно средств');
});

it.each(orders)('orders once although the answer gets lost: $name', async (order) => {
  const { operation, advice } = order;
  const { operator, navigated, getButton, isOn } = await openOrder(order);

  // The operator does what he is asked for, and only his answer is missing.
  operator.faults.set({ on: operation, answer: 504, acts: true });
  // The spy still calls the real handler, so the operator goes on working. It is installed after
  // the screen is ready, which keeps the requests of loading out of the count.
  const handle = vi.spyOn(operator, 'handle');
  fireEvent.click(getButton());
  // Follows without an await, so no answer can arrive between the two presses. It stands for a
  // user who double-clicks.
  fireEvent.click(getButton());
  if (advice) {
    await screen.findByText(advice);
    // Once the advice is shown the button has to work again, so that the user can repeat the order
    // after looking.
    expect(isOn()).toBe(true);
  }
  // Who is led on can't press again. The form stays for whoever has to look first.
  await waitFor(() => expect(navigated.length > 0).toBe(!advice));
  // The word boundaries keep a longer name from being counted: 'invoice' is found as a word of its
  // own, but not inside 'invoices'.
  const isOrder = new RegExp(`\\b${operation}\\b`);
  const sent = handle.mock.calls.filter(([{ body }]) => isOrder.test(Buffer.from(body).toString()));
  // Counted after the outcome is on the screen, so this covers the second press as well as a
  // repetition of the request after the 504.
  expect(sent).toHaveLength(1);
});

it('orders once although its user leaves, comes back and presses again before the answer gets lost', async () => {
  const app = await startTestStore();
  await app.signIn();
  await app.chooseProduct();
  // This is the operator's own object, not a copy in the store. It is read again below to see the
  // moment at which the order has been carried out.
  const { cloud } = app.operator.account('demo').product(getProductId(app.getState()) ?? '');
  const before = cloud.available_space;
  // The delay of 500 ms keeps the answer back long enough for the screen to be left, opened again
  // and pressed a second time.
  app.operator.faults.set({ on: 'cloudStorageUpgrade', answer: 504, acts: true, delay: 500 });
  // Removes the previous screen and draws a new one over the same store. What the first screen
  // kept in its own state is gone, so the knowledge of the pending order must have outlived it.
  const open = async () => {
    cleanup();
    const { navigated } = renderScreen(CloudStorageUpSale, { store: app.store });
    fireEvent.click(await screen.findByRole('button', { name: /5ГБ/ }));
    return navigated;
  };
  await open();
  // Makes sure that the operator has done the first order before the user comes back, while its
  // answer is still held up.
  await waitFor(() => expect(cloud.available_space).toBeGreaterThan(before));
  const navigated = await open();
  // Looks at the record of the second screen, which has to lead on exactly once. The longer limit
  // leaves room for the delayed answer and whatever is read after it.
  await waitFor(() => expect(navigated).toHaveLength(1), { timeout: 5000 });
});

it.each(deletions)(
  'tells no failure of what is gone, though the answer got lost: $name',
  async (deletion) => {
    const { operation, open, button } = deletion;
    const app = await startTestStore();
    await app.signIn('demo');
    await app.chooseProduct();
    await app.until((state) => getLoadersRequestState(state, loaders) === RequestState.success);
    const { navigated } = await open(app);
    fireEvent.click(await screen.findByRole('button', { name: button }));
    // Set after the question has appeared, so that the fault can concern nothing but the confirmed
    // deletion.
    app.operator.faults.set({ on: operation, answer: 504, acts: true });
    // Anchored at both ends, the pattern finds the answer to the question and not the button that
    // led to it, such as 'Удалить сотрудника'.
    fireEvent.click((await screen.findAllByRole('button', { name: /^Удалить$/ })).at(-1) as HTMLElement);
    await waitFor(() => expect(navigated.length).toBeGreaterThan(0), { timeout: 5000 });
    // Checked after the screen has led on. queryByText gives null where getByText would throw, and
    // null is the result wanted here.
    expect(screen.queryByText(/ошибка|не удалось/i)).toBeNull();
  },
);
