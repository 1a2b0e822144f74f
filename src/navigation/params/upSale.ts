import type { EAlgorithmBanner, ERequestSubscribeType, EServiceBanner } from '@/texts/enums/offers';

/** Offers of paid options. */
export interface UpSaleParams {
  AlgorithmSubscribe: { algorithmType: EAlgorithmBanner };
  ExtensionSubscribe: { requestType: EServiceBanner };
  RequestSubscribe: { requestType: ERequestSubscribeType };
  RequestSuccess: { requestType: ERequestSubscribeType };
  /** The banner that led here; the offer is the same for all. */
  RequestUpSale: { requestType: ERequestSubscribeType } | undefined;
}
