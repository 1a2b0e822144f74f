/*
 * Pins down how nextState turns one navigation state and one operation into the next state, using
 * the application's own routeTable. Each case builds a state by folding operations over a fresh
 * branch, and most then compare a short text of the open branch, tab and screens. Where an
 * operation must have no effect, the test asks for the very same object and not just an equal one,
 * because countBackSteps recognises the end of the way back by that identity.
 */
import { describe, expect, it } from 'vitest';
import { countBackSteps } from './navigationState';
import { enterBranch, type NavigationOperation, nextState, type Root, type Screen } from './nextState';
import { routeTable } from './routeTable';

/**
 * The optional state lets one type describe a tab, which holds a stack, and a plain screen, which
 * holds nothing.
 */
interface Route extends Screen {
  state?: { index: number; routes: readonly Route[] };
}

/**
 * The rest carries an optional key or params; the cast is needed because the spread of a loosely
 * typed object doesn't fit the union of operations.
 */
const go = (name: string, rest = {}) => ({ type: 'navigate', name, ...rest }) as NavigationOperation;

const next = (root: Root, operation: NavigationOperation) => nextState(routeTable, root, operation);

/**
 * Begins with the branch as it is first entered and applies the operations from left to right;
 * without operations it returns that first state. reduce also passes an index and the array, which
 * next ignores.
 */
const start = (branch: string, ...operations: NavigationOperation[]) =>
  operations.reduce<Root>(next, {
    index: 0,
    routes: [enterBranch(routeTable, branch)],
  });

const visibleScreens = ({ routes }: Root): readonly Route[] => {
  const branch: Route = routes[0];
  const child = branch.state?.routes[branch.state.index];
  // In a branch with tabs the selected child is a tab and its own stack is what the user sees. In
  // a branch such as Login the child is already a screen without a state, so the branch's routes
  // are the stack.
  return child?.state?.routes ?? branch.state?.routes ?? [];
};

/** The open branch, its selected tab and the screens there, lowest first. */
const place = (root: Root) => {
  const [branch] = root.routes;
  const tab = branch.state.routes[branch.state.index].name;
  const screens = visibleScreens(root).map(({ name }) => name);
  // A branch with tabs gives three parts, as in "innerStack: HistoryStack: History". In Login the
  // selected child is itself one of the screens, so the middle part is dropped: "Login: Welcome >
  // Auth".
  return [branch.name, ...(screens.includes(tab) ? [] : [tab]), screens.join(' > ')].join(': ');
};

/** A tab, selected or not. */
const tab = ({ routes }: Root, name: string) =>
  routes[0].state.routes.find((route) => route.name === name) as Route;
/**
 * Reads a tab by name whether it is selected or not, which place can't do for a hidden one.
 */
const screensIn = (root: Root, name: string) =>
  tab(root, name)
    .state?.routes.map((route) => route.name)
    .join(' > ');

const top = (root: Root) => visibleScreens(root).at(-1) as Route;

