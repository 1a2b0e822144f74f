import { RequestState } from '@/server/loaders';
import { AccountCostsActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type AccountCosts, type AccountCostsState, initialAccountCosts } from './state';

type Period = keyof AccountCostsState;

// The last sum stays on the screen while a new one is on its way.
const started = (period: Period) => (_: unknown, state: AccountCostsState) => ({
  ...state,
  [period]: { ...state[period], currentState: RequestState.in_progress },
});

const succeeded =
  (period: Period) =>
  ({ payload }: { payload: AccountCosts }, state: AccountCostsState) => ({
    ...state,
    [period]: { currentState: RequestState.success, data: { ...payload } },
  });

const failed = (period: Period) => (_: unknown, state: AccountCostsState) => ({
  ...state,
  [period]: { currentState: RequestState.error, data: null },
});

export const AccountCostsReducer = reduce<AccountCostsState>(
  {
    [AccountCostsActions.ReceiveWeekAccountCostsStart]: started('week'),
    [AccountCostsActions.ReceiveWeekAccountCostsSuccess]: succeeded('week'),
    [AccountCostsActions.ReceiveWeekAccountCostsError]: failed('week'),
    [AccountCostsActions.ReceiveMonthAccountCostsStart]: started('month'),
    [AccountCostsActions.ReceiveMonthAccountCostsSuccess]: succeeded('month'),
    [AccountCostsActions.ReceiveMonthAccountCostsError]: failed('month'),
  },
  initialAccountCosts,
);
