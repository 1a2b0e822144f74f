// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { ToastService } from '@/components/ToastService';
import { cloudStorageUpgradeLoader, getCloudStorageInfoLoader, ILoaderName, Loader } from '@/server/loaders';
import { ECloudStorageExtraSpace } from '@/server/operations/models';
import { ErrorHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { surround } from '@/testing/renderScreen';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { abonentAC, accountAC, authAC } from '../actionCreatorIndex';
import { getCloudStorageInfo, getProductId } from '../selectorIndex';
import { useSend } from './useSend';

/**
 * Every screen opened here uses this one loader, so its state alone can't tell whose request has
 * ended.
 */
const loader = new Loader(ILoaderName.callRecRuleDelete);

/**
 * Made anew before each test, so faults and sign-ins of one test don't reach the next through the
 * store.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;

beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
});

/**
 * Mounts the hook as a screen would and gives its spies, the rendered hook and a press that sends
 * one deletion. The press runs inside act, so that the busy state is rendered before the test goes
 * on.
 */
function openScreen() {
  const told = { done: vi.fn(), failed: vi.fn() };
  const screen = renderHook(
    () =>
      useSend({
        loader,
        // One reading for each outcome: the number of 'abonent' requests seen tells how often the
        // hook has read again.
        readAgain: () => [abonentAC.getAbonent()],
        onDone: told.done,
        onFailed: told.failed,
      }),
    surround({ store: app.store }),
  );
  return {
    told,
    screen,
    press: (ruleId: number) =>
      act(() => screen.result.current.send(accountAC.callRecRuleDeleteStart({ ruleId, loader }))),
  };
}

it('tells each screen the outcome of its own request alone, though both turn the same loader', async () => {
  const sent = watchRequests(app);
  const first = openScreen();
  const second = openScreen();
  // With times: 1 only the first deletion is refused. The status 5000 then comes to onFailed as
  // the error, with an answer that was not lost and no words of the server.
  app.operator.faults.set({ on: 'callRecRuleDelete', result: { status: 5000 }, times: 1 });
  first.press(1);
  // Falls while the first press is still under way, so send returns at once. That is why three
  // presses make two requests below.
  first.press(1);
  second.press(2);
  await vi.waitFor(() => expect(first.told.failed).toHaveBeenCalledExactlyOnceWith(5000, false, undefined));
  await vi.waitFor(() => expect(second.told.done).toHaveBeenCalledOnce());
  expect(first.told.done).not.toHaveBeenCalled();
  expect(second.told.failed).not.toHaveBeenCalled();
  expect(sent('callRecRuleDelete')).toHaveLength(2);
  // Waited for, as the busy flag is React state and settles only after a render.
  await vi.waitFor(() => expect(first.screen.result.current.isSending).toBe(false));
});

it('reads again also when the screen has closed, but not for whoever signs in next', async () => {
  const sent = watchRequests(app);
  const closed = openScreen();
  closed.press(1);
  // Closed before the answer is in: conclude still dispatches what readAgain gives, but succeed
  // leaves out onDone, since outlivesScreen is not set.
  closed.screen.unmount();
  await vi.waitFor(() => expect(sent('abonent')).toHaveLength(1));
  expect(closed.told.done).not.toHaveBeenCalled();

  // The delay keeps the second deletion unanswered until the log-off has begun.
  app.operator.faults.set({ on: 'callRecRuleDelete', delay: 100 });
  const left = openScreen();
  left.press(2);
  act(() => {
    app.dispatch(authAC.logoffStart());
  });
  await app.until(({ auth }) => !auth.data.auth_token);
  expect(left.told.done).not.toHaveBeenCalled();
  // Still the one reading of the closed screen: an outcome that ends as dropped leaves conclude
  // before readAgain is asked.
  expect(sent('abonent')).toHaveLength(1);
});

it('tells of a change that still waited when the sign-in ended', async () => {
  const notice = vi.spyOn(ToastService.getInstance(), 'showError');
  const { told, press } = openScreen();
  // The server has ended the sign-in: the log-off follows by itself.
  app.operator.faults.set({ on: 'callRecRuleDelete', answer: 401 });
  // The refresh has to fail as well, or a renewed token could keep the user signed in.
  app.operator.faults.set({ on: '/refresh', answer: 401 });
  press(1);
  await app.until(({ auth }) => !auth.data.auth_token);
  expect(notice).toHaveBeenCalledOnce();

  // Cleared before the product is opened again, or the 401 answers would still stand in the way.
  app.operator.faults.clear();
  await openProduct(app);
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  press(2);
  // The deletion must already wait in the queue when the log-off comes, for this half is about a
  // change that has not got through.
  await vi.waitFor(() => expect(ErrorHandler.networkErrorsQueue.size).toBe(1));
  act(() => {
    app.dispatch(authAC.logoffStart());
  });
  expect(notice).toHaveBeenCalledTimes(2);
  // The toast comes from the dropped branch of conclude, which never reaches fail; so the screen's
  // own onFailed stays silent although it is given.
  expect(told.failed).not.toHaveBeenCalled();
});

it('says where to look when the sign-in ends before it is known what became of an order', async () => {
  const notice = vi.spyOn(ToastService.getInstance(), 'showError');
  // The order below takes allSpace from the store as the size seen before it, so the storage must
  // have been read first.
  await app.until(getCloudStorageInfo);
  const sent = watchRequests(app);
  const readAgain = vi.fn(() => []);
  const order = accountAC.cloudStorageUpgradeStart({
    productId: getProductId(app.getState()) ?? '',
    extraSpace: ECloudStorageExtraSpace.EXTRA_5_GB,
    seen: getCloudStorageInfo(app.getState())?.allSpace,
    loader: cloudStorageUpgradeLoader,
  });
  const recognition = {
    // Reuses the order's payload but swaps the loader, so that the reading doesn't turn the loader
    // of the order itself.
    read: ({ payload }: AnyAction) =>
      accountAC.getCloudStorageInfoStart({ ...payload, loader: getCloudStorageInfoLoader }),
    loader: getCloudStorageInfoLoader,
    marks: () => [],
  };
  const screen = renderHook(
    () =>
      useSend({
        loader: cloudStorageUpgradeLoader,
        readAgain,
        order: { recognition, lostText: 'Проверьте хранилище' },
      }),
    surround({ store: app.store }),
  );
  // A 504 leaves open whether the order was carried out. The hook therefore looks for its fate by
  // reading instead of reporting a plain failure.
  app.operator.faults.set({ on: 'cloudStorageUpgrade', answer: 504 });
  // Slows the readings, so that the log-off below falls while the second one is still on its way.
  app.operator.faults.set({ on: 'cloudStorage', delay: 200 });
  act(() => screen.result.current.send(order));
  // The second reading tells what became of it.
  await vi.waitFor(() => expect(sent('cloudStorage')).toHaveLength(2));
  act(() => {
    app.dispatch(authAC.logoffStart());
  });
  // The fate is 'signed out' here, and tellLost shows the order's own lostText for READING_MS, the
  // 5000 expected.
  await vi.waitFor(() => expect(notice).toHaveBeenCalledExactlyOnceWith('Проверьте хранилище', 5000));
  // That fate also ends conclude before anything is read again: the sign-in it would be read for
  // is over.
  expect(readAgain).not.toHaveBeenCalled();
});
