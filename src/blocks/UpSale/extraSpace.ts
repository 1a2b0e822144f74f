import { type CloudStorageInfo, ECloudStorageExtraSpace } from '@/server/operations/models';
import texts from '@/texts/catalogue';

const { space1gb, space4gb, space5gb } = texts.callRecord.extraSpace;

export interface ExtraSpace {
  /** Of a month. */
  price: number;
  space: string;
  /** What the order names. */
  apiValue: ECloudStorageExtraSpace;
}

const isGiven = (fee?: number | null): fee is number => typeof fee === 'number';

/** More room in the cloud, when there is any to be had. */
export function extraSpaceData(info?: CloudStorageInfo | null): ExtraSpace | undefined {
  if (!info) return undefined;
  const { extra_1GB_fee, extra_5GB_fee, allSpace } = info;
  if (isGiven(extra_1GB_fee)) {
    return { price: extra_1GB_fee, space: space1gb, apiValue: ECloudStorageExtraSpace.EXTRA_1_GB };
  }
  if (!isGiven(extra_5GB_fee)) return undefined;
  // The same order; a small storage gets less room out of it.
  const space = allSpace > texts.cloudStorageUpSale.extendIndicator ? space5gb : space4gb;
  return { price: extra_5GB_fee, space, apiValue: ECloudStorageExtraSpace.EXTRA_5_GB };
}
