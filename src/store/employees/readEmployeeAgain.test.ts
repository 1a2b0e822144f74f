/*
 * Checks that an employee is read again only while the store still holds that same one as its
 * detail.
 */
import { expect, it } from 'vitest';
import type { RootState } from '../state';
import { readEmployeeAgain } from './readEmployeeAgain';

it('puts nobody in the place of the employee who is looked at by now', () => {
  const state = { graphAPI: { data: { memberDetail: { id: '8' } } } } as RootState;
  expect(readEmployeeAgain(state, { productId: '1', memberId: '7' })).toEqual([]);
  expect(readEmployeeAgain(state, { productId: '1', memberId: '8' })).toHaveLength(1);
});
