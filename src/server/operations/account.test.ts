/*
 * Checks the operations around money and products without a network: answers written by hand go
 * through the real data mappers, and built queries are read back as root fields and arguments.
 * Many expectations depend on today's date, so the clock is faked before each test and given back
 * afterwards. A test that needs another day sets it before it builds or maps anything.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { argumentsOf, rootFieldsOf } from '@/testing/argumentsOf';
import { mapAnswer } from '@/testing/mapAnswer';
import { ILoaderName, Loader } from '../loaders';
import { accountQueryOptions } from './account';
import { getCloudStorageInfoQueryOptions } from './cloudStorage';
import { costsCycleOptions } from './costs';
import { paymentsCycleOptions, startEditAutoPaymentQuery } from './payments';
import { productQueryOptions } from './product';

// The last day of a long month, in the afternoon: a result that forgot to go to the start of the
// month or of the day would show it.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 11, 31, 15) }));
afterEach(() => void vi.useRealTimers());

const load = { productId: '1', loader: new Loader(ILoaderName.NoLoader) };

/**
 * A frozen account without products, which a test overrides by field. It lacks control and the
 * sums, which the contract requires, so a test that validates must add them.
 */
const answer = (account: object) => ({
  payMaster: { merchant_id: 'm' },
  account: {
    status: 'FROZEN',
    block_reason: 'Недостаточно средств',
    promised_payment: { is_available: true, is_already_issued: false, date: null, sum: null },
    products: [],
    ...account,
  },
});

// Product 2 is the oldest but of a brand that isn't served, and products 4 and 5 have no usable
// date. That leaves 15 March 2021: back to 1 March, then one day less, gives 28 February.
test('the account keeps the served products and the month before the earliest of them', () => {
  const product = (id: string, brand: string, create_date: string | null) => ({ id, brand, create_date });
  const { account } = mapAnswer(
    accountQueryOptions(),
    answer({
      products: [
        product('1', 'RIZO1', '2022-05-01'),
        product('2', 'HOME3', '2001-01-01'),
        product('3', 'RIDE2', '2021-03-15'),
        product('4', 'RIDE2', null),
        product('5', 'RIDE2', 'soon'),
      ],
    }),
  );
  expect(account?.products.map(({ id }) => id)).toEqual(['1', '3', '4', '5']);
  expect(account?.maxSearchDate.format('YYYY-MM-DD HH:mm')).toBe('2021-02-28 00:00');
  expect(account).toMatchObject({ isFrozen: true, isInsufficientFunds: true, isCanceled: false });
});

// Validation and filtering are separate steps: both products pass the contract, then the mapper
// drops the one without a brand.
test('an exchange without a name or brand does not keep its company out', () => {
  const money = { control: '1', balance: 0, current_expense: 0, prev_expense: 0 };
  const nameless = { id: '8', name: '', status: 'ACTIVE', brand: 'RIZO1' };
  const received = answer({ ...money, products: [nameless, { ...nameless, id: '9', brand: null }] });
  // Undefined is how the contract says that it has no objection.
  expect(accountQueryOptions().validationModel?.validate(received)).toBeUndefined();
  expect(mapAnswer(accountQueryOptions(), received).account?.products.map(({ id }) => id)).toEqual(['8']);
});

test('lack of funds counts only while the account is frozen', () => {
  const { account } = mapAnswer(accountQueryOptions(), answer({ status: 'ACTIVE' }));
  expect(account?.isInsufficientFunds).toBe(false);
  // Without products the search starts from the faked today, 31 December, so the result is the day
  // before 1 December.
  expect(account?.maxSearchDate.format('YYYY-MM-DD')).toBe('2024-11-30');
});

// The columns are space left, space used, fee, critical and insufficient. In these rows the two
// flags are never set together, and a storage of no size at all sets neither.
test.each([
  [5, 10, 199, false, false],
  [4.9, 10, 0, true, false],
  [0.1, 10, 199, false, true],
  // Full is full, also where no larger one is on offer.
  [0, 10, null, false, true],
  [0, 0, 199, false, false],
])(
  'cloud storage with %d MB left beside %d used ones, and an offer for %s roubles',
  (available_space, occupied_space, fee, critical, insufficient) => {
    const cloudStorage = { available_space, occupied_space, extra_5GB_fee: fee };
    expect(mapAnswer(getCloudStorageInfoQueryOptions(load), { cloudStorage }).cloudStorageInfo).toMatchObject(
      {
        allSpace: available_space + occupied_space,
        criticalSpace: critical,
        insufficientSpace: insufficient,
      },
    );
  },
);

test('a product joins those loaded before, and a monthly fee tells its part of a day', () => {
  const services = [
    { code: 'A', service_fee: 8.7 },
    { code: 'B', service_fee: 0 },
  ];
  // November has 30 days, and 8.7 / 30 gives the 0.29 expected below. The free service gets no
  // daily figure.
  vi.setSystemTime(new Date(2024, 10, 5));
  const { productInfo } = mapAnswer(
    productQueryOptions('2'),
    { product: { services } },
    { productInfo: { '1': { id: '1' } } },
  );
  expect(productInfo).toEqual({
    idForSearch: '2',
    '1': { id: '1' },
    '2': { id: '2', services: [{ code: 'A', service_fee: 8.7, service_fee_by_day: 0.29 }, services[1]] },
  });
});

// Page 1 ends in the month in which page 0 begins, June 2022 for December. Costs name months by
// their first day, while payments end on a month's last day.
test.each([
  ['costs', 0, 'December', '2022-06-01', '2024-12-01'],
  ['costs', 1, 'December', '2019-12-01', '2022-06-01'],
  ['payments', 0, 'December', '01.06.2022', '31.12.2024'],
  ['payments', 1, 'December', '01.12.2019', '30.06.2022'],
  ['payments', 1, 'February', '01.02.2019', '31.08.2021'],
])('page of %s number %d covers 30 whole months in %s', (report, offset, month, start_date, end_date) => {
  // The 29th shows whether month ends are worked out anew: 30 months before February 2024 is
  // August 2021, which must end on the 31st.
  vi.setSystemTime(new Date(`29 ${month} 2024`));
  const build = report === 'costs' ? costsCycleOptions : paymentsCycleOptions;
  expect(argumentsOf(build({ limit: 30, offset }).hashRequest)).toMatchObject({ start_date, end_date });
});

// With onlyChangeStatus the sums in cardInfo are not sent, and active: false arrives as status:
// false. Without it both mutations go out, the payment settings first.
test('switching automatic payment leaves its sums alone', () => {
  const cardInfo = { autoPayId: '1', accountId: '1', active: false, critBal: 100, autoPay: 500 };
  const status = startEditAutoPaymentQuery('7', { cardInfo, onlyChangeStatus: true });
  expect(rootFieldsOf(status)).toEqual(['autoPaymentChangeStatus']);
  expect(argumentsOf(status)).toEqual({ account_id: '7', status: false });
  expect(rootFieldsOf(startEditAutoPaymentQuery('7', { cardInfo }))).toEqual([
    'autoPaymentPay',
    'autoPaymentChangeStatus',
  ]);
});
