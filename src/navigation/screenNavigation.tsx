import { type ComponentType, useMemo } from 'react';
import { NavigationService } from './NavigationService';
import type { Params, ScreenRequest } from './nextState';
import type { BranchName, ScreenName } from './routeTable';

/** What a screen moves with. Its steps happen in the screen's own stack, and none after it has closed. */
export interface ScreenNavigation {
  navigate: (name: ScreenName | BranchName, params?: Params, key?: string) => void;
  push: (name: ScreenName, params?: Params) => void;
  replace: (name: ScreenName, params?: Params) => void;
  /** Closes this screen with all above it, or the one of that key; also serves as a press handler. */
  goBack: (key?: unknown) => void;
  popToTop: () => void;
  /** Leaves the stack with these screens, the last one shown. */
  reset: (...routes: [ScreenRequest, ...ScreenRequest[]]) => void;
  setParams: (params: Params) => void;
  /** A screen that closes gets no "blur": clean up when it unmounts, too. */
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
  isFocused: () => boolean;
}

export interface ScreenProps<P = Params | undefined> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params: P };
}

/** A screen of any parameters. */
export type ScreenComponent = ComponentType<ScreenProps<never>>;

type LibraryNavigation = Pick<ScreenNavigation, 'addListener' | 'isFocused'>;
interface LibraryProps {
  route: { key: string; name: string; params?: object };
  navigation: LibraryNavigation;
}

function makeNavigation(from: string, { addListener, isFocused }: LibraryNavigation): ScreenNavigation {
  const { dispatch } = NavigationService;
  return {
    navigate: (name, params, key) => dispatch({ type: 'navigate', name, params, key }),
    push: (name, params) => dispatch({ type: 'push', name, params, from }),
    replace: (name, params) => dispatch({ type: 'replace', name, params, from }),
    goBack: (key) => dispatch({ type: 'back', key: typeof key === 'string' ? key : from }),
    popToTop: () => dispatch({ type: 'popToTop', from }),
    reset: (...routes) => dispatch({ type: 'reset', routes, from }),
    setParams: (params) => dispatch({ type: 'setParams', key: from, params }),
    addListener,
    isFocused,
  };
}

/** The library's own navigation object follows other rules than the rest of the application. */
export function withScreenNavigation(Screen: ScreenComponent) {
  return function ScreenWithNavigation({ route, navigation }: LibraryProps) {
    const own = useMemo(() => makeNavigation(route.key, navigation), [route.key, navigation]);
    return <Screen navigation={own} route={route as ScreenProps<never>['route']} />;
  };
}
