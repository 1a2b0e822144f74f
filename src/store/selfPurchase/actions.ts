/*
 * Builds the actions of the sign-up, from the applicant's details to the accepted agreements. Each
 * creator pairs a type from the enum with a typed payload, and the epics next door pick the action
 * up by that type and build a server request from its payload. Some creators return the action
 * object themselves, while others hand sentOnce a type and a function that shapes the payload.
 * Nothing is stored here: answers are read back through the selectors of this folder.
 */
import type { PickedFile } from '@/platform/files/filePickers.types';
import type { Loader } from '@/server/loaders';
import type { BillingClient, DidNumber, EAddressTypes } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { sentOnce } from '../requests/replay';

/**
 * Every epic of the store sees every action, so these strings must differ from those of all other
 * action enums. A value used twice would also start the other's request.
 */
export enum SelfPurchaseActions {
  SelfPurchaseGetAgreements = 'SelfPurchaseGetAgreements',
  SelfPurchaseSetAgreements = 'SelfPurchaseSetAgreements',
  SelfPurchaseUpdateAddressData = 'SelfPurchaseUpdateAddressData',
  SelfPurchaseUpdateBillingData = 'SelfPurchaseUpdateBillingData',
  SelfPurchaseUpdatePassportData = 'SelfPurchaseUpdatePassportData',
  RegistrationLegalEnityStart = 'RegistrationLegalEnityStart',
  RegistrationIndividualStep1Start = 'RegistrationIndividualStep1Start',
  RegistrationIndividualStep2Start = 'RegistrationIndividualStep2Start',
  GetListAvailablePlansStart = 'GetListAvailablePlansStart',
  RegisterCustomerStart = 'RegisterCustomerStart',
  GetDidNumbersFree = 'GetDidNumbersFree',
  GetRegionDictionary = 'GetRegionDictionary',
  AddDidNumbers = 'AddDidNumbers',
  ResumeRegistration = 'ResumeRegistration',
  EndRegistration = 'EndRegistration',
}

/**
 * Serves the home address and the billing address alike. Only addressId may be left out, so a
 * house without a building or a flat still needs a string in those fields.
 */
export interface AddressData {
  customerId: string;
  addressType: EAddressTypes;
  zipCode: string;
  region: string;
  city: string;
  street: string;
  house: string;
  building: string;
  flat: string;
  /** Of the address saved before, if any. */
  addressId?: string;
}

export interface PassportData {
  /** The passport page and the registration page. */
  file: PickedFile[];
  accountId: string;
  psptSeries: string;
  psptNumber: string;
  psptIssueBy: string;
  psptIssueDate: string;
  psptIssueCode: string;
}

/**
 * One action accepts several agreements at once. offerAccepted is text, so a boolean has to be
 * turned into a string before it gets here.
 */
export interface AgreementsAcceptance {
  accountId: string;
  acceptanceIp: string;
  offerAccepted: string;
  agreementIds: string[];
}

export interface FreeNumbersRequest {
  productId: string;
  didPrefix: string;
  beautyRating?: number | string;
  /**
   * Its key does two jobs: a newer request with the same key takes the place of the older one, and
   * the selectors find the numbers under it. Kinds shown side by side therefore need loaders with
   * different keys.
   */
  loader: Loader;
}

interface Applicant {
  name: string;
  phone: string;
  email: string;
}

/**
 * The creators are arrow functions in fields and none of them uses "this", so they can be passed
 * on detached from the instance.
 */
export class SelfPurchaseActionCreator extends BaseActionCreator {
  selfPurchaseGetAgreements = (payload: { customerId: string; accountId: string }) =>
    ({ type: SelfPurchaseActions.SelfPurchaseGetAgreements, payload }) as const;
  selfPurchaseSetAgreements = (payload: AgreementsAcceptance) =>
    ({ type: SelfPurchaseActions.SelfPurchaseSetAgreements, payload }) as const;
  selfPurchaseUpdateAddressData = (payload: AddressData) =>
    ({ type: SelfPurchaseActions.SelfPurchaseUpdateAddressData, payload }) as const;
  selfPurchaseUpdateBillingData = (payload: AddressData) =>
    ({ type: SelfPurchaseActions.SelfPurchaseUpdateBillingData, payload }) as const;
  selfPurchaseUpdatePassportData = (payload: PassportData) =>
    ({ type: SelfPurchaseActions.SelfPurchaseUpdatePassportData, payload }) as const;
  registrationLegalEnityStart = sentOnce(
    SelfPurchaseActions.RegistrationLegalEnityStart,
    (payload: Applicant & { company: string }) => payload,
  );
  registrationIndividualStep1Start = sentOnce(
    SelfPurchaseActions.RegistrationIndividualStep1Start,
    (payload: Applicant) => payload,
  );
  /**
   * The phone goes along with the code because the epic builds the second request from this
   * payload alone, not from what step 1 left in the state.
   */
  registrationIndividualStep2Start = (payload: { code: string; phone: string }) =>
    ({ type: SelfPurchaseActions.RegistrationIndividualStep2Start, payload }) as const;
  getListAvailablePlansStart = () => ({ type: SelfPurchaseActions.GetListAvailablePlansStart }) as const;
  registerCustomerStart = sentOnce(
    SelfPurchaseActions.RegisterCustomerStart,
    (payload: { leadId: string; planId: string }) => payload,
  );
  getDidNumbersFree = (payload: FreeNumbersRequest) =>
    ({ type: SelfPurchaseActions.GetDidNumbersFree, payload }) as const;
  getRegionDictionary = () => ({ type: SelfPurchaseActions.GetRegionDictionary }) as const;
  /**
   * Despite its plural name, didNumbers takes a single DidNumber, not an array.
   */
  addDidNumbers = sentOnce(
    SelfPurchaseActions.AddDidNumbers,
    (payload: { productId: string; didNumbers: DidNumber; leadId: string }) => payload,
  );
  /** The application was closed before the new customer had come to the end. */
  resumeRegistration = (payload: BillingClient) =>
    ({ type: SelfPurchaseActions.ResumeRegistration, payload }) as const;
  /** The new customer has come to the end: from now on he uses the application like any other. */
  endRegistration = () => ({ type: SelfPurchaseActions.EndRegistration }) as const;
}

export const selfPurchaseAC = new SelfPurchaseActionCreator();
