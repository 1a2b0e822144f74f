import { type BranchName, isStack, type RouteTable, type ScreenName, type StackRoutes } from './routeTable';

/** Which route takes which parameters is told by their own table; the rules below only hand them on. */
export type Params = object;

/** The navigation library's own records, as far as the rules below read them. */
interface Level<R> {
  readonly index: number;
  readonly routes: readonly R[];
  readonly history?: readonly { type: 'route'; key: string }[];
}
export interface Screen {
  readonly key: string;
  readonly name: string;
  readonly params?: Params;
  /** The tab from which this screen was opened in another one: the way back leads there. */
  readonly opener?: string;
}
interface Stack extends Screen {
  readonly state: Level<Screen>;
}
interface Tabs extends Screen {
  readonly state: Level<Stack>;
}
/** Holds exactly one branch: a stack, or tabs with a stack each. */
export type Root = Level<Stack | Tabs>;

export interface ScreenRequest {
  name: ScreenName;
  params?: Params;
}

/** `from` is the key of the screen that asks: its own stack is meant then, else the visible one. */
type StackOperation = { from?: string } & (
  | ({ type: 'push' } & ScreenRequest)
  /** Takes the place of the last `n` screens. */
  | ({ type: 'replace'; n?: number } & ScreenRequest)
  | { type: 'pop'; n?: number }
  | { type: 'popToTop' }
  | { type: 'reset' | 'resetAboveRoot'; routes: readonly [ScreenRequest, ...ScreenRequest[]] }
);

export type NavigationOperation =
  | { type: 'navigate'; name: ScreenName | BranchName; params?: Params; key?: string }
  | { type: 'back'; key?: string }
  /** The phone's key or the browser's button: also leads from any tab to the first one, and from there nowhere. */
  | { type: 'backButton' }
  | { type: 'setParams'; key: string; params: Params }
  | { type: 'resetTabStack'; tab: string }
  | StackOperation;

const FINAL_BRANCH: BranchName = 'updateVersion';

let lastKey = 0;
const newScreen = ({ name, params }: ScreenRequest, key = `${name}-${++lastKey}`): Screen => ({
  key,
  name,
  params,
});

const newStack = (name: string, [root]: StackRoutes): Stack => ({
  key: name,
  name,
  state: { index: 0, routes: [newScreen({ name: root })] },
});

/** A branch as it opens: every stack, the hidden ones too, on its root screen. */
export function enterBranch(table: RouteTable, name: string, params?: Params): Stack | Tabs {
  const routes = table[name];
  if (isStack(routes)) return { ...newStack(name, routes), params };
  const stacks = Object.entries(routes).map(([tab, screens]) => newStack(tab, screens));
  return { key: name, name, params, state: { index: 0, routes: stacks } };
}

const openBranch = (root: Root) => root.routes[root.index];

const hasTabs = (branch: Stack | Tabs): branch is Tabs =>
  (branch.state.routes[0] as Partial<Stack>).state !== undefined;

/** The stacks of a branch, the visible one first. */
function stacksOf(branch: Stack | Tabs): Stack[] {
  if (!hasTabs(branch)) return [branch];
  const { index, routes } = branch.state;
  return [routes[index], ...routes.filter((_, at) => at !== index)];
}

/** The stack that holds the screen with this key; without a key the visible one. */
const findStack = (branch: Stack | Tabs, key?: string) =>
  stacksOf(branch).find(
    ({ state }) => key === undefined || state.routes.some((screen) => screen.key === key),
  );

// Each edit below returns the very object it was given when nothing changes.

function editRoute<R extends Screen>(level: Level<R>, key: string, edit: (route: R) => R): Level<R> {
  const at = level.routes.findIndex((route) => route.key === key);
  const edited = at < 0 ? undefined : edit(level.routes[at]);
  if (!edited || edited === level.routes[at]) return level;
  return { ...level, routes: level.routes.map((route, index) => (index === at ? edited : route)) };
}

function editInside<R extends Stack | Tabs>(route: R, edit: (level: R['state']) => R['state']): R {
  const state = edit(route.state);
  return state === route.state ? route : { ...route, state };
}

