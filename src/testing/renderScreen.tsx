import { act, render } from '@testing-library/react';
import type { PropsWithChildren, ReactNode } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type Store } from 'redux';
import { vi } from 'vitest';
import { wireServices } from '@/app/wireServices';
import { ToastService, VeltoAlerts } from '@/components';
import { DialogBackground, DialogHost } from '@/components/DialogHost';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigationOperation } from '@/navigation/nextState';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenName } from '@/navigation/routeTable';
import {
  type ScreenComponent,
  type ScreenNavigation,
  withScreenNavigation,
} from '@/navigation/screenNavigation';
import type { AnyAction } from '@/server/requestOptions';
import { rootReducer } from '@/store/root/rootReducer';
import type { RootState } from '@/store/state';

interface Surroundings {
  /** What the store holds at first, see `stateWith`. Actions change it, but no request follows from them. */
  state?: RootState;
  /** The store of `startTestStore`, where the sample operator answers. */
  store?: Store<RootState>;
  insets?: Partial<EdgeInsets>;
}

/** All that surrounds a screen in the application, for `render` and `renderHook` alike. */
export function surround({ state, store: given, insets }: Surroundings = {}) {
  const store: Store<RootState> = given ?? createStore(rootReducer, state);
  if (!given) wireServices(store);
  const edges = { top: 0, left: 0, right: 0, bottom: 0, ...insets };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <SafeAreaInsetsContext.Provider value={edges}>
        <DialogBackground>{children}</DialogBackground>
        <VeltoAlerts />
        <DialogHost />
        {ToastService.getInstance().init()}
      </SafeAreaInsetsContext.Provider>
    </Provider>
  );
  return { store, wrapper };
}

/** Draws a part of a screen where the application would: dialogs, alerts and toasts appear beside it. */
export function renderInApp(element: ReactNode = null, surroundings?: Surroundings) {
  const { store, wrapper } = surround(surroundings);
  const send = vi.spyOn(store, 'dispatch');
  return {
    ...render(element, { wrapper }),
    store,
    dispatch: (action: AnyAction) => act(() => store.dispatch(action)),
    /** What was sent to the store since. */
    getActions: () => send.mock.calls.map(([action]) => action as AnyAction),
  };
}

/** Opens a screen as the navigator does, and records where it leads. */
export function renderScreen<Name extends ScreenName>(
  Screen: ScreenComponent<Name>,
  { params, ...surroundings }: Surroundings & { params?: ParamsOf<Name> } = {},
) {
  const navigated: NavigationOperation[] = [];
  NavigationService.setContainer({ dispatch: (operation) => navigated.push(operation) });

  let isFocused = true;
  const listeners = { focus: new Set<() => void>(), blur: new Set<() => void>() };
  const addListener: ScreenNavigation['addListener'] = (event, listener) => {
    listeners[event].add(listener);
    return () => listeners[event].delete(listener);
  };
  const tell = (event: 'focus' | 'blur') => {
    isFocused = event === 'focus';
    act(() => {
      for (const listener of listeners[event]) listener();
    });
  };

  const Wired = withScreenNavigation(Screen as ScreenComponent);
  const route = { key: 'screen', name: Screen.name, params: params as object };
  const navigation = { addListener, isFocused: () => isFocused };
  const view = renderInApp(<Wired route={route} navigation={navigation} />, surroundings);
  tell('focus');
  return {
    ...view,
    /** Each step, whether the screen took it by its own `navigation` or by the service. */
    navigated,
    /** Another screen covers this one, or another tab is in front. */
    leave: () => tell('blur'),
    comeBack: () => tell('focus'),
  };
}
