import { combineReducers } from 'redux';
import type { AnyAction } from '@/server/requestOptions';
import { AccountReducer } from './account/reducer';
import { AccountCostsReducer } from './accountCosts/reducer';
import { AuthActions, ProductActions } from './actionTypeIndex';
import { AlertReducer } from './alert/reducer';
import { AppReducer } from './app/reducer';
import { AuthReducer } from './auth/reducer';
import { isNextSignIn, withoutDropped } from './auth/untilNextSignIn';
import { BusinessAnalyticsReducer } from './businessAnalytics/reducer';
import { CallsReducer } from './calls/reducer';
import { CostsReducer } from './costs/reducer';
import { EmployeesReducer } from './employees/reducer';
import { featureReducer } from './feature/reducer';
import { FiltersReducer } from './filters/reducer';
import { withoutProductLists } from './graphAPI/dataChanges';
import { GraphAPIReducer } from './graphAPI/reducer';
import { HistoryReducer } from './history/reducer';
import { createInitialState, type StartState } from './initialState';
import { PasswordRecoveryReducer } from './passwordRecovery/reducer';
import { PaymentsReducer } from './payments/reducer';
import { ProductReducer } from './product/reducer';
import type { RootState } from './state';

const slices = combineReducers({
  account: AccountReducer,
  accountCosts: AccountCostsReducer,
  auth: AuthReducer,
  app: AppReducer,
  alert: AlertReducer,
  passwordRecovery: PasswordRecoveryReducer,
  graphAPI: GraphAPIReducer,
  product: ProductReducer,
  calls: CallsReducer,
  history: HistoryReducer,
  costs: CostsReducer,
  employees: EmployeesReducer,
  payments: PaymentsReducer,
  filters: FiltersReducer,
  businessAnalytics: BusinessAnalyticsReducer,
  feature: featureReducer,
});

const LOGGED_OFF: string[] = [AuthActions.LogoffSuccess, AuthActions.LogoffError];

const isOtherProduct = ({ product }: StartState, { type, payload }: AnyAction): boolean => {
  const former = product.product?.id;
  return type === ProductActions.SetProduct && Boolean(former && payload) && payload.id !== former;
};

/**
 * After a log-off nothing of the user is left; what belongs to the device stays. Another product must not show the
 * lists of the former one, should its own fail to come.
 */
function prepare(state: StartState, action: AnyAction): StartState {
  if (LOGGED_OFF.includes(action.type)) return { ...createInitialState(), app: state.app };
  if (isNextSignIn(action)) return withoutDropped(state);
  return isOtherProduct(state, action) ? { ...state, graphAPI: withoutProductLists(state.graphAPI) } : state;
}

export const rootReducer = (state: StartState | undefined, action: AnyAction): RootState =>
  slices(state && prepare(state, action), action);
