/*
 * Checks which banner is picked for a given list of routes. A small builder puts together a state
 * with one product and its services, gives the same store to both helpers and returns the route
 * that was picked. The helper keeps its store between calls, so each case sets a fresh one.
 */
import { expect, it } from 'vitest';
import type { ServerData } from '@/server/operations/serverData';
import { stateWith } from '@/testing/stateWith';
import { UpSaleService } from '../product/UpSaleService';
import { BannerHelper } from './BannerHelper';

const PRODUCT = { id: '1', name: '', status: 'ACTIVE', brand: '' };
const services = [
  { code: 'BW_LIST', status: null },
  { code: 'ALG_PARALLEL', status: 900 },
];

/**
 * The key 1 in productInfo matches the id of PRODUCT. `data` is spread last, so a case can replace
 * productInfo as a whole.
 */
function show(routes: (string | null)[], data: object = {}, bannerSubmitList: string[] = []) {
  const state = stateWith(
    {
      productInfo: { 1: { id: '1', services } },
      bannerInfo: routes.map((route) => ({ route, imageUrl: 'picture.png' })),
      ...data,
    } as Partial<ServerData>,
    { product: { product: PRODUCT }, account: { bannerSubmitList, push: null } as never },
  );
  const store = { getState: () => state } as never;
  BannerHelper.setStore(store);
  UpSaleService.setStore(store);
  return BannerHelper.getAvailableBanner()?.route;
}

const attendant = (status: string) => ({ members: [{ id: '1', auto_secretary: { status } }] });
const speech = (service: object) => ({ getSpeechToTextServiceState: { speechAnltService: service } });

it('offers the first option that the exchange doesn’t have and the user hasn’t taken up', () => {
  expect(show(['parallel', 'talk_time', 'blacklist'])).toBe('talk_time');
  expect(show(['parallel', 'blacklist', 'integrations'], {}, ['blacklist'])).toBe('integrations');
  // null means that a banner without a route was found, undefined that none was. The text 'null'
  // among the offers taken doesn't match a missing route.
  expect(show([null], {}, ['null'])).toBeNull();
  expect(show(['speech_transcription', 'cloudType'])).toBeUndefined();
  // Integrations are offered above, but an empty list of services ends the search before a banner
  // is looked at.
  expect(show(['integrations'], { productInfo: { 1: { id: '1', services: [] } } })).toBeUndefined();
});

it('offers the auto-attendant until an employee has it, and speech analytics to whoever records calls', () => {
  expect(show(['auto_attendant'], attendant('INACTIVE'))).toBe('auto_attendant');
  expect(show(['auto_attendant'], attendant('ACTIVE'))).toBeUndefined();
  expect(show(['speech_analytics'])).toBeUndefined();
  expect(show(['speech_analytics'], speech({ CALL_REC: { status: 1 } }))).toBe('speech_analytics');
  expect(show(['speech_analytics'], speech({ CALL_REC: {}, SPEECH_ANLT_DEMO: {} }))).toBeUndefined();
});
