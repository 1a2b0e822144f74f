import { expect, it } from 'vitest';
import { accountCostsAC, appAC } from '../actionCreatorIndex';
import { openProduct } from '../testRequests';
import { startTestStore } from '../testStore';

it('costs that were lost with the connection come once it is back', async () => {
  const app = await startTestStore();
  await openProduct(app);
  app.operator.faults.set({ on: 'expensesReportRequest', answer: 'dropped', times: 1 });
  app.dispatch(accountCostsAC.receiveWeekAccountCostsStart());
  await app.until((state) => state.accountCosts.week.currentState === 'error');
  app.dispatch(appAC.networkErrorsRetryStart());
  await app.until((state) => state.accountCosts.week.currentState === 'success');

  expect(app.getState().accountCosts.week.data?.costs.origin).toMatch(/\d/);
});
