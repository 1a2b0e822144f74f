import { combineReducers } from 'redux';
import type { AnyAction } from '@/server/requestOptions';
import { AccountReducer } from '../account/reducer';
import { AccountCostsReducer } from '../accountCosts/reducer';
import { AuthActions, ProductActions } from '../actionTypeIndex';
import { AlertReducer } from '../alert/reducer';
import { AppReducer } from '../app/reducer';
import { AuthReducer } from '../auth/reducer';
import { isNextSignIn, withoutDropped } from '../auth/untilNextSignIn';
import { BusinessAnalyticsReducer } from '../businessAnalytics/reducer';
import { CallsReducer } from '../calls/reducer';
import { CostsReducer } from '../costs/reducer';
import { EmployeesReducer } from '../employees/reducer';
import { featureReducer } from '../feature/reducer';
import { FiltersReducer } from '../filters/reducer';
import { withoutProductLists } from '../graphAPI/dataChanges';
import { GraphAPIReducer } from '../graphAPI/reducer';
import { HistoryReducer } from '../history/reducer';
import { PasswordRecoveryReducer } from '../passwordRecovery/reducer';
import { PaymentsReducer } from '../payments/reducer';
import { ProductReducer } from '../product/reducer';
import type { RootState } from '../state';
import { createInitialState, type StartState } from './initialState';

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

/** Another product must not show the lists and figures of the former one, should its own fail to come. */
function choose(state: StartState, payload: { id: string } | null): StartState {
  const former = state.product.product?.id ?? state.graphAPI.leftProductId;
  if (!payload) return { ...state, graphAPI: { ...state.graphAPI, leftProductId: former } };
  if (!former || payload.id === former) return state;
  // Its numbers and groups are others, too.
  const BusinessAnalytic = { ...state.filters.BusinessAnalytic, numbers: [], group_ids: [] };
  return {
    ...state,
    filters: { ...state.filters, BusinessAnalytic },
    graphAPI: withoutProductLists(state.graphAPI),
  };
}

/** After a log-off nothing of the user is left; what belongs to the device stays. */
function prepare(state: StartState, action: AnyAction): StartState {
  if (LOGGED_OFF.includes(action.type)) return { ...createInitialState(), app: state.app };
  if (isNextSignIn(action)) return withoutDropped(state);
  return action.type === ProductActions.SetProduct ? choose(state, action.payload) : state;
}

export const rootReducer = (state: StartState | undefined, action: AnyAction): RootState =>
  slices(state && prepare(state, action), action);
