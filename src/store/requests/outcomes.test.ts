import { expect, it } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { IVRAC } from '../actionCreatorIndex';
import { sendAndWait } from './outcomes';

it('tells who waits for a reading that a newer one has taken its place', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  app.operator.faults.set({ on: 'fwdSchemas', delay: 50 });
  const read = () =>
    sendAndWait(app.store.dispatch, IVRAC.getFwdSchemas(productId), new Loader(ILoaderName.IVRSchemes));
  const first = read();
  await new Promise((resolve) => setTimeout(resolve, 10));

  expect(await Promise.all([first, read()])).toEqual([{ end: 'dropped' }, { end: 'done' }]);
});