describe('navigate', () => {
  // Each row gives the branch to start in, the names to navigate to in turn, and the place
  // expected after the last of them.
  it.each([
    // From outside the tabs the order of the branches decides.
    ['startStack', ['Welcome'], 'Login: Welcome'],
    ['startStack', ['PayMasterInit'], 'Login: Welcome > PayMasterInit'],
    ['Login', ['innerStackWithoutFinance'], 'innerStackWithoutFinance: DashboardStack: Dashboard'],
    ['Login', ['Auth', 'History'], 'innerStack: HistoryStack: History'],
    ['innerStack', ['UpdateVersion'], 'updateVersion: UpdateVersion'],
    ['startStack', ['UpdateVersion', 'Welcome', 'innerStack'], 'updateVersion: UpdateVersion'],
    // The wizard belongs to a signed-in user, who must not end up in the sign-in stack.
    ['initialConfigurationStack', ['MainSettings'], 'innerStack: SettingsStack: MainSettings'],
    ['initialConfigurationStack', ['PayMasterInit'], 'innerStack: DashboardStack: Dashboard > PayMasterInit'],
    [
      'initialConfigurationStack',
      ['NewEmployeesSwipeDisabled'],
      'innerStack: EmployeesStack: Employees > NewEmployeesSwipeDisabled',
    ],
    // Inside the tabs the selected one comes first, then the first one that holds the screen.
    ['innerStack', ['History', 'HistoryDetail'], 'innerStack: HistoryStack: History > HistoryDetail'],
    ['innerStack', ['History', 'MainSettings'], 'innerStack: HistoryStack: History > MainSettings'],
    ['innerStack', ['Employees', 'MainSettings'], 'innerStack: SettingsStack: MainSettings'],
    ['innerStack', ['Finance', 'HistoryDetail'], 'innerStack: DashboardStack: Dashboard > HistoryDetail'],
    [
      'innerStackWithoutFinance',
      ['HistoryDetail'],
      'innerStackWithoutFinance: EmployeesStack: Employees > HistoryDetail',
    ],
    // A screen that is open already is returned to.
    ['Login', ['Auth', 'Verification', 'Auth'], 'Login: Welcome > Auth'],
    ['Login', ['Auth', 'Verification', 'Welcome'], 'Login: Welcome'],
    ['innerStack', ['NoSuchScreen'], 'innerStack: DashboardStack: Dashboard'],
  ])('leads from %s through %j to "%s"', (branch, names, expected) => {
    expect(place(start(branch, ...names.map((name) => go(name))))).toBe(expected);
  });

  it('leaves nothing below a root screen that had given way to another', () => {
    // The reset puts another screen where Welcome normally lies, so Welcome is no longer open and
    // can't simply be returned to. It has to take the root's place instead of being laid on top.
    const offer = start('Login', { type: 'reset', routes: [{ name: 'CreateShortCodeLogin' }] });
    expect(place(next(offer, go('Welcome')))).toBe('Login: Welcome');
  });

  it('keeps what is open in the other tabs and starts a branch afresh that was left', () => {
    // ATSSettings is opened in the first tab, and asking for Dashboard returns to the screen below
    // it, so ATSSettings is closed.
    const tabs = start('innerStack', go('ATSSettings'), go('Employees'), go('Dashboard'));
    expect(place(tabs)).toBe('innerStack: DashboardStack: Dashboard');
    // Here BlackList is asked for from the Employees tab and lands on top of the ATSSettings that
    // had stayed open in the first tab.
    const otherTab = start('innerStack', go('ATSSettings'), go('Employees'), go('BlackList'));
    expect(place(otherTab)).toBe('innerStack: DashboardStack: Dashboard > ATSSettings > BlackList');

    // Welcome leads out of the tabs to the sign-in, and what was open in them is gone on the
    // return.
    const again = next(next(otherTab, go('Welcome')), go('innerStack'));
    expect(place(again)).toBe('innerStack: DashboardStack: Dashboard');
  });

  it('opens a second screen of one name under another key, and returns to an open key', () => {
    const first = start(
      'innerStack',
      go('BlackList'),
      go('GroupChange', { key: 'AutoRecall', params: { title: 'a' } }),
    );
    // The name is the same but the key differs, so this adds a screen instead of going back to the
    // open one.
    const second = next(first, go('GroupChange', { key: 'EditGroup' }));
    expect(place(second)).toBe(
      'innerStack: DashboardStack: Dashboard > BlackList > GroupChange > GroupChange',
    );

    const returned = nextState(
      routeTable,
      second,
      go('GroupChange', { key: 'AutoRecall', params: { id: 1 } }),
    );
    // Returning by key closes the screen above and merges the parameters: the old title stays and
    // the new id is added.
    expect(top(returned)).toMatchObject({ key: 'AutoRecall', params: { title: 'a', id: 1 } });
    expect(visibleScreens(returned)).toHaveLength(3);
  });

  it('changes nothing, not even the object, when the user is there already', () => {
    const params = { id: 7 };
    const root = start('innerStack', go('innerStack', { params }), go('HistoryDetail', { params }));
    // The first three name what is open already, with the same params object or with none;
    // CallQueue is not open and leads nowhere from here.
    for (const operation of [
      go('HistoryDetail', { params }),
      go('HistoryDetail'),
      go('innerStack', { params }),
      go('CallQueue'),
    ]) {
      expect(next(root, operation)).toBe(root);
    }
  });

  it('keeps the records of open screens as they are', () => {
    const before = start('innerStack', go('ATSSettings'));
    const after = next(before, go('BlackList'));
    expect(visibleScreens(after).slice(0, 2)).toEqual(visibleScreens(before));
    // ATSSettings must be the same object as before, not a copy with equal contents.
    expect(visibleScreens(after)[1]).toBe(visibleScreens(before)[1]);
  });

  it('lets the phone’s back button lead from any tab to the first one and then out', () => {
    const history = ({ routes }: Root) => routes[0].state.history?.map(({ key }) => key);
    const employees = start('innerStack', go('Employees'));
    // The history holds keys of tabs, oldest first. Choosing the first tab cuts it to a single
    // entry, so the next press finds no tab to return to.
    expect(history(employees)).toEqual(['DashboardStack', 'EmployeesStack']);
    expect(history(next(employees, go('Dashboard')))).toEqual(['DashboardStack']);
  });
});

