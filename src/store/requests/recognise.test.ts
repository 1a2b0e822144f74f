/*
 * Runs findFate on a fresh test store and expects it to give up as unknown.
 */
import { expect, it } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import { startTestStore } from '@/testing/startTestStore';
import { employeesAC } from '../actionCreatorIndex';
import { watchOrder } from './recognise';

it('waits for no reading while no exchange is chosen', async () => {
  const { store } = await startTestStore();
  const read = () => employeesAC.getGroups({ productId: '' });
  // An empty list is truthy, so findFate gets past its check for marks and compares the exchanges.
  const recognition = { read, loader: new Loader(ILoaderName.GroupList), marks: () => [] };
  expect(await watchOrder(store, read(), recognition).findFate()).toBe('unknown');
});
