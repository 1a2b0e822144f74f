// @vitest-environment jsdom
import { createRequire } from 'node:module';
import { StackActions, useNavigation } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerChoiceKeys } from '@/platform/presses/choiceKeys';
import AppNavigator from './AppNavigator';
import { EStackNames, NavigationService } from './NavigationService';
import type { ScreenProps } from './screenNavigation';
import { TabBarNavigationOptionsService } from './TabBarNavigationOptionsService';

/** Fetches the one screen here whose file doesn't come at once. */
const fetchReport = vi.hoisted(() => vi.fn<() => Promise<void>>());
/**
 * The mock factory below is lifted above ordinary constants, so what it closes over has to be
 * hoisted with it.
 */
const onFocus = vi.hoisted(() => vi.fn());
/**
 * Stays true until a test changes it, not just for one call: React may draw a failing component
 * again before it gives up.
 */
const isBroken = vi.hoisted(() => vi.fn(() => true));

// Only the screens are replaced. The route table, the navigator and its rules are the real ones,
// so the tests below run through them.
vi.mock('./screenRegistry', async () => {
  const { routeTable } = await import('./routeTable');
  const Page = ({ navigation, route }: ScreenProps) => {
    // The swipe button sends its POP straight to the library, where the beforeRemove listener of
    // the stack catches it; the back button goes through the navigation prop instead.
    const library = useNavigation();
    // Keeps the parameters of the first draw. A heading with new ones therefore proves that the
    // screen was mounted anew, not merely updated.
    const [opened] = useState(route.params ?? {});
    return (
      <>
        <Text role="heading">{[route.name, ...Object.values(opened)].join(' ')}</Text>
        <Text role="button" onPress={navigation.goBack}>
          back
        </Text>
        <Text role="button" onPress={() => library.dispatch({ ...StackActions.pop(), source: route.key })}>
          swipe
        </Text>
      </>
    );
  };
  const Start = ({ navigation }: ScreenProps) => {
    useEffect(() => navigation.navigate('Welcome'), [navigation]);
    return null;
  };
  const Report = (props: ScreenProps) => {
    const { navigation } = props;
    // The effect returns the function that removes the listener, so a closed screen hears nothing
    // more.
    useEffect(() => navigation.addListener('focus', onFocus), [navigation]);
    return <Page {...props} />;
  };
  // Fails while it is drawn, not while its file is fetched, so the Boundary in LazyScreen has to
  // catch it.
  const Broken = () => {
    if (isBroken()) throw new Error('a record of an unknown kind');
    return <Text role="heading">Chat</Text>;
  };
  // Login holds a plain list of names, innerStack one list for each tab; flat makes a single list
  // of both.
  const names = [routeTable.Login, ...Object.values(routeTable.innerStack)].flat();
  return {
    screenRegistry: {
      ...Object.fromEntries(names.map((name) => [name, async () => ({ [name]: Page })])),
      // Later keys win: these three replace a plain Page registered under the same name.
      Start: async () => ({ Start }),
      Chat: async () => ({ Chat: Broken }),
      // Every attempt asks fetchReport again, so a test can let one fail and the next succeed.
      Report: () => fetchReport().then(() => ({ Report })),
    },
    screensWithoutBackGesture: [],
  };
});

/**
 * The same instance that AppNavigator hands its tab presses to, so a lock set here reaches the
 * rendered tabs.
 */
const tabBar = TabBarNavigationOptionsService.getInstance();
const onChange = vi.fn();

/**
 * getByRole throws on no match and on several, so each call also proves that exactly one screen is
 * exposed.
 */
const heading = () => screen.getByRole('heading').textContent;
/**
 * Gives an empty list while the bar is hidden, where getAllByRole would throw.
 */
const tabs = () => screen.queryAllByRole('tab').map((tab) => tab.textContent);
/**
 * The async act lets fetched screens and state updates settle before the test goes on.
 */
const press = (role: string, name: string) =>
  act(async () => fireEvent.click(screen.getByRole(role, { name })));
const run = (step: () => void) => act(async () => step());

beforeEach(async () => {
  // The library loads this module a second time, past the bundler.
  createRequire(import.meta.url)('react-native-screens').enableScreens(true);
  // Start is fetched, drawn and left within this act, so every test begins on Welcome.
  await act(async () =>
    render(<AppNavigator ref={NavigationService.setContainer} onNavigationStateChange={onChange} />),
  );
});
afterEach(() => {
  // Unmounting calls the ref with null, which takes the container away from NavigationService.
  cleanup();
});

it('obeys a screen that moves on as soon as it is drawn', () => {
  expect(heading()).toBe('Welcome');
  const [previous, current] = onChange.mock.lastCall ?? [];
  expect(NavigationService.getActiveStackName(previous)).toBe('startStack');
  // Login is no member of EStackNames, so the search goes on down to the innermost state with
  // routes and returns its key.
  expect(NavigationService.getActiveStackName(current)).toBe('Login');
});