function editStack(root: Root, key: string, edit: (stack: Stack) => Stack): Root {
  return editRoute(root, openBranch(root).key, (branch) =>
    hasTabs(branch) ? editInside(branch, (tabs) => editRoute(tabs, key, edit)) : edit(branch),
  );
}

function editScreens(
  root: Root,
  stack: string,
  edit: (screens: readonly Screen[]) => readonly Screen[],
): Root {
  return editStack(root, stack, (found) =>
    editInside(found, (level) => {
      const routes = edit(level.routes);
      return routes === level.routes ? level : { ...level, index: routes.length - 1, routes };
    }),
  );
}

/** Closes all screens but the lowest `count`; the root screen always stays. */
const keep = (screens: readonly Screen[], count: number) =>
  count >= 1 && count < screens.length ? screens.slice(0, count) : screens;

function mergeParams<R extends Screen>(route: R, params: Params = {}): R {
  const held = new Map<string, unknown>(Object.entries(route.params ?? {}));
  const isSame = Object.entries(params).every(([name, value]) => Object.is(held.get(name), value));
  return isSame ? route : { ...route, params: { ...route.params, ...params } };
}

function selectTab(root: Root, key: string): Root {
  return editRoute(root, openBranch(root).key, (branch) => {
    if (!hasTabs(branch)) return branch;
    return editInside(branch, (tabs) => {
      const index = tabs.routes.findIndex((tab) => tab.key === key);
      if (index === tabs.index) return tabs;
      // The phone's back button leads from any tab to the first one, and from there out of the application.
      const visited = new Set([tabs.routes[0].key, key]);
      return { ...tabs, index, history: [...visited].map((tab) => ({ type: 'route', key: tab })) };
    });
  });
}

/** Closes a screen with all above it. One that another tab has opened leads back there, unless it is out of sight. */
function close(root: Root, stack: Stack, at: number): Root {
  const closed = editScreens(root, stack.key, (screens) => keep(screens, at));
  const { opener } = stack.state.routes[at] ?? {};
  const isVisible = stack === stacksOf(openBranch(root))[0];
  return closed !== root && opener && isVisible ? selectTab(closed, opener) : closed;
}

/** The tabs through which the user has come to this one, itself included. */
function getTrail(branch: Stack | Tabs, tab: string): ReadonlySet<string> {
  const trail = new Set([tab]);
  for (const key of trail) {
    const { routes } = stacksOf(branch).find((stack) => stack.key === key)?.state ?? { routes: [] };
    for (const { opener } of routes) if (opener) trail.add(opener);
  }
  return trail;
}

interface Place {
  branch: string;
  stack: string;
  screens: StackRoutes;
}

function placesOf(table: RouteTable, branch: string): Place[] {
  const routes = table[branch];
  if (isStack(routes)) return [{ branch, stack: branch, screens: routes }];
  return Object.entries(routes).map(([stack, screens]) => ({ branch, stack, screens }));
}

/** Where a screen opens: in the visible stack, else in the first tab, else in the first branch that holds it. */
function findPlace(table: RouteTable, root: Root, name: string): Place | undefined {
  const open = openBranch(root);
  const isHeld = ({ screens }: Place) => screens.some((screen) => screen === name);
  const visible = placesOf(table, open.name).find(({ stack }) => stack === stacksOf(open)[0].name);
  if (visible && isHeld(visible)) return visible;

  const branches = Object.keys(table);
  // The wizard's user is signed in: the sign-in stack, which repeats screens of the tabs, comes last then.
  if (open.name === 'initialConfigurationStack') {
    branches.push(...branches.splice(branches.indexOf('Login'), 1));
  }
  for (const branch of [open.name, ...branches]) {
    const places = placesOf(table, branch).filter(isHeld);
    // A tab's root chooses its own tab, though other tabs may hold the same screen.
    if (places.length) return places.find(({ screens }) => screens[0] === name) ?? places[0];
  }
}

