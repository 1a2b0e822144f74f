import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { PageFrame } from '@/platform/drawing/PageFrame';
import { IScreensNames } from '@/texts/enumIndex';
import { NavigationService } from './NavigationService';
import type { Params, ScreenRequest } from './nextState';
import type { ParamsArgument, ParamsOf } from './routeParams';
import type { BranchName, ScreenName } from './routeTable';

/** What a screen moves with. Its steps happen in the screen's own stack, and none after it has closed. */
export interface ScreenNavigation<Name extends ScreenName = ScreenName> {
  navigate: <To extends ScreenName | BranchName>(
    name: To,
    ...rest: ParamsArgument<To, [key?: string]>
  ) => void;
  push: <To extends ScreenName>(name: To, ...rest: ParamsArgument<To>) => void;
  /** Takes this screen's place; with a `count`, that of as many screens, this one being the uppermost. */
  replace: <To extends ScreenName>(name: To, ...rest: ParamsArgument<To, [count?: number]>) => void;
  /** Closes this screen with all above it, or the one of that key; also serves as a press handler. A screen that another tab has opened leads back there. */
  goBack: (key?: unknown) => void;
  popToTop: () => void;
  /** Leaves the stack with these screens, the last one shown. */
  reset: (...routes: [ScreenRequest, ...ScreenRequest[]]) => void;
  /** The same, but the tab keeps its first screen below them. */
  resetAboveRoot: (...routes: [ScreenRequest, ...ScreenRequest[]]) => void;
  setParams(params: Partial<ParamsOf<Name>>): void;
  /** A screen that closes gets no "blur": clean up when it unmounts, too. */
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
  /** Whether the screen is in front: the uppermost of the visible tab. */
  isFocused: () => boolean;
}

/** What a screen gets. It names its route, or the several that show it; the table of parameters knows the rest. */
export interface ScreenProps<Name extends ScreenName = ScreenName> {
  navigation: ScreenNavigation<Name>;
  route: { key: string; name: string; params: ParamsOf<Name> };
}

/** A screen of these routes; without a name, of any. */
export type ScreenComponent<Name extends ScreenName = never> = (props: ScreenProps<Name>) => ReactNode;

type LibraryNavigation = Pick<ScreenNavigation, 'addListener' | 'isFocused'>;
interface LibraryProps {
  route: { key: string; name: string; params?: object };
  navigation: LibraryNavigation;
}

function makeNavigation(from: string, { addListener, isFocused }: LibraryNavigation): ScreenNavigation {
  const { dispatch } = NavigationService;
  return {
    navigate: (name, ...rest) => {
      const [params, key] = rest as unknown as [Params?, string?];
      dispatch({ type: 'navigate', name, params, key });
    },
    push: (name, ...[params]) => dispatch({ type: 'push', name, params, from }),
    replace: (name, ...rest) => {
      const [params, n] = rest as unknown as [Params?, number?];
      dispatch({ type: 'replace', name, params, n, from });
    },
    goBack: (key) => dispatch({ type: 'back', key: typeof key === 'string' ? key : from }),
    popToTop: () => dispatch({ type: 'popToTop', from }),
    reset: (...routes) => dispatch({ type: 'reset', routes, from }),
    resetAboveRoot: (...routes) => dispatch({ type: 'resetAboveRoot', routes, from }),
    setParams: (params) => dispatch({ type: 'setParams', key: from, params: params as Params }),
    addListener,
    isFocused,
  };
}

const OwnNavigation = createContext<ScreenNavigation | undefined>(undefined);

/** The navigation of the screen in which a component stands. Outside of all screens there is none. */
export const useOwnNavigation = () => useContext(OwnNavigation);

interface Subject {
  id?: string;
  memberId?: string;
  group?: { id: string };
}
/** Whom or what a page is about. */
const subjectOf = ({ id, memberId, group }: Subject = {}) => memberId ?? group?.id ?? id;

/** The library's own navigation object follows other rules than the rest of the application. */
export function withScreenNavigation(Screen: ScreenComponent) {
  return function ScreenWithNavigation({ route, navigation }: LibraryProps) {
    const own = useMemo(() => makeNavigation(route.key, navigation), [route.key, navigation]);
    return (
      <OwnNavigation value={own}>
        {/* The home screen's heading is the account's number. */}
        <PageFrame navigation={own} isPrivate={route.name === IScreensNames.Dashboard}>
          {/* An open page that is asked for another employee starts anew: what it holds is the former one's. */}
          <Screen
            key={subjectOf(route.params)}
            navigation={own}
            route={route as ScreenProps<never>['route']}
          />
        </PageFrame>
      </OwnNavigation>
    );
  };
}