describe('back', () => {
  // BlackList gets a key that is also the name of the screen below it. This shows that back goes
  // by the key: asked to close 'ATSSettings', it must close BlackList and leave the screen of that
  // name open.
  const root = start(
    'innerStack',
    go('ATSSettings'),
    go('BlackList', { key: 'ATSSettings' }),
    go('AddNumberToBlackList'),
  );

  // Without a key the top screen closes; with one, the screen of that key closes together with
  // what lies above it.
  it.each([
    [undefined, 'Dashboard > ATSSettings > BlackList'],
    ['ATSSettings', 'Dashboard > ATSSettings'],
  ])('from the key %s leaves %s', (key, screens) => {
    expect(place(next(root, { type: 'back', key }))).toBe(`innerStack: DashboardStack: ${screens}`);
  });

  it('closes neither a root nor anything for a key that is not open', () => {
    // In turn a key that is open nowhere, the key of the root screen of the tab, and the key of
    // the tab itself.
    for (const key of ['NewEmployees', visibleScreens(root)[0].key, 'DashboardStack']) {
      expect(next(root, { type: 'back', key })).toBe(root);
    }
    const atRoot = start('Login');
    expect(next(atRoot, { type: 'back' })).toBe(atRoot);
  });

  it('reaches a screen of a hidden tab without showing that tab', () => {
    // History is selected when the key is looked for, so the search has to reach into
    // DashboardStack, where BlackList and the screen above it close.
    const closed = next(next(root, go('History')), { type: 'back', key: 'ATSSettings' });
    expect(place(closed)).toBe('innerStack: HistoryStack: History');
    expect(screensIn(closed, 'DashboardStack')).toBe('Dashboard > ATSSettings');
  });
});