it('shows a tab for each root, and the tab bar on the roots alone', async () => {
  await run(() => NavigationService.goToMainScreen());
  expect(tabs()).toEqual(['ZEDI', 'Сотрудники', 'Финансы', 'История', 'Еще']);

  await press('tab', 'История');
  expect(heading()).toBe('History');
  await run(() => NavigationService.navigate('HistoryDetail', { id: '7' }));
  expect(heading()).toBe('HistoryDetail 7');
  expect(tabs()).toEqual([]);
  const [, current] = onChange.mock.lastCall ?? [];
  // Here the search stops at HistoryStack, the first key on the way down that EStackNames knows.
  expect(NavigationService.getActiveStackName(current)).toBe('HistoryStack');
  expect(NavigationService.getActiveRouteName(current)).toBe('HistoryDetail');

  await press('button', 'back');
  expect(heading()).toBe('History');
  expect(tabs()).toHaveLength(5);
});

it('begins the page of an employee anew when another one is asked for', async () => {
  await run(() => NavigationService.goToMainScreen());
  await run(() => NavigationService.navigate('EmployeeCardNew', { memberId: '1' }));
  // Same screen, other memberId: the open page is replaced, not covered. That is why one step back
  // leads to Dashboard and not to employee 1.
  await run(() => NavigationService.navigate('EmployeeCardNew', { memberId: '2' }));
  expect(heading()).toBe('EmployeeCardNew 2');
  await press('button', 'back');
  expect(heading()).toBe('Dashboard');
});

// The page belongs to the employees' tab though it was opened from History. Both ways must return
// to History and also close the page, so that its own tab then shows the root.
it.each(['back', 'swipe'])('leads by a %s to the tab from which the page was opened', async (way) => {
  await run(() => NavigationService.goToMainScreen());
  await run(() => NavigationService.navigate('History'));
  await run(() => NavigationService.navigate('EmployeeCardNew', { memberId: '1' }));
  await press('button', way);
  expect(heading()).toBe('History');
  await press('tab', 'Сотрудники');
  expect(heading()).toBe('Employees');
});

it('hides the tab bar while a screen asks for it', async () => {
  await run(() => NavigationService.goToMainScreen());
  // switchShowTabBar returns a handler, so it is passed on uncalled. Without isForced it acts only
  // where Device.isAndroid is true.
  await run(NavigationService.switchShowTabBar(EStackNames.DashboardStack, true));
  expect(tabs()).toEqual([]);
  await run(NavigationService.switchShowTabBar(EStackNames.DashboardStack, false));
  expect(tabs()).toHaveLength(5);
});

it('ignores presses on the tabs while they are locked', async () => {
  await run(() => NavigationService.goToMainScreen());
  tabBar.disableTabs();
  await press('tab', 'История');
  expect(heading()).toBe('Dashboard');
  // The same call again lifts the lock. The service outlives the test, so a lock left on would
  // swallow presses in the next ones.
  tabBar.disableTabs();
  await press('tab', 'История');
  expect(heading()).toBe('History');
});

it('lets the arrow keys move among the tabs and Space choose one', async () => {
  answerChoiceKeys();
  await run(() => NavigationService.goToMainScreen());
  screen.getByRole('tab', { name: 'ZEDI' }).focus();
  for (const key of ['ArrowRight', ' ']) {
    // The focused element is looked up for each key: the arrow moves focus from ZEDI to the second
    // tab, and Space must land there.
    await act(async () => fireEvent.keyDown(document.activeElement as Element, { key }));
  }
  expect(heading()).toBe('Employees');
});

it('offers a retry and the way back when a screen can’t be fetched, and opens it as asked after that', async () => {
  await run(() => NavigationService.goToMainScreen());
  fetchReport.mockRejectedValueOnce(new Error('offline'));
  await run(() => NavigationService.dispatch({ type: 'navigate', name: 'Report', params: { id: 7 } }));
  await press('button', 'Назад');
  expect(heading()).toBe('Dashboard');

  // Going back discarded the failed page, so opening the screen again starts a new fetch and uses
  // up a second rejection.
  fetchReport.mockRejectedValueOnce(new Error('offline'));
  await run(() => NavigationService.dispatch({ type: 'navigate', name: 'Report', params: { id: 7 } }));
  fetchReport.mockResolvedValueOnce();
  await act(async () => fireEvent.click(screen.getByText('Попробовать снова?')));
  expect(heading()).toBe('Report 7');
  // The navigator's own focus event came before Report was there to listen. LateScreen makes up
  // for it, and must do so just once.
  expect(onFocus).toHaveBeenCalledOnce();
  await press('button', 'back');
  expect(heading()).toBe('Dashboard');
});

it('offers a retry in place of a screen that can’t be drawn, with the tabs still there', async () => {
  // React logs errors that a boundary catches; this keeps the expected ones out of the output.
  vi.spyOn(console, 'error').mockReturnValue();
  document.body.insertAdjacentHTML('beforeend', '<i id="splash"></i>');
  await run(NavigationService.goToMainScreen);
  await run(() => NavigationService.navigate('Chat'));
  const retry = await screen.findByRole('button', { name: /Попробовать снова/ });
  // The failed page removes the splash itself, as the screen that broke can't do so.
  expect(document.getElementById('splash')).toBeNull();
  await press('button', 'Назад');
  expect(tabs()).toContain('История');

  await run(() => NavigationService.navigate('Chat'));
  isBroken.mockReturnValue(false);
  // The first button is gone from the document, so the one pressed next belongs to the newly
  // opened page.
  expect(retry.isConnected).toBe(false);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: /Попробовать снова/ })));
  expect(heading()).toBe('Chat');
});
