/*
 * Checks the plan notice and the lists of paid services against made-up products. Each product
 * comes from sell, which sets the group limit and the fees of unconnected options; the helpers
 * under test are plain functions, so nothing is rendered or sent.
 */
import { expect, it } from 'vitest';
import type { ProductInfo, ProductService } from '@/server/operations/models';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { algorithmArray } from '@/texts/enums/dialOptions';
import { toFormState } from './formState';
import { getNeededPlan } from './neededPlan';
import { getNamedServices, paidServicesList } from './paidServices';

const CONNECTED = 900;

/** An exchange that may have so many groups, and what it could still connect at which price. */
function sell(limit: number | null | undefined, fees: Record<string, number> = {}) {
  // A limit of null gives an option that exists but is not subscribed; undefined leaves the option
  // out of the product altogether.
  const allowed = { code: 'ALLOW_GROUPS', status: limit === null ? null : CONNECTED, limit_quantity: limit };
  const services: ProductService[] = [
    ...(limit === undefined ? [] : [allowed]),
    ...Object.entries(fees).map(([code, service_fee]) => ({ code, status: null, service_fee })),
  ];
  return { id: '1', services } as ProductInfo;
}

it.each([
  ['no groups at all', null, 0, 'baseATS'],
  ['one group, none yet', 1, 0, undefined],
  ['one group, taken', 1, 1, 'expandATS'],
  ['five groups, four taken', 5, 4, undefined],
  ['five groups, all taken', 5, 5, 'maxATS'],
  ['many groups', 50, 20, undefined],
])('asks for a larger plan only where a further group needs it: %s', (_case, limit, count, notice) => {
  const groups = Array.from({ length: count }, (_, id) => ({ id: String(id) }));
  const info = sell(limit);
  // The extra entry stands for the employees without a group and must not count: with a limit of 1
  // and no real groups, the list has one entry and still no notice is due.
  expect(getNeededPlan(info, [...groups, { id: 'emptyGroup' }])).toBe(notice);
  expect(getNeededPlan(undefined, groups)).toBeUndefined();
});

it('names every option that a save connects for money, and agrees to the free ones in silence', () => {
  const form = {
    ...toFormState(),
    forward: true,
    recall: true,
    operatorAnswerLeftEnable: true,
    algorithm: algorithmArray.find(({ code }) => code === EDialAlgorithms.random),
  };
  const fees = {
    ALG_PERSON_OPERATOR: 0,
    GROUP_AUTO_CALLBACK: 310,
    ALG_RANDOM: 50,
    ALG_M_MAIN: 0,
    DYNAMIC_IVR: 0,
  };
  const read = (info: ProductInfo) => ({
    agreed: paidServicesList(form, info).map(({ code }) => code),
    named: getNamedServices(form, info).map(({ code }) => code),
  });
  // ALG_RANDOM is missing here although the form chose it: it reaches the named list through
  // getImpliedServices, which is also why it stands first there.
  const agreed = ['ALG_PERSON_OPERATOR', 'GROUP_AUTO_CALLBACK', 'DYNAMIC_IVR'];

  // With a limit of 50 the two options that cost 0 are hidden, leaving only the callback at 310
  // beside the implied algorithm.
  expect(read(sell(50, fees))).toEqual({ agreed, named: ['ALG_RANDOM', 'GROUP_AUTO_CALLBACK'] });
  // With a limit of 5 nothing is hidden, so the free options are named as well.
  expect(read(sell(5, fees))).toEqual({ agreed, named: ['ALG_RANDOM', ...agreed] });
  // A small plan has no announcements, and what the exchange lacks can't be connected.
  expect(read(sell(1, { GROUP_AUTO_CALLBACK: 310 }))).toEqual({
    agreed: ['GROUP_AUTO_CALLBACK'],
    named: ['GROUP_AUTO_CALLBACK'],
  });
});
