/*
 * Checks how the routes in pushes and banners turn into navigation operations, which a mock
 * `dispatch` records without moving anywhere. The container and `Navigator.screen` are shared by
 * the tests, so both push tests set them before the first tap. The banner test only looks offers
 * up and presses nothing.
 */
import { expect, it, vi } from 'vitest';
import { NavigationService, Navigator } from './NavigationService';
import { getBannerPress, navigateCommercialPush } from './offerRoutes';
import { routeTable, type ScreenName, type StackRoutes } from './routeTable';

it('leads from one offer to another without piling them up', () => {
  const dispatch = vi.fn();
  NavigationService.setContainer({ dispatch });
  const tap = (route: string) => navigateCommercialPush({ additionalData: { type: 'commercial', route } });

  Navigator.screen = 'Dashboard';
  tap('blacklist');
  // Set by hand, as the mock opens no screen; standing on an offer turns the next tap into
  // `replace`.
  Navigator.screen = 'ExtensionSubscribe';
  tap('autocallback');
  tap('unknown');
  expect(dispatch.mock.calls.map(([operation]) => operation)).toEqual([
    { type: 'navigate', name: 'ExtensionSubscribe', params: { requestType: 'blacklist' } },
    { type: 'replace', name: 'ExtensionSubscribe', params: { requestType: 'autocallback' } },
  ]);
});

it('opens every offer from another one, in whichever tab that stands', () => {
  const dispatch = vi.fn();
  NavigationService.setContainer({ dispatch });
  Navigator.screen = 'RequestUpSale';
  const routes = [
    'parallel',
    'blacklist',
    'record_limited',
    'integrations',
    'cloud_storage',
    'auto_attendant',
  ];
  for (const route of [...routes, 'speech_analytics', 'ba_lite']) {
    navigateCommercialPush({ additionalData: { type: 'commercial', route } });
  }
  const opened: ScreenName[] = dispatch.mock.calls.map(([{ name }]) => name);
  // A route without an offer dispatches nothing and would shorten this list.
  expect(opened).toHaveLength(8);
  const stacks: StackRoutes[] = Object.values(routeTable.innerStack);
  // `nextState` ignores a `replace` whose screen the asking stack doesn't list, so every tab must
  // list them all.
  for (const screens of stacks) expect(screens).toEqual(expect.arrayContaining(opened));
});

it('leaves a banner without an offer to its own address', () => {
  // `toString` would be found on a plain object's prototype; the `Map` knows only its entries.
  expect([null, '', 'news', 'toString'].map(getBannerPress)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(getBannerPress('speech_analytics')).toBeTypeOf('function');
});
