import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { DefaultTheme, NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
  type ReactNode,
  type Ref,
  type RefObject,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { enableScreens } from 'react-native-screens';
import { ETabBarColors, EViewColors, StylesHelper } from '@/components/theme';
import { useBottomInset } from '@/platform/device/safeArea';
import { answerBackButton, offerBackSteps } from '@/platform/presses/backButton';
import { Device } from '@/services/Device';
import { LazyScreen, prepareScreens, ScreenSource } from './LazyScreen';
import {
  type NavigationContainer as AppContainer,
  EStackNames,
  NavigationService,
} from './NavigationService';
import { countBackSteps, isSameState, type NavigationState, toNavigationState } from './navigationState';
import { enterBranch, type NavigationOperation, nextState, type Root } from './nextState';
import { isStack, routeTable, type ScreenName, type StackRoutes, type TabRoutes } from './routeTable';
import { withScreenNavigation } from './screenNavigation';
import { screenRegistry, screensWithoutBackGesture } from './screenRegistry';
import { ITabsName, TabBarNavigationOptionsService, TabButton } from './TabBarNavigationOptionsService';

// In the browser hidden tabs would otherwise stay behind the visible one, within reach of the Tab key.
enableScreens(true);

const sources = Object.fromEntries(
  Object.entries(screenRegistry).map(([name, load]) => [name, new ScreenSource(name as ScreenName, load)]),
);
const components = Object.fromEntries(
  Object.entries(sources).map(([name, source]) => [
    name,
    withScreenNavigation((props) => <LazyScreen source={source} {...props} />),
  ]),
);

/** Where a start leads those who are signed in, and what follows the welcome: fetched while there is time. */
const firstScreens = ['Dashboard', 'Auth', 'CreateShortCodeLogin'];

const tabNames: Record<string, ITabsName> = {
  DashboardStack: ITabsName.dashboard,
  EmployeesStack: ITabsName.employees,
  FinanceStack: ITabsName.finance,
  HistoryStack: ITabsName.history,
  SettingsStack: ITabsName.more,
};

const tabBar = TabBarNavigationOptionsService.getInstance();

/** The system draws its own strip over the lower edge: the tabs stand above it. */
const getTabsOptions = (bottomInset: number) => ({
  headerShown: false,
  tabBarButton: TabButton,
  tabBarLabelPosition: 'below-icon' as const,
  tabBarActiveTintColor: ETabBarColors.iconActive,
  tabBarInactiveTintColor: ETabBarColors.iconInactive,
  tabBarStyle: {
    height: Device.hasDynamicIsland ? 94 : StylesHelper.tabBarHeight + bottomInset,
    paddingTop: 6,
    paddingBottom: Device.hasDynamicIsland ? 33 : bottomInset,
    borderTopWidth: StylesHelper.thinLine,
    backgroundColor: ETabBarColors.background,
  },
});

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const Branches = createNativeStackNavigator();

interface Removal {
  data: { action: { type: string } };
  preventDefault: () => void;
}

/** On an iPhone a swipe closes a screen past the rules: they close it in its place, as the way back may be another tab. */
const closeByRules = ({ route }: { route: { key: string } }) => ({
  beforeRemove: ({ data, preventDefault }: Removal) => {
    if (data.action.type !== 'POP') return;
    preventDefault();
    NavigationService.goBack(route.key);
  },
});

/** Whoever comes from the first steps must get back to them: a swipe would leave him among the tabs. */
const isFirstStep = (params: object = {}) => 'goBackToInitialConfigurationStep' in params;

function makeStack(names: StackRoutes) {
  const screens = names.map((name) => (
    <Stack.Screen
      key={name}
      name={name}
      component={components[name]}
      options={({ route }) => ({
        gestureEnabled: !screensWithoutBackGesture.includes(name) && !isFirstStep(route.params),
      })}
    />
  ));
  return () => (
    <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={closeByRules}>
      {screens}
    </Stack.Navigator>
  );
}

/** The tab that opens comes first; the others take no presses in the first three seconds. */
const PREPARE_TABS_MS = 1500;

interface TabStacksProps {
  /** What each tab opens with. */
  roots: readonly ScreenSource[];
  children: ReactNode;
}

function TabStacks({ roots, children }: TabStacksProps) {
  useEffect(() => {
    const timer = setTimeout(() => prepareScreens(roots), PREPARE_TABS_MS);
    return () => clearTimeout(timer);
  }, [roots]);
  return (
    <Tabs.Navigator
      screenOptions={getTabsOptions(useBottomInset())}
      screenListeners={{ tabPress: tabBar.onTabPress }}
    >
      {children}
    </Tabs.Navigator>
  );
}

function makeTabs(stacks: TabRoutes) {
  const tabs = Object.entries(stacks).map(([name, screens]) => (
    <Tabs.Screen
      key={name}
      name={name}
      component={makeStack(screens)}
      options={({ route }) => tabBar.getOptions(tabNames[name], route)}
    />
  ));
  const roots = Object.values(stacks).map(([root]) => sources[root]);
  return () => <TabStacks roots={roots}>{tabs}</TabStacks>;
}

const branches = Object.entries(routeTable).map(([name, held]) => (
  <Branches.Screen key={name} name={name} component={isStack(held) ? makeStack(held) : makeTabs(held)} />
));

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: EViewColors.background } };

