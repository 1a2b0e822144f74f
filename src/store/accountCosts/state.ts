import { RequestState } from '@/server/loaders';
import type { getCurrencyFormatted } from '@/texts/format';

export interface AccountCosts {
  costs: ReturnType<typeof getCurrencyFormatted>;
}

interface PeriodCosts {
  currentState: RequestState;
  data: AccountCosts | null;
}

/** What the account spent lately. */
export interface AccountCostsState {
  week: PeriodCosts;
  month: PeriodCosts;
}

export const initialAccountCosts: AccountCostsState = {
  week: { currentState: RequestState.initial, data: null },
  month: { currentState: RequestState.initial, data: null },
};
