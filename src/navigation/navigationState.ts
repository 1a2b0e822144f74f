import { nextState, type Params, type Root } from './nextState';
import type { RouteTable } from './routeTable';

/** A route with what is open inside it. The outermost one has neither key nor name. */
export interface NavigationState {
  key?: string;
  routeName?: string;
  params?: Params;
  index?: number;
  routes?: readonly NavigationState[];
}

interface Route {
  key: string;
  name: string;
  params?: Params;
  state?: { index: number; routes: readonly Route[] };
}

const toRouteState = ({ key, name, params, state }: Route): NavigationState => ({
  key,
  routeName: name,
  params,
  ...(state && { index: state.index, routes: state.routes.map(toRouteState) }),
});

export const toNavigationState = ({ index, routes }: Root): NavigationState => ({
  index,
  routes: routes.map(toRouteState),
});

export const isSameState = (a: NavigationState, b: NavigationState): boolean =>
  a.key === b.key &&
  a.index === b.index &&
  a.params === b.params &&
  a.routes?.length === b.routes?.length &&
  (a.routes ?? []).every((route, at) => isSameState(route, b.routes?.[at] ?? {}));

/** How many presses of a back button the open branch takes before the next one leaves the application. */
export function countBackSteps(table: RouteTable, root: Root): number {
  const next = nextState(table, root, { type: 'backButton' });
  return next === root ? 0 : 1 + countBackSteps(table, next);
}