function navigate(
  table: RouteTable,
  root: Root,
  { name, params, key }: Extract<NavigationOperation, { type: 'navigate' }>,
): Root {
  const open = openBranch(root);
  const enter = (branch: string, branchParams?: Params): Root => ({
    ...root,
    index: 0,
    routes: [enterBranch(table, branch, branchParams)],
  });
  if (name in table) {
    return name === open.name
      ? editRoute(root, open.key, (branch) => mergeParams(branch, params))
      : enter(name, params);
  }
  const place = findPlace(table, root, name);
  if (!place) return root;

  const isOpen = place.branch === open.name;
  const entered = isOpen ? root : enter(place.branch);
  const visible = stacksOf(open)[0].key;
  const opener = isOpen && visible !== place.stack ? visible : undefined;
  const isReturn = getTrail(open, visible).has(place.stack);
  return editScreens(selectTab(entered, place.stack), place.stack, (screens) => {
    const at = screens.findLastIndex((screen) =>
      key === undefined ? screen.name === name : screen.key === key,
    );
    if (at < 0) {
      const opened = newScreen({ name: name as ScreenName, params }, key);
      // A root belongs at the bottom: below the welcome screen a former sign-in would still be within reach.
      if (key === undefined && name === place.screens[0]) return [opened];
      return [...screens, opener ? { ...opened, opener } : opened];
    }
    // Who comes back to a screen has not forgotten from where he had opened it.
    const isOpenedAnew = opener && at > 0 && !isReturn;
    const found = mergeParams(isOpenedAnew ? { ...screens[at], opener } : screens[at], params);
    return found === screens[at] ? keep(screens, at + 1) : [...screens.slice(0, at), found];
  });
}

function editOwnStack(table: RouteTable, root: Root, operation: StackOperation): Root {
  const branch = openBranch(root);
  const stack = findStack(branch, operation.from);
  const requests = 'name' in operation ? [operation] : 'routes' in operation ? operation.routes : [];
  const place = placesOf(table, branch.name).find((place) => place.stack === stack?.name);
  if (!stack || !place || !requests.every(({ name }) => place.screens.includes(name))) return root;
  if (operation.type === 'pop') {
    return close(root, stack, Math.max(1, stack.state.routes.length - (operation.n ?? 1)));
  }

  return editScreens(root, stack.key, (screens) => {
    switch (operation.type) {
      case 'push':
        return [...screens, newScreen(operation)];
      case 'replace': {
        const at = screens.findIndex(({ key }) => key === (operation.from ?? screens.at(-1)?.key));
        const below = screens.slice(0, Math.max(0, at + 1 - (operation.n ?? 1)));
        const { opener } = screens[below.length] ?? {};
        return [...below, { ...newScreen(operation), opener }, ...screens.slice(at + 1)];
      }
      case 'popToTop':
        return keep(screens, 1);
      case 'reset':
        return operation.routes.map((request) => newScreen(request));
      case 'resetAboveRoot': {
        const [root] = screens;
        const above = operation.routes.filter(({ name }) => name !== root.name);
        return [root, ...above.map((request) => newScreen(request))];
      }
    }
  });
}

/**
 * The rules by which the user moves through the application. Keys survive, so a screen that stays open keeps
 * its state. The same object comes back when nothing changes.
 */
export function nextState(table: RouteTable, root: Root, operation: NavigationOperation): Root {
  const branch = openBranch(root);
  // A version that the servers no longer speak must not be used, whatever an answer still on its way opens.
  if (branch.name === FINAL_BRANCH) return root;
  switch (operation.type) {
    case 'navigate':
      return navigate(table, root, operation);
    case 'back': {
      const { key } = operation;
      const stack = findStack(branch, key);
      if (!stack) return root;
      const { routes } = stack.state;
      return close(
        root,
        stack,
        key === undefined ? routes.length - 1 : routes.findIndex((screen) => screen.key === key),
      );
    }
    case 'backButton': {
      const closed = nextState(table, root, { type: 'back' });
      return closed === root && hasTabs(branch) ? selectTab(root, branch.state.routes[0].key) : closed;
    }
    case 'setParams': {
      const { key, params } = operation;
      const merge = <R extends Screen>(route: R) => mergeParams(route, params);
      if (stacksOf(branch).some((stack) => stack.key === key)) return editStack(root, key, merge);
      const stack = findStack(branch, key);
      return stack
        ? editStack(root, stack.key, (found) => editInside(found, (level) => editRoute(level, key, merge)))
        : root;
    }
    case 'resetTabStack':
      return branch.name === 'innerStack'
        ? editScreens(root, operation.tab, (screens) => keep(screens, 1))
        : root;
    default:
      return editOwnStack(table, root, operation);
  }
}
