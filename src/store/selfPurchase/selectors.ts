import { createSelector } from '@reduxjs/toolkit';
import { getDidNumbersFreeSearchLoader, type Loader } from '@/server/loaders';
import type { Agreement, DidNumber } from '@/server/operations/models';
import type { RootState } from '../state';

/** Seconds before a new SMS code may be asked for, when the server names none. */
export const defaultDelayTime = 60;

const getBillingClient = ({ graphAPI }: RootState) => graphAPI.data.registrationCustomerResult?.billingClient;

/** The plan offered at the sign-up. */
export const getPlan = ({ graphAPI }: RootState) => graphAPI.data.listAvailablePlans?.listPlans?.[0];

export const getRegistrationIndividualStep1Delay = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationIndividualStep1?.delay || defaultDelayTime;

export const getRegistrationIndividualStep2 = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationIndividualStep2;

export const getRegistrationUpdatePassportData = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationUpdatePassportData;

export const getRegistrationUpdateAddressData = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationUpdateAddressData;

export const getRegistrationUpdateBillingData = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationUpdateBillingData;

export const getRegistrationProductId = (state: RootState) => getBillingClient(state)?.productId;

export const getRegistrationAccountId = (state: RootState) => getBillingClient(state)?.accountId;

export const getRegistrationCustomerId = (state: RootState) => getBillingClient(state)?.customerId;

/** Whether this account was made just now, so that its owner still walks through the sign-up. */
export const getIsRegistration = (state: RootState) => Boolean(getRegistrationProductId(state));

const noNumbers: DidNumber[] = [];

/** The free numbers that these loaders brought, in the loaders' order. */
export const getDidNumberFeeByLoader = createSelector(
  [
    ({ graphAPI }: RootState) => graphAPI.data.didNumbersFee,
    (_: RootState, loaders: readonly Loader[]) => loaders,
  ],
  (numbers, loaders) => loaders.flatMap(({ key }) => numbers[key] ?? noNumbers),
);

export const getDidNumberFeeSearch = ({ graphAPI }: RootState) =>
  graphAPI.data.didNumbersFee[getDidNumbersFreeSearchLoader.key] ?? noNumbers;

export const getRegionDidDictionary = ({ graphAPI }: RootState) => graphAPI.data.regionDidDictionary;

const noAgreements: Agreement[] = [];

/** What the new customer has to accept. */
export const getAgreements = ({ graphAPI }: RootState) =>
  graphAPI.data.selfPurchaseGetAgreements?.registrationGetAgreements?.agreementsData ?? noAgreements;
