import { expect, it, vi } from 'vitest';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { accountCostsAC, authAC, employeesAC, historyAC, settingsAC } from '../actionCreatorIndex';
import { HistoryActions } from '../actionTypeIndex';
import { rootReducer } from './rootReducer';

it('a log-off leaves nothing of the user, whatever was still on its way', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const pause = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
  app.dispatch(accountCostsAC.receiveWeekAccountCostsStart());
  await pause(50);
  app.operator.faults.set({ on: 'groups', delay: 100 });
  app.dispatch(employeesAC.getGroups({ productId }));
  app.dispatch(historyAC.setPeriodFilter({ dateRange: {}, isWidget: true }));
  app.dispatch(settingsAC.setSettings({ notifications_payments: 'no' }));
  app.operator.faults.set({ on: 'pushNotificationTokenSave', delay: 300 });
  for (const token of ['first', 'second'])
    app.dispatch(settingsAC.savePushTokenStart({ token, playerId: token }));
  app.dispatch(authAC.logoffStart());
  await app.until(({ auth }) => auth.currentState === 'logoffSuccess');
  const sent = watchRequests(app);
  await pause(800);

  const { app: device, auth, ...slices } = app.getState();
  const { app: _device, auth: _auth, ...fresh } = rootReducer(undefined, { type: 'start' });
  expect(auth.data).toEqual({});
  expect(slices).toEqual(fresh);
  expect(sent('query')).toEqual([]);
});

it('an action that an epic stumbles over leaves all epics at work', async () => {
  const app = await startTestStore();
  const report = vi.spyOn(Promise, 'reject').mockResolvedValue(undefined as never);
  app.dispatch({ type: HistoryActions.DeleteHistoryFilterItem });
  app.dispatch(historyAC.setFilter({ screen: IHistoryScreensNames.History, searchString: 'Анна' }));

  expect(report).toHaveBeenCalledWith(expect.any(TypeError));
  expect(app.getState().history.filters.History?.filter?.searchString).toBe('Анна');
});
