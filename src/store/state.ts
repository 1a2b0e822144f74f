/*
 * Puts the state types of the single slices together into the one type that selectors and epics
 * read from. The imports are type-only and vanish when compiled, so slices can import RootState in
 * turn without a cycle at run time. Selectors take their slice by the field name, so renaming a
 * field breaks them.
 */
import type { AccountState } from './account/state';
import type { AccountCostsState } from './accountCosts/state';
import type { AlertState } from './alert/state';
import type { AppState } from './app/state';
import type { AuthState } from './auth/state';
import type { BusinessAnalyticsState } from './businessAnalytics/state';
import type { CallsState } from './calls/state';
import type { CostsState } from './costs/state';
import type { EmployeesState } from './employees/state';
import type { FeatureState } from './feature/reducer';
import type { FiltersState } from './filters/state';
import type { GraphAPIState } from './graphAPI/state';
import type { HistoryState } from './history/state';
import type { PasswordRecoveryState } from './passwordRecovery/state';
import type { PaymentsState } from './payments/state';
import type { ProductState } from './product/state';

/** All that the application remembers while it runs. */
export interface RootState {
  account: AccountState;
  accountCosts: AccountCostsState;
  auth: AuthState;
  /**
   * Also holds the pushToken that goes out with each change of the push settings.
   */
  app: AppState;
  alert: AlertState;
  passwordRecovery: PasswordRecoveryState;
  /**
   * Answers of the server lie under its data field, among them the push settings and the sign-up
   * results, which have no slice of their own.
   */
  graphAPI: GraphAPIState;
  product: ProductState;
  calls: CallsState;
  history: HistoryState;
  costs: CostsState;
  employees: EmployeesState;
  payments: PaymentsState;
  filters: FiltersState;
  businessAnalytics: BusinessAnalyticsState;
  feature: FeatureState;
}