describe('back from a page that opened in another tab', () => {
  const back: NavigationOperation = { type: 'back' };
  const withoutFinance = 'innerStackWithoutFinance';
  const card = go('EmployeeCardNew');

  // A page that the selected tab doesn't hold opens in another tab, and closing it must lead back
  // to the tab it was asked for from. In the first row HistoryDetail opens in EmployeesStack, yet
  // back shows Dashboard and not Employees.
  it.each<[string, NavigationOperation[], string]>([
    [withoutFinance, [go('HistoryDetail'), back], 'DashboardStack: Dashboard'],
    ['innerStack', [go('InnerEmployeeList'), card, back], 'DashboardStack: Dashboard > InnerEmployeeList'],
    ['innerStack', [go('InnerEmployeeList'), card, back, back], 'DashboardStack: Dashboard'],
    [
      'innerStack',
      [go('Finance'), go('ExtensionSubscribe'), go('GroupChange'), { type: 'pop' }],
      'FinanceStack: Finance > ExtensionSubscribe',
    ],
    ['innerStack', [card, go('MemberHistory'), back], 'EmployeesStack: Employees > EmployeeCardNew'],
    // What takes the page's place is left the same way.
    [
      'innerStack',
      [go('Finance'), go('EmptyGroup'), { type: 'replace', name: 'AddGroup' }, back],
      'FinanceStack: Finance',
    ],
    // Who is led back to a page goes on from there as before, and doesn't end at what he has left.
    ['innerStack', [go('History'), go('BlackList'), card, go('BlackList'), back], 'HistoryStack: History'],
    // A page that has stayed open in its tab is asked for from yet another one.
    ['innerStack', [card, go('History'), card, back], 'HistoryStack: History'],
    // The whole way from a tab's first page is left behind.
    ['innerStack', [card, { type: 'popToTop' }, back], 'EmployeesStack: Employees'],
  ])('in %s after %j leads to "%s"', (branch, operations, expected) => {
    expect(place(start(branch, ...operations))).toBe(`${branch}: ${expected}`);
  });

  it('shows no other tab when the page closes out of sight', () => {
    const root = start('innerStack', go('Finance'), card, go('History'));
    // The card lies at index 1, directly above the root of its tab. It was opened from Finance,
    // but closing it while History is shown must not bring Finance forward.
    const closed = next(root, { type: 'back', key: tab(root, 'EmployeesStack').state?.routes[1].key });
    expect(place(closed)).toBe('innerStack: HistoryStack: History');
    expect(screensIn(closed, 'EmployeesStack')).toBe('Employees');
  });

  it('is as many presses of the button as are counted before', () => {
    // Three tabs are involved: HistoryDetail lies in HistoryStack, ATSSettings opens in
    // DashboardStack and the card in EmployeesStack, each asked for from the one before.
    let root = start('innerStack', go('History'), go('HistoryDetail'), go('ATSSettings'), card);
    const places = [];
    // The count is taken once, before the first press, so a wrong count shows up as a missing or
    // an extra place in the list.
    for (let left = countBackSteps(routeTable, root); left > 0; left--) {
      root = next(root, { type: 'backButton' });
      places.push(place(root).replace('innerStack: ', ''));
    }
    // The first two presses close pages that opened in another tab, the third closes
    // HistoryDetail, and the fourth goes from the root of History to the first tab.
    expect(places).toEqual([
      'DashboardStack: Dashboard > ATSSettings',
      'HistoryStack: History > HistoryDetail',
      'HistoryStack: History',
      'DashboardStack: Dashboard',
    ]);
    // A fifth press changes nothing, and the unchanged object is what ends the count at 4.
    expect(next(root, { type: 'backButton' })).toBe(root);
  });
});

