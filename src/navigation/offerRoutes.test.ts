import { expect, it, vi } from 'vitest';
import { NavigationService, Navigator } from './NavigationService';
import { getBannerPress, navigateCommercialPush } from './offerRoutes';

it('leads from one offer to another without piling them up', () => {
  const dispatch = vi.fn();
  NavigationService.setContainer({ dispatch });
  const tap = (route: string) => navigateCommercialPush({ additionalData: { type: 'commercial', route } });

  Navigator.screen = 'Dashboard';
  tap('blacklist');
  Navigator.screen = 'ExtensionSubscribe';
  tap('autocallback');
  tap('unknown');
  expect(dispatch.mock.calls.map(([operation]) => operation)).toEqual([
    { type: 'navigate', name: 'ExtensionSubscribe', params: { requestType: 'blacklist' } },
    { type: 'replace', name: 'ExtensionSubscribe', params: { requestType: 'autocallback' } },
  ]);
});

it('leaves a banner without an offer to its own address', () => {
  expect([null, '', 'news', 'toString'].map(getBannerPress)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  expect(getBannerPress('speech_analytics')).toBeTypeOf('function');
});
