import type { PushMessage } from '@/platform/notifications/push.types';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { IScreensNames, UpSaleScreens } from '@/texts/enumIndex';
import {
  EAlgorithmBanner,
  EAutoAttendantBanner,
  EBALightBanner,
  ECallRecordBanner,
  ECloudBanner,
  ERequestSubscribeType,
  EServiceBanner,
  ESpeechAnalyticsBanner,
} from '@/texts/enums/offers';
import { NavigationService, Navigator } from './NavigationService';
import type { ScreenRequest } from './nextState';

/** Some screens offer several options and learn by a parameter which one was meant. */
const opening = (routes: object, toRequest: (route: string) => ScreenRequest) =>
  Object.keys(routes).map((route): [string, ScreenRequest] => [route, toRequest(route)]);

/** Where the offers lead that banners and pushes name. A later line has the last word on a route. */
const offers: ReadonlyMap<string, ScreenRequest> = new Map([
  ...opening(EAlgorithmBanner, (algorithmType) => ({
    name: IScreensNames.AlgorithmSubscribe,
    params: { algorithmType },
  })),
  ...opening(EServiceBanner, (requestType) => ({
    name: IScreensNames.ExtensionSubscribe,
    params: { requestType },
  })),
  ...opening(ERequestSubscribeType, (requestType) => ({
    name: IScreensNames.RequestUpSale,
    params: { requestType },
  })),
  ...opening(ECallRecordBanner, () => ({ name: IScreensNames.CallRecord })),
  ...opening(ECloudBanner, () => ({ name: IScreensNames.CloudStorageUpSale })),
  ...opening(EAutoAttendantBanner, () => ({ name: IScreensNames.AutoAttendantUpSale })),
  ...opening(ESpeechAnalyticsBanner, () => ({ name: IScreensNames.SpeechAnalyticsUpSale })),
  ...opening(EBALightBanner, () => ({ name: IScreensNames.BusinessAnalyticsUpSale })),
]);

/** The press on a banner with this route; nothing for one that leads to a page. */
export function getBannerPress(route?: string | null): (() => void) | undefined {
  const offer = route ? offers.get(route) : undefined;
  if (!route || !offer) return undefined;
  return () => {
    AnalyticsService.reportEvent(TEvent.Banner_Click, { type: route });
    NavigationService.navigate(offer.name as IScreensNames.CallRecord, offer.params as undefined);
  };
}

/** Opens what a push offers. From another offer the way back leads past both. */
export function navigateCommercialPush({ additionalData }: PushMessage) {
  const offer = offers.get(String(additionalData?.route));
  if (!offer) return;
  const open =
    Navigator.screen && Navigator.screen in UpSaleScreens
      ? NavigationService.replace
      : NavigationService.navigate;
  open(offer.name as IScreensNames.CallRecord, offer.params as undefined);
}
