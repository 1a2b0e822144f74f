// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { productAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { AddNumberToBlackList } from './BlackList/AddNumberToBlackList';
import { Report } from './BusinessAnalytics/Report';
import { AutoRecall } from './Calls/AutoRecall';
import { HistoryDetail } from './Calls/HistoryDetail';
import { RequestCallback } from './Calls/RequestCallback';
import { AddEmployeesToGroup } from './Groups/AddEmployeesToGroup';
import { NumberEdit } from './Numbers/NumberEdit';
import { CallRecordExceptions } from './RecordingRules/CallRecordExceptions';

/**
 * Draws screens that belong to one exchange over a state in which product '7' is chosen, then
 * changes the product in the store. Losing the product and getting the same one back must not
 * navigate, while a different one must cause a single step back. The constant holds the parameters
 * of the black list form, kept apart for their length.
 */
const number = { number: '79161234567', blackListNumberType: 'tel', action: 'create' };

// A push leads away from any of them; the next exchange may be chosen before anybody comes back.
it.each([
  ['a call', HistoryDetail, { id: '1' }],
  ['an order to call back', RequestCallback, { callTo: '79161234567' }],
  ['the offer to call back by itself', AutoRecall, { internalNumber: '101' }],
  ['a number to block', AddNumberToBlackList, number],
  ['the missed calls of one reason', Report, { reason: 'noanswer', description: '', code: '1' }],
  ['the employees to add to a group', AddEmployeesToGroup, { groupId: '5' }],
  ['the comment on a number', NumberEdit, { item: { number_title: '79161234567' } }],
  ['whom recording leaves out', CallRecordExceptions, { selectedList: [] }],
])('%s closes with the choice of another exchange, and not while the account is read', (_, Page, params) => {
  // The screens take different parameters, so one component's type stands in for the others and
  // the parameters are cast to never.
  const { dispatch, navigated } = renderScreen(Page as typeof HistoryDetail, {
    params: params as never,
    state: stateWith({}, { product: { product: { id: '7' } } as never }),
  });
  // A function, because the record grows between the two checks. Changes of a screen's own
  // parameters don't count as leaving.
  const steps = () => navigated.filter(({ type }) => type !== 'setParams');
  // The product becomes null and then '7' again, as while the account is read anew.
  for (const id of [undefined, '7']) dispatch(productAC.setProduct(id ? ({ id } as never) : null));
  expect(steps()).toEqual([]);
  dispatch(productAC.setProduct({ id: '8' } as never));
  // An array has to match in length too, so a second step back would fail here.
  expect(steps()).toMatchObject([{ type: 'back' }]);
});
