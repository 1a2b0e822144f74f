/*
 * Reads how much cloud storage a product has and orders more of it. The answer first has to meet
 * the contract, then toCloudStorageInfo adds the total and two warning flags before it is stored.
 * The upgrade is a separate mutation that asks for the outcome alone, so it brings no new space
 * figures with it.
 */
import type { ProductLoad } from '@/store/base/payloads';
import texts from '@/texts/catalogue';
import type { QueryOptions } from '../requestOptions';
import { contract, number, required } from './contract';
import { field, mutation, num, query, word } from './document';
import type { CloudStorageInfo, ECloudStorageExtraSpace } from './models';
import { OUTCOME } from './selections';

export const getCloudStorageInfoQuery = (productId: string) =>
  query(
    field(
      'cloudStorage',
      { product_id: num(productId) },
      `available_space occupied_space extra_1GB_fee extra_5GB_fee ${OUTCOME}`,
    ),
  );

const toCloudStorageInfo = (storage: CloudStorageInfo): CloudStorageInfo | undefined => {
  const { status, extra_1GB_fee, extra_5GB_fee, available_space, occupied_space } = storage;
  // The contract also accepts numbers held as text, and adding those would join them: '10' + '5'
  // gives '105'. Such an answer is stored as undefined instead.
  if (typeof available_space !== 'number' || typeof occupied_space !== 'number') {
    return undefined;
  }
  const { criticalSpace, insufficientSpace } = texts.cloudStorageUpSale;
  const allSpace = available_space + occupied_space;
  // A total of zero means there is no storage to run out of, so both flags stay false although
  // nothing is available.
  const hasCloud = allSpace > 0;
  // The flags exclude each other. With limits of 5 and 1, for example, 5 available sets neither, 3
  // sets criticalSpace, and 1 sets insufficientSpace.
  return {
    status,
    extra_1GB_fee,
    extra_5GB_fee,
    available_space,
    occupied_space,
    allSpace,
    criticalSpace: hasCloud && available_space < criticalSpace && available_space > insufficientSpace,
    insufficientSpace: hasCloud && available_space <= insufficientSpace,
  };
};

export const getCloudStorageInfoQueryOptions = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getCloudStorageInfoQuery(productId),
  resultKey: 'cloudStorage',
  loader,
  validationModel: contract({
    status: required(number),
    available_space: required(number),
    occupied_space: required(number),
    extra_1GB_fee: number,
    extra_5GB_fee: number,
  }),
  dataMapper: (_state, { cloudStorage }) => ({ cloudStorageInfo: toCloudStorageInfo(cloudStorage) }),
});

export const cloudStorageUpgradeQuery = (productId: string, extraSpace: ECloudStorageExtraSpace) =>
  mutation(
    field('cloudStorageUpgrade', { product_id: num(productId), extra_space: word(extraSpace) }, OUTCOME),
  );

export const cloudStorageUpgradeQueryOption = ({
  productId,
  extraSpace,
  loader,
}: ProductLoad & { extraSpace: ECloudStorageExtraSpace }): QueryOptions => ({
  query: cloudStorageUpgradeQuery(productId, extraSpace),
  resultKey: 'cloudStorageUpgrade',
  loader,
});
