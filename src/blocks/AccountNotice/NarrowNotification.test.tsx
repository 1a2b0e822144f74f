// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigationOperation } from '@/navigation/nextState';
import type { ServerData } from '@/server/operations/serverData';
import { renderInApp } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { NarrowNotification } from './NarrowNotification';

const promised = { is_available: false, is_already_issued: false };
const low = { notifications_limit_balance_threshold: 0, notifications_limit_balance_threshold_calc: 150 };

function open(account: object, more: object = {}) {
  const visited: NavigationOperation[] = [];
  NavigationService.setContainer({ dispatch: (operation) => visited.push(operation) });
  const data = {
    account: { balance: 500, products: [], promised_payment: promised, ...account },
    settings: low,
    ...more,
  };
  const { unmount } = renderInApp(<NarrowNotification />, {
    state: stateWith(data as unknown as Partial<ServerData>),
  });
  const notice = screen.queryByRole('button');
  const text = notice?.textContent;
  if (notice) fireEvent.click(notice);
  unmount();
  return [text, visited.map((operation) => 'name' in operation && operation.name).join()];
}

const issued = { is_available: true, is_already_issued: true, date: dayjs('2026-06-21') };

it.each([
  [{ balance: 1, promised_payment: issued }, {}, /до 21.06.2026, или ваш счет/, 'PayMasterInit'],
  [
    { isInsufficientFunds: true, promised_payment: issued },
    {},
    /заблокированНедостаточно средств, пополните счет$/,
    'PayMasterInit',
  ],
  [{ isInsufficientFunds: true, balance: 1 }, {}, /Недостаточно средств, пополните счет$/, 'PayMasterInit'],
  [
    { isInsufficientFunds: true, promised_payment: { ...promised, is_available: true } },
    {},
    /или оформите обещанный платеж/,
    'PromisedPayment',
  ],
  [
    { balance: 149 },
    { cloudStorageInfo: { insufficientSpace: true } },
    /Критический остаток/,
    'PayMasterInit',
  ],
  [
    { balance: 150 },
    { cloudStorageInfo: { insufficientSpace: true, extra_5GB_fee: 199 } },
    /не записываются/,
    'CloudStorageUpSale',
  ],
  // Where no larger cloud is on offer, a press would lead nowhere.
  [{}, { cloudStorageInfo: { insufficientSpace: true } }, /не записываются/, ''],
  [
    {},
    { cloudStorageInfo: { criticalSpace: true, extra_5GB_fee: 199 } },
    /Заканчивается/,
    'CloudStorageUpSale',
  ],
])('says the most urgent thing and leads to where it is paid: %o %o', (account, more, text, screenName) => {
  expect(open(account, more)).toEqual([expect.stringMatching(text), screenName]);
});

it('says nothing while nothing is urgent or known', () => {
  expect(open({})).toEqual([undefined, '']);
  expect(open({ balance: -5 }, { settings: null })).toEqual([undefined, '']);
});
