import { createSelector } from '@reduxjs/toolkit';
import { withName } from '../product/withName';
import type { RootState } from '../state';

export const getAccount = ({ graphAPI }: RootState) => graphAPI.data.account;

export const getPush = ({ account }: RootState) => account.push;

export const getSubmitBanners = ({ account }: RootState) => account.bannerSubmitList;

/** The account's exchanges, each with a name. */
export const getProducts = createSelector(
  [(state: RootState) => getAccount(state)?.products],
  (products) => products?.map(withName) ?? null,
);

export const getIsPickerEnabled = (state: RootState): boolean | undefined => {
  const account = getAccount(state);
  return account && account.products.length > 1;
};

export const getCallsRecTariff = ({ graphAPI }: RootState) => graphAPI.data.callRecTariff;

export const getCallRecSettings = ({ graphAPI }: RootState) => graphAPI.data.callRecSettings;

export const getCallsRecMode = ({ graphAPI }: RootState) => graphAPI.data.callRecMode;

export const getCallsRecModeAll = ({ graphAPI }: RootState) => graphAPI.data.callRecModeAll;

export const getCallsRecRules = ({ graphAPI }: RootState) => graphAPI.data.callRecRules;

/** A banner without a picture can't be shown. */
export const getBannerInfo = createSelector(
  [({ graphAPI }: RootState) => graphAPI.data.bannerInfo],
  (banners) => banners?.filter((banner) => banner?.imageUrl) ?? [],
);

export const getCloudStorageInfo = ({ graphAPI }: RootState) => graphAPI.data.cloudStorageInfo;

export const getSpeechToTextService = ({ graphAPI }: RootState) =>
  graphAPI.data.getSpeechToTextServiceState?.speechAnltService;
