/*
 * Runs the IVR epics in a whole test store: actions are dispatched, the simulated operator
 * answers, and the tests wait for the state to follow. Each test gets a new store with an opened
 * product, so faults and edits don't carry over. Faults set on `app.operator` delay an answer or
 * replace its result.
 */
import { beforeEach, expect, it } from 'vitest';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { IVRAC } from '../actionCreatorIndex';
import { getLoadersRequestState } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
});

const data = () => app.getState().graphAPI.data;
/**
 * Data is read only after this, since a dispatch returns before the answer is in the state.
 */
const untilLoaded = (key: string) =>
  app.until((state) => getLoadersRequestState(state, key) === RequestState.success);

// The delay of 50 keeps the first removal unanswered while the second is dispatched. If the second
// cancelled the first, one number would stay and the wait would not end.
it('black-list numbers that are removed one right after the other all leave the list', async () => {
  const numbers = () => data().blackWhiteListInfo?.black?.list_numbers ?? [];
  const [first, second, ...others] = numbers();
  const loader = new Loader(ILoaderName.RemoveNumberFromBlackList);
  app.operator.faults.set({ on: 'removeNumberFromBlackWhiteList', delay: 50 });
  for (const { number_id, number_type } of [first, second]) {
    app.dispatch(
      IVRAC.removeNumberFromBlackListStart({ productId, numberId: number_id, loader, type: number_type }),
    );
  }
  await app.until(() => numbers().length === others.length);

  expect(numbers()).toEqual(others);
});

it('a comment that the server refuses is not shown', async () => {
  app.dispatch(IVRAC.loadIncomeLinesStart(productId));
  await untilLoaded(ILoaderName.IVRIncomingLines);
  const comment = () => data().incomingLines[0].data[0].number_desc;
  const [{ region_id, data: lines }] = data().incomingLines;
  // The ids come from the first line of the first group, the same line whose comment is checked.
  const save = async (text: string) => {
    app.dispatch(IVRAC.numberDescUpdateStart(lines[0].abonent_id ?? '', text, region_id ?? ''));
    await app.until(() => data().numberDescUpdate?.status);
  };
  await save('Для рекламы');
  app.operator.faults.set({ on: 'numberDescUpdate', result: { status: 3100 } });
  await save('Не выйдет');

  expect(comment()).toBe('Для рекламы');
});
