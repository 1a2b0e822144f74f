/*
 * Reads the account's data out of the state for screens and helpers. What came from the server
 * lies under graphAPI, while the push and the offers taken have a branch of their own. Selectors
 * that build new lists are memoised, so an unchanged source gives back the same list.
 */
import { createSelector } from '@reduxjs/toolkit';
import { withNames } from '../product/withNames';
import { getSettings } from '../settings/selectors';
import type { RootState } from '../state';

export const getAccount = ({ graphAPI }: RootState) => graphAPI.data.account;

export const getPush = ({ account }: RootState) => account.push;

export const getSubmitBanners = ({ account }: RootState) => account.bannerSubmitList;

/** The account's exchanges, each with a name. */
export const getProducts = createSelector([(state: RootState) => getAccount(state)?.products], (products) =>
  products ? withNames(products) : null,
);

/**
 * Undefined as long as there is no account, which differs from false for an account with a single
 * product.
 */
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

/** Below the limit that the user set, or else the one that the server worked out. */
export const getIsBalanceLow = (state: RootState): boolean => {
  const account = getAccount(state);
  const settings = getSettings(state);
  if (!account || !settings) return false;
  const {
    notifications_limit_balance_threshold: own,
    notifications_limit_balance_threshold_calc: calculated,
  } = settings;
  // A limit of 0 counts as not set: with own 0 and calculated 100, a balance of 50 is low. A
  // balance equal to the limit isn't, and without either limit only a negative one is.
  return account.balance < (own || calculated || 0);
};
