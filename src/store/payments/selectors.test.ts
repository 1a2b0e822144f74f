/*
 * Checks the month lists that selectors build from payments and costs: which months appear, how
 * they are named and how sums are added. The states come from `stateWith` with just the fields
 * that matter, and the payments' window is three months a page. The clock stands in January 2024,
 * so lists begin with that month.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Account, MonthWindow, PaymentRow } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { getCostSections, getPaymentSections } from '../selectorIndex';

const payment = (date: string, payment_sum: number): PaymentRow => ({ date, payment_sum, currency: 'RUB' });

const payments = (data: PaymentRow[], page: Partial<MonthWindow> = {}) =>
  stateWith({ payments: { paymentsReportResult: { data }, limit: 3, offset: 0, ...page } });

const account = (maxSearchDate: string) => ({ maxSearchDate: dayjs(maxSearchDate) }) as Account;

beforeEach(() => {
  // The string has no zone, so this is noon local time. On the 31st, stepping back by months meets
  // shorter ones such as November.
  vi.useFakeTimers({ now: new Date('2024-01-31T12:00:00') });
});

afterEach(() => {
  vi.useRealTimers();
});

describe('the months of the payments', () => {
  it('are those of all pages, with the year when it is another', () => {
    // Offset 1 means two pages of three months, hence six months, though there isn't a single
    // payment.
    const months = getPaymentSections(payments([], { offset: 1 }))?.map(({ date, dateFormatted }) => [
      date,
      dateFormatted,
    ]);

    expect(months).toHaveLength(6);
    expect(months?.slice(0, 2)).toEqual([
      ['2024-01-01', 'Январь'],
      ['2023-12-01', 'Декабрь 2023'],
    ]);
  });

  it.each([
    ['2023-12-31', ['2024-01-01']],
    ['2023-11-30', ['2024-01-01', '2023-12-01']],
  ])('end with the one after %s, before which the account had nothing', (maxSearchDate, months) => {
    // The data of the first state is spread into a second one, so that the window of the payments
    // and the account are both there.
    const state = payments([]);
    const { data } = state.graphAPI;

    expect(
      getPaymentSections(stateWith({ ...data, account: account(maxSearchDate) }))?.map(({ date }) => date),
    ).toEqual(months);
  });

  it('add the sums of a day exactly and keep the days apart', () => {
    // Plain floating point makes 0.30000000000000004 of 0.1 + 0.2. The 7th stands between the two
    // rows of the 5th, so joining can't rely on neighbours.
    const rows = [payment('2024-01-05', 0.1), payment('2024-01-07', 5), payment('2024-01-05', 0.2)];

    const [january, december] = getPaymentSections(payments(rows)) ?? [];

    // A joined day has its `payment_sum` as text with two decimals; a day with one row keeps the
    // number it came with.
    expect(january).toMatchObject({
      total: 5.3,
      payments: [{ payment_sum: '0.30', sum: 0.3, dateFormatted: '5 января' }, { payment_sum: 5 }],
    });
    expect(december).toMatchObject({ total: 0, payments: [] });
  });

  it('count the month once that two pages share, also when it holds two equal payments', () => {
    const october = [payment('2023-10-09', 100), payment('2023-10-09', 100), payment('2023-10-02', 7)];
    const firstPage = [payment('2024-01-05', 50), payment('2024-01-05', 50), ...october];
    const secondPage = [...october, payment('2023-09-01', 3)];

    const sections = getPaymentSections(payments([...firstPage, ...secondPage], { offset: 1 }));

    // October lies three months before January, so both pages hold it: of its six rows three
    // remain, 100 + 100 + 7 = 207. January isn't shared, so both of its equal payments count, 50 +
    // 50 = 100.
    expect(sections?.map(({ total }) => total)).toEqual([100, 0, 0, 207, 3, 0]);
  });

  it('are not there before the first answer', () => {
    expect(getPaymentSections(stateWith({}))).toBeUndefined();
  });
});

it('lists the costs of every month, with their days once these are loaded', () => {
  const row = (period: string, calls_expenses: number) => ({
    period,
    calls_expenses,
    services_expenses: 0.2,
    currency: 'RUB',
  });
  const state = stateWith({
    costs: { expensesReportResult: { data: [row('2024-01-01', 100.1)] }, limit: 2, offset: 0 },
    costsByMonth: { expensesReportResult: { data: { '2024-01-01': [row('2024-01-09', 0.1)] } } },
  });

  // Limit 2 asks for January and December. December has no row and still appears with zeros, while
  // its `costs` are undefined because no days were loaded for it.
  expect(getCostSections(state)).toEqual([
    {
      ...row('2024-01-01', 100.1),
      dateFormatted: 'Январь',
      total: 100.3,
      callsSum: 100.1,
      servicesSum: 0.2,
      costs: [
        { ...row('2024-01-09', 0.1), dateFormatted: '9 января', total: 0.3, callsSum: 0.1, servicesSum: 0.2 },
      ],
    },
    {
      period: '2023-12-01',
      dateFormatted: 'Декабрь 2023',
      total: 0,
      callsSum: 0,
      servicesSum: 0,
      costs: undefined,
    },
  ]);
});
