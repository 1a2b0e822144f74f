import { initialAccount } from '../account/state';
import { initialAccountCosts } from '../accountCosts/state';
import { initialAlert } from '../alert/state';
import { initialApp } from '../app/state';
import { initialAuth } from '../auth/state';
import { initialBusinessAnalytics } from '../businessAnalytics/state';
import { initialCalls } from '../calls/state';
import { initialCosts } from '../costs/state';
import { initialEmployees } from '../employees/state';
import { initialFilters } from '../filters/state';
import { initialGraphAPI } from '../graphAPI/state';
import { initialHistory } from '../history/state';
import { initialPasswordRecovery } from '../passwordRecovery/state';
import { initialPayments } from '../payments/state';
import { initialProduct } from '../product/state';
import type { RootState } from '../state';

/** How every slice begins, and how it is again after a log-off. The `feature` slices know their own start. */
export const initialState: Omit<RootState, 'feature'> = {
  account: initialAccount,
  accountCosts: initialAccountCosts,
  auth: initialAuth,
  app: initialApp,
  alert: initialAlert,
  passwordRecovery: initialPasswordRecovery,
  graphAPI: initialGraphAPI,
  product: initialProduct,
  calls: initialCalls,
  history: initialHistory,
  costs: initialCosts,
  employees: initialEmployees,
  payments: initialPayments,
  filters: initialFilters,
  businessAnalytics: initialBusinessAnalytics,
};

export type StartState = typeof initialState;

const copy = <T>(value: T): T => {
  if (Array.isArray(value)) return value.map(copy) as T;
  // Dates, loaders and the like are values; only plain records are copied.
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, copy(field)])) as T;
};

/** A copy of its own for each run and each log-off, so that selectors see that everything began anew. */
export const createInitialState = (state: StartState = initialState): StartState => copy(state);