type Library = NavigationContainerRef<Record<string, object | undefined>>;

// The rules work on the library's own records; only their types are told apart.
type LibraryState = ReturnType<Library['getState']>;
const getRoot = (library: Library) => library.getState() as unknown as Root;
const asLibraryState = (root: Root) => root as unknown as LibraryState;

const initialState = asLibraryState({ index: 0, routes: [enterBranch(routeTable, EStackNames.startStack)] });

function createContainer(library: RefObject<Library | null>) {
  const early: NavigationOperation[] = [];

  /** False when it changes nothing. */
  const run = (operation: NavigationOperation) => {
    if (!library.current?.isReady()) return false;
    const root = getRoot(library.current);
    const next = nextState(routeTable, root, operation);
    if (next !== root) library.current.resetRoot(asLibraryState(next));
    return next !== root;
  };
  const dispatch = (operation: NavigationOperation) => {
    if (library.current?.isReady()) run(operation);
    else early.push(operation);
  };

  return {
    dispatch,
    /** A screen that moves on as soon as it is drawn does so before the library is ready. */
    dispatchEarly: () => early.splice(0).forEach(dispatch),
    stepBack: () => run({ type: 'backButton' }),
  };
}

interface AppNavigatorProps {
  ref?: Ref<AppContainer>;
  onNavigationStateChange?: (previous: NavigationState, current: NavigationState) => void;
}

/** All screens of the application. Only the navigation service gets at them, through `ref`. */
export default function AppNavigator({ ref, onNavigationStateChange }: AppNavigatorProps) {
  const library = useRef<Library>(null);
  const lastState = useRef<NavigationState>(undefined);
  const [container] = useState(() => createContainer(library));
  useImperativeHandle(ref, () => container, [container]);

  useEffect(() => {
    prepareScreens(firstScreens.flatMap((name) => sources[name] ?? []));
  }, []);

  // Asked before the library's own handler, which knows no way back to another tab, and after those of screens.
  useEffect(() => answerBackButton(container.stepBack), [container]);

  const followState = () => {
    if (!library.current) return;
    const root = getRoot(library.current);
    const previous = lastState.current;
    const current = toNavigationState(root);
    lastState.current = current;
    offerBackSteps(countBackSteps(routeTable, root));
    if (previous && !isSameState(previous, current)) onNavigationStateChange?.(previous, current);
  };

  return (
    <NavigationContainer
      ref={library}
      initialState={initialState}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={() => {
        followState();
        container.dispatchEarly();
      }}
      onStateChange={followState}
    >
      <Branches.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        {branches}
      </Branches.Navigator>
    </NavigationContainer>
  );
}