describe('operations of one stack', () => {
  const root = start('innerStack', go('PayMasterInit'), go('PayMasterType'), go('PayMaster'));
  // The state is inside the tabs, so place gives three parts and the third is the list of screens.
  const run = (operation: NavigationOperation) => place(next(root, operation)).split(': ')[2];

  // The stack has four screens. Replacing with n: 3 takes three away and adds one, which leaves
  // two; popping 9 stops at the root. With resetAboveRoot the leading Dashboard is not doubled,
  // while reset exchanges the root too. A push of Welcome, which belongs to the sign-in, changes
  // nothing.
  it.each<[NavigationOperation, string]>([
    [
      { type: 'push', name: 'PayMaster' },
      'Dashboard > PayMasterInit > PayMasterType > PayMaster > PayMaster',
    ],
    [
      { type: 'replace', name: 'PayMasterResult' },
      'Dashboard > PayMasterInit > PayMasterType > PayMasterResult',
    ],
    [{ type: 'replace', name: 'PayMasterResult', n: 3 }, 'Dashboard > PayMasterResult'],
    [{ type: 'pop' }, 'Dashboard > PayMasterInit > PayMasterType'],
    [{ type: 'pop', n: 2 }, 'Dashboard > PayMasterInit'],
    [{ type: 'pop', n: 9 }, 'Dashboard'],
    [{ type: 'popToTop' }, 'Dashboard'],
    [{ type: 'reset', routes: [{ name: 'MainSettings' }, { name: 'MyCards' }] }, 'MainSettings > MyCards'],
    [
      {
        type: 'resetAboveRoot',
        routes: [{ name: 'Dashboard' }, { name: 'MainSettings' }, { name: 'MyCards' }],
      },
      'Dashboard > MainSettings > MyCards',
    ],
    [{ type: 'push', name: 'Welcome' }, 'Dashboard > PayMasterInit > PayMasterType > PayMaster'],
  ])('%j leaves %s', (operation, screens) => {
    expect(run(operation)).toBe(screens);
  });

  it('gives a screen that replaces its like a fresh start', () => {
    const replaced = next(root, { type: 'replace', name: 'PayMaster' });
    // React keeps a component's state for as long as its key stays the same, so a new key is what
    // makes the screen start over.
    expect(top(replaced).key).not.toBe(top(root).key);
  });

  it('works in the stack of the screen that asks, and not at all once that screen has closed', () => {
    const from = top(root).key;
    // By now History is selected, so the key in from is what directs the operation to
    // DashboardStack.
    const replaced = next(next(root, go('History')), { type: 'replace', name: 'PayMasterResult', from });
    expect(place(replaced)).toBe('innerStack: HistoryStack: History');
    expect(screensIn(replaced, 'DashboardStack')).toBe(
      'Dashboard > PayMasterInit > PayMasterType > PayMasterResult',
    );
    // The replacement has closed the screen that from names, so the request finds no stack,
    // although one with screens to close is still there.
    expect(next(replaced, { type: 'popToTop', from })).toBe(replaced);
  });
});

it('merges parameters into the tab or the screen of that key', () => {
  const root = start('innerStack', go('HistoryDetail', { key: 'call', params: { id: 1 } }), go('History'));
  // A tab's key is its name. isTabBarVisible reads this parameter from the tab's route and hides
  // the bar.
  const hide = { type: 'setParams', key: 'HistoryStack', params: { isHideTabBar: true } } as const;
  const hidden = next(root, hide);
  expect(tab(hidden, 'HistoryStack').params).toEqual({ isHideTabBar: true });
  // Merging values that are already there must give back the same state.
  expect(next(hidden, hide)).toBe(hidden);

  const edited = next(root, { type: 'setParams', key: 'call', params: { isNew: true } });
  // HistoryDetail was opened from Dashboard and lies hidden behind History; its parameters are
  // merged there all the same, and id survives.
  expect(tab(edited, 'DashboardStack').state?.routes[1].params).toEqual({ id: 1, isNew: true });
});

it('cuts one tab of the full tab set to its root and leaves the selected tab', () => {
  const cut = { type: 'resetTabStack', tab: 'DashboardStack' } as const;
  const full = start('innerStack', go('ATSSettings'), go('History'), cut);
  expect(place(full)).toBe('innerStack: HistoryStack: History');
  expect(screensIn(full, 'DashboardStack')).toBe('Dashboard');
  // The same operation leaves the tab set without Finance untouched, so ATSSettings stays open
  // there.
  const other = start('innerStackWithoutFinance', go('ATSSettings'), cut);
  expect(screensIn(other, 'DashboardStack')).toBe('Dashboard > ATSSettings');
});
