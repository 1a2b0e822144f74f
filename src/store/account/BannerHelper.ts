/*
 * Picks the one banner to show: the first in the server's order that has a picture, is still
 * available and wasn't taken up. A route is judged in steps: a missing or ever-offered one passes,
 * one with a paid option depends on the subscription, two special offers have rules of their own,
 * and the rest are refused. The store is kept in the module, so setStore has to run first; until
 * then no banner is found.
 */
import type { Store } from 'redux';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Banner, Member } from '@/server/operations/models';
import { EAutoAttendantStatus } from '@/server/operations/models';
import {
  EAlgorithmBanner,
  EAutoAttendantBanner,
  EBALightBanner,
  ECallRecordBanner,
  ECloudBanner,
  ERequestBanner,
  EServiceBanner,
  ESpeechAnalyticsBanner,
} from '@/texts/enums/offers';
import { IServices } from '@/texts/enums/services';
import { UpSaleService } from '../product/UpSaleService';
import { getCurrentProductInfo, getEmployees } from '../selectorIndex';
import type { RootState } from '../state';
import { getBannerInfo, getSubmitBanners } from './selectors';

type OptionBanner = EServiceBanner | ECallRecordBanner | EAlgorithmBanner | EBALightBanner;

/** The paid option behind a banner's route. */
const SERVICES: Readonly<Partial<Record<string, IServices>>> = {
  [EServiceBanner.autocallback]: IServices.GROUP_AUTO_CALLBACK,
  [ECallRecordBanner.record_unlimited]: IServices.CALLS_REC,
  [ECallRecordBanner.record_limited]: IServices.CALLS_REC,
  [EServiceBanner.blacklist]: IServices.BW_LIST,
  [EAlgorithmBanner.parallel_by_priority]: IServices.ALG_PARALLEL_PRIOR,
  [EAlgorithmBanner.same_employee]: IServices.ALG_PERSON_OPERATOR,
  [EAlgorithmBanner.answ_calls]: IServices.ALG_ANSW_CALLS,
  [EAlgorithmBanner.talk_time]: IServices.ALG_TALK_TIME,
  [EAlgorithmBanner.parallel]: IServices.ALG_PARALLEL,
  [EBALightBanner.ba_lite]: IServices.BA_LITE,
} satisfies Record<OptionBanner, IServices>;

/** Whoever has these may well want more of them. */
const ALWAYS_OFFERED: readonly string[] = [...Object.keys(ERequestBanner), ...Object.keys(ECloudBanner)];

let store: Store<RootState> | undefined;

/** Knows which of the operator's banners are still news to this customer. */
export const BannerHelper = {
  bannerLoader: new Loader(ILoaderName.getBanner),

  setStore: (value: Store<RootState>) => {
    store = value;
  },

  // Undefined means that no paid option stands behind the route, which sends bannerIsAvailable on
  // to its special offers. Both recording routes share one option, so connecting it withdraws
  // both.
  getServiceName: (route?: string | null): IServices | undefined => SERVICES[route ?? ''],

  getBannerList: (): Banner[] => (store ? getBannerInfo(store.getState()) : []),

  bannerIsAvailable: (
    { route }: Banner,
    employees: readonly Pick<Member, 'auto_secretary'>[] = [],
  ): boolean => {
    if (!route || ALWAYS_OFFERED.includes(route)) return true;
    const service = BannerHelper.getServiceName(route);
    if (service) return !UpSaleService.isSubscribed(UpSaleService.getService(service));
    // The cast holds for the compiler only: another route can still arrive here and ends in the
    // default case. A new member of these two enums without a case of its own fails at `satisfies
    // never`.
    const offer = route as EAutoAttendantBanner | ESpeechAnalyticsBanner;
    switch (offer) {
      case EAutoAttendantBanner.auto_attendant:
        return !employees.some(
          ({ auto_secretary }) => auto_secretary?.status === EAutoAttendantStatus.ACTIVE,
        );
      case ESpeechAnalyticsBanner.speech_analytics: {
        const { CALL_REC, SPEECH_ANLT_DEMO, SPEECH_ANLT_PAY1 } = UpSaleService.getSpeechToTextService();
        // CALL_REC and the demo count by their mere presence, the paid service by its status. So
        // CALL_REC alone gives true, and an empty SPEECH_ANLT_DEMO beside it gives false.
        return Boolean(CALL_REC) && !SPEECH_ANLT_DEMO && !SPEECH_ANLT_PAY1?.status;
      }
      default:
        // The operator may have banners that this version doesn't know.
        offer satisfies never;
        return false;
    }
  },

  /** The one to show now. What the user has taken up since he signed in isn't offered again. */
  getAvailableBanner: (): Banner | undefined => {
    const state = store?.getState();
    // An empty list of services counts like a missing one, so even the banners that are offered to
    // everybody wait for it.
    if (!state || !getCurrentProductInfo(state)?.services?.length) return undefined;
    const taken = getSubmitBanners(state);
    return BannerHelper.getBannerList().find(
      (banner) =>
        BannerHelper.bannerIsAvailable(banner, getEmployees(state)) &&
        !(banner.route && taken.includes(banner.route)),
    );
  },
};
