import type { Store } from 'redux';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { Device } from '@/services/Device';
import { alertAC } from '@/store/actionCreatorIndex';
import { IScreensNames } from '@/texts/enumIndex';
import type { NavigationState } from './navigationState';
import type { NavigationOperation } from './nextState';
import type { ParamsArgument, ParamsOf } from './routeParams';
import type { BranchName, ScreenName } from './routeTable';

export enum EStackNames {
  startStack = 'startStack',
  SettingsStack = 'SettingsStack',
  EmployeesStack = 'EmployeesStack',
  DashboardStack = 'DashboardStack',
  FinanceStack = 'FinanceStack',
  HistoryStack = 'HistoryStack',
  initialConfigurationStack = 'initialConfigurationStack',
}

/** The branch with all five tabs. */
export const rootTabStack = 'innerStack';

export interface NavigationContainer {
  dispatch: (operation: NavigationOperation) => void;
}

interface Place {
  store?: Store;
  screen?: string;
  stack?: string;
  prevStack?: string;
  setStore: (store: Store) => void;
}

/** Where the user is, as of the last finished navigation. The root component keeps it up to date. */
export const Navigator: Place = {
  setStore: (store) => {
    Navigator.store = store;
  },
};

const CALLBACK_DELAY = 300;

let container: NavigationContainer | null = null;

const dispatch = (operation: NavigationOperation) => container?.dispatch(operation);

const activeChild = ({ routes, index = 0 }: NavigationState) => routes?.[index];

function getActiveRouteName(state?: NavigationState): string | undefined {
  const child = state && activeChild(state);
  return child?.routes ? getActiveRouteName(child) : child?.routeName;
}

function getActiveStackName(state?: NavigationState): string | undefined {
  if (!state || (state.key && state.key in EStackNames)) return state?.key;
  const child = activeChild(state);
  return child?.routes ? getActiveStackName(child) : state.key;
}

type Destination = ScreenName | BranchName;

/** Closes all alerts first. An open screen of that key, or else of that name, is returned to. */
function navigate<Name extends Destination>(
  name: Name,
  ...rest: ParamsArgument<Name, [key?: string, callback?: () => void]>
) {
  const [params, key, callback] = rest as unknown as [object?, string?, (() => void)?];
  if (!container) return;
  Navigator.store?.dispatch(alertAC.closeAllAlerts());
  dispatch({ type: 'navigate', name, params, key });
  if (callback) setTimeout(callback, CALLBACK_DELAY);
}

/** Moves between screens for code that has no screen of its own. Before the container exists it does nothing. */
export const NavigationService = {
  setContainer: (next: NavigationContainer | null) => {
    container = next;
  },
  dispatch,

  navigate,
  navigateTo:
    <Name extends Destination>(name: Name, ...rest: ParamsArgument<Name, [key?: string]>) =>
    () =>
      navigate(name, ...rest),
  goToLogin: () => navigate(IScreensNames.Welcome),
  goToMainScreen: () => navigate(rootTabStack),
  goToMainScreenWithoutFinance: () => navigate('innerStackWithoutFinance'),

  /** Also serves as a press handler: an event is no key. */
  goBack: (key?: unknown) => dispatch({ type: 'back', key: typeof key === 'string' ? key : undefined }),
  push: <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    dispatch({ type: 'push', name, params }),
  replace: <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    dispatch({ type: 'replace', name, params }),
  pop: (options?: { n?: number }) => dispatch({ type: 'pop', ...options }),
  popToTop: () => dispatch({ type: 'popToTop' }),
  popToTopAndNavigate: (name: ScreenName) => {
    dispatch({ type: 'popToTop' });
    dispatch({ type: 'navigate', name });
  },
  backAndPush: <Name extends ScreenName>(
    options: { n?: number },
    { routeName, params }: { routeName: Name; params?: ParamsOf<Name> },
  ) => {
    dispatch({ type: 'pop', ...options });
    dispatch({ type: 'push', name: routeName, params });
  },
  /** Leaves the active stack with this one screen. */
  replaceRoute: <Name extends ScreenName>(name: Name, ...[params]: ParamsArgument<Name>) =>
    dispatch({ type: 'reset', routes: [{ name, params }] }),

  /** Draws the current screen anew by way of another tab. */
  reset: (callback: () => void) => {
    dispatch({ type: 'navigate', name: IScreensNames.Employees });
    dispatch({ type: 'navigate', name: Navigator.screen as ScreenName });
    callback();
  },
  resetScreenAngNavigate: <Name extends ScreenName>(
    first: ScreenName | undefined,
    second: Name,
    isDeferred?: boolean,
    params?: ParamsOf<Name>,
  ) => {
    if (first) dispatch({ type: 'navigate', name: first });
    const goOn = () => dispatch({ type: 'navigate', name: second, params });
    if (isDeferred) setTimeout(goOn);
    else goOn();
  },
  resetTabStack: (tab: EStackNames) => dispatch({ type: 'resetTabStack', tab }),

  /** Android's keyboard would lift the tab bar above itself. On iOS only `isForced` has an effect. */
  switchShowTabBar: (stack: EStackNames, isHideTabBar: boolean, isForced?: boolean) => () => {
    if (Device.isAndroid || isForced) dispatch({ type: 'setParams', key: stack, params: { isHideTabBar } });
  },

  getActiveRouteName,
  getActiveStackName,
  onNavigationStateChange: async (previous?: NavigationState, current?: NavigationState) => {
    const name = getActiveRouteName(current);
    if (name && name !== getActiveRouteName(previous)) await AnalyticsService.onChangeScreen(name);
  },
};
