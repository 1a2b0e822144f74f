/*
 * Turns the actions of the sign-up into server requests. An epic waits for one action type, builds
 * the query options from the payload and leaves the sending to the shared helpers of requestEpics.
 * Free numbers are the exception among the requests, as a newer one replaces an older one of the
 * same loader key. The end of the sign-up sends nothing and just clears the stored customer. An
 * epic runs only if it is in the combined list at the bottom.
 */
import { combineEpics } from 'redux-observable';
import { ignoreElements, tap } from 'rxjs';
import {
  addDidNumbersQueryOptions,
  getDidNumbersFreeQueryOptions,
  getListAvailablePlansQueryOption,
  getRegionDictionaryQueryOptions,
  registerCustomerQueryOptions,
  registrationGetAgreementsQueryOptions,
  registrationIndividualStep1QueryOption,
  registrationIndividualStep2QueryOption,
  registrationLegalEnityQueryOption,
  registrationSetAgreementsQueryOptions,
  selfPurchaseUpdateAddressDataQueryOption,
  selfPurchaseUpdatePassportDataQueryOption,
} from '@/server/operations/queryBuilderIndex';
import { SelfPurchaseActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { type RootEpic, sendEach, sendLatestOf } from '../requests/requestEpics';
import { newCustomer } from './newCustomer';

const registrationLegalEntityEpic = sendEach(SelfPurchaseActions.RegistrationLegalEnityStart, ({ payload }) =>
  registrationLegalEnityQueryOption(payload),
);

const registrationIndividualStep1Epic = sendEach(
  SelfPurchaseActions.RegistrationIndividualStep1Start,
  ({ payload }) => registrationIndividualStep1QueryOption(payload),
);

const registrationIndividualStep2Epic = sendEach(
  SelfPurchaseActions.RegistrationIndividualStep2Start,
  ({ payload }) => registrationIndividualStep2QueryOption(payload),
);

/**
 * The builder is passed as it is, because this action has no payload. The helper still calls it
 * with the action, so a first parameter added to the builder would receive that.
 */
const getListAvailablePlansEpic = sendEach(
  SelfPurchaseActions.GetListAvailablePlansStart,
  getListAvailablePlansQueryOption,
);

const registerCustomerEpic = sendEach(SelfPurchaseActions.RegisterCustomerStart, ({ payload }) =>
  registerCustomerQueryOptions(payload),
);

/** The numbers of a kind that is no longer chosen must not replace those of the new kind. */
const getDidNumbersFreeEpic = sendLatestOf(
  SelfPurchaseActions.GetDidNumbersFree,
  ({ payload }) => payload.loader.key,
  ({ payload }) => getDidNumbersFreeQueryOptions(payload),
);

const getRegionDictionaryEpic = sendEach(
  SelfPurchaseActions.GetRegionDictionary,
  getRegionDictionaryQueryOptions,
);

const addDidNumbersEpic = sendEach(SelfPurchaseActions.AddDidNumbers, ({ payload }) =>
  addDidNumbersQueryOptions(payload),
);

const registrationGetAgreementsEpic = sendEach(SelfPurchaseActions.SelfPurchaseGetAgreements, ({ payload }) =>
  registrationGetAgreementsQueryOptions(payload),
);

const registrationSetAgreementsEpic = sendEach(SelfPurchaseActions.SelfPurchaseSetAgreements, ({ payload }) =>
  registrationSetAgreementsQueryOptions(payload),
);

const selfPurchaseUpdatePassportDataEpic = sendEach(
  SelfPurchaseActions.SelfPurchaseUpdatePassportData,
  ({ payload }) => selfPurchaseUpdatePassportDataQueryOption(payload),
);

const selfPurchaseUpdateAddressDataEpic = sendEach(
  SelfPurchaseActions.SelfPurchaseUpdateAddressData,
  ({ payload }) => selfPurchaseUpdateAddressDataQueryOption(payload),
);

/**
 * Uses the same builder as the address epic above. The builder sees only the payload, so whatever
 * sets the two requests apart has to come from there, such as addressType.
 */
const selfPurchaseUpdateBillingDataEpic = sendEach(
  SelfPurchaseActions.SelfPurchaseUpdateBillingData,
  ({ payload }) => selfPurchaseUpdateAddressDataQueryOption(payload),
);

/**
 * Without ignoreElements the epic would emit the EndRegistration it has just received. The store
 * would dispatch it again, and so on without end.
 */
const endRegistrationEpic: RootEpic = (action$) =>
  action$.pipe(ofAction(SelfPurchaseActions.EndRegistration), tap(newCustomer.forget), ignoreElements());

/**
 * No two epics here listen to the same action type, so their order in the list doesn't matter.
 */
export const selfPurchaseEpics = combineEpics(
  endRegistrationEpic,
  registrationLegalEntityEpic,
  registrationIndividualStep1Epic,
  registrationIndividualStep2Epic,
  getListAvailablePlansEpic,
  registerCustomerEpic,
  getDidNumbersFreeEpic,
  getRegionDictionaryEpic,
  addDidNumbersEpic,
  registrationGetAgreementsEpic,
  registrationSetAgreementsEpic,
  selfPurchaseUpdatePassportDataEpic,
  selfPurchaseUpdateAddressDataEpic,
  selfPurchaseUpdateBillingDataEpic,
);
