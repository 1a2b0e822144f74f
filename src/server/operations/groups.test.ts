/*
 * Tests how group settings and members are written into requests and how answers are mapped for
 * the store. Requests are printed and then read back with `argumentsOf`, so the document text
 * itself is under test, and answers go through `mapAnswer`. The paid options depend on the product
 * that `UpSaleService` sees, which the tests share, so a test that calls `createGroupQuery` has to
 * call `sell` first.
 */
import type { Store } from 'redux';
import { expect, test } from 'vitest';
import { UpSaleService } from '@/store/product/UpSaleService';
import type { RootState } from '@/store/state';
import { argumentsOf, kindsOf } from '@/testing/argumentsOf';
import { mapAnswer } from '@/testing/mapAnswer';
import { EDialAlgorithms, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import { IServices } from '@/texts/enums/services';
import { groupMapper } from './groupMapper';
import { createGroupQuery, groupsListQueryOptions, groupsUpdateQueryOptions } from './groups';
import type { ProductService } from './models';

/**
 * Puts a store with only product 1 and the given services behind `UpSaleService`. Each call
 * replaces the one before, so nothing sold in an earlier test remains; the cast is needed because
 * the state is just a fragment.
 */
const sell = (...services: ProductService[]) => {
  const productInfo = { '1': { id: '1', services } };
  const state = { product: { product: { id: '1' } }, graphAPI: { data: { productInfo } } };
  UpSaleService.setStore({ getState: () => state as unknown as RootState } as Store<RootState>);
};

/**
 * The cases below differ in this quantity: 5 stands for a product beyond the base plan, 1 for one
 * on it.
 */
const limit = (limit_quantity: number) => ({ code: IServices.ALLOW_GROUPS, status: 900, limit_quantity });

// The name holds quotes, a backslash, a line break and a brace, any of which would break the
// document or change the name if it were printed unescaped.
test('the settings of a group keep their kinds', () => {
  sell();
  const document = createGroupQuery('1', {
    name: 'Отдел "А"\\\n}',
    extension: '105',
    dial_alg_users: IReceiveCallCodes.default_number,
    auto_redirect: false,
    auto_dial: true,
    auto_dial_abonent_id: '42',
    melody_id: null,
  });
  // Looks at the kind of literal in the document, apart from the values compared next.
  expect(kindsOf(document)).toMatchObject({ product_id: 'StringValue' });
  expect(argumentsOf(document)).toEqual({
    product_id: '1',
    params: {
      name: 'Отдел "А"\\\n}',
      extension: '105',
      dial_alg_users: 'default_number',
      auto_redirect: 'no',
      auto_dial: 'yes',
      auto_dial_abonent_id: 42,
      melody_id: null,
    },
    paid_services_confirmation: [],
  });
});

// Beyond the base plan `random` needs the main option and its own, on the base plan the serial
// mode needs one, and with `ALG_M_MAIN` already connected `parallel` needs none.
test.each([
  ['beyond the base plan', [limit(5)], EDialAlgorithms.random, ['ALG_M_MAIN', 'ALG_RANDOM']],
  ['on the base plan', [limit(1)], EDialAlgorithms.serial_by_priority, ['ALG_SERIAL_PRIOR']],
  [
    'with a connected mode',
    [limit(5), { code: IServices.ALG_M_MAIN, status: 900 }],
    EDialAlgorithms.parallel,
    [],
  ],
])('%s a save agrees to the paid options in use', (_case, services, dial_alg_group, codes) => {
  sell(...services);
  const settings = { dial_alg_users: IReceiveCallCodes.default_number, dial_alg_group };
  // The option passed by hand comes last in the list, after those derived from the settings.
  const document = createGroupQuery('1', settings, [{ code: IServices.DYNAMIC_IVR }], true, '9');
  expect(argumentsOf(document)).toMatchObject({
    group_id: 9,
    paid_services_confirmation: [...codes, 'DYNAMIC_IVR'],
  });
});

// The priority `'2'` given as text falls into the same block as the number 2, and that block comes
// first because its priority occurs first.
test('members stand in blocks by priority and are saved by their order', () => {
  const members = [
    { id: '1', name: 'А', priority: 2, order: 3 },
    { id: '2', name: 'Б', priority: 1, order: 10, active: false },
    { id: '3', name: 'В', priority: '2', order: 1 },
  ];
  const [group, ...others] = groupMapper([
    { id: '5', name: 'Отдел', members },
    { id: '', name: 'Пустая' },
  ]);
  expect(others).toEqual([]);
  expect(group?.blocks.map(({ id, employees }) => [id, employees.map((member) => member.id)])).toEqual([
    [2, ['1', '3']],
    [1, ['2']],
  ]);
  // The orders 1, 3 and 10 are compared as numbers; as text 10 would come before 3. The priority
  // given as text is not sent.
  expect(argumentsOf(groupsUpdateQueryOptions('1', '5', { members }).query).params).toEqual({
    members: [
      { id: '3', active: true },
      { id: '1', priority: 2, active: true },
      { id: '2', priority: 1, active: false },
    ],
  });
});

// Page 1 is asked for but the answer says page 2, and the answer decides, so the new group is
// added to the stored one. The ordinary list stays empty.
test('the dashboard keeps its own pages of groups', () => {
  const groupsPaginate = { page_info: { page: 2 }, groups: [{ id: '2', name: 'Б' }] };
  const stored = { list: groupMapper([{ id: '1', name: 'А' }]) };
  const data = mapAnswer(
    groupsListQueryOptions('1', '', 1, true),
    { groupsPaginate },
    { widgetsWATSGroups: stored },
  );
  expect(data.widgetsWATSGroups?.list.map(({ id }) => id)).toEqual(['1', '2']);
  expect(data.groupsList.list).toEqual([]);
});
