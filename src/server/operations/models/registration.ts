/*
 * Describes what passes through the sign-up of a customer: the code request and its confirmation,
 * the offered plan, the first tokens, the choice of a number, addresses, and the agreements to
 * accept. The identifiers tie the steps together, such as the account, product and customer ids
 * that come with the tokens. Nearly all agreement fields may be missing or null, so readers have
 * to check them.
 */
import type { ErrorField, OperationResult, ResultStatus } from './common';

export interface RegistrationStep1 {
  /** Seconds before a new code may be asked for. */
  delay?: number | null;
}

/**
 * Only the status is certain to be there. A reader must allow for a missing leadId or errorFields
 * whatever the status says, since the type does not link them.
 */
export interface RegistrationStep2 {
  status: ResultStatus;
  delay?: number | null;
  leadId?: string;
  errorFields?: ErrorField[];
}

export interface OfferedPlan {
  planInfo: { planId: string; planName: string; planFee: number; planText: string };
  tariffInfo: { tariffName: string; tariffFee: number; tariffText1: string; tariffText2: string };
}

export interface BillingClient {
  accountId: string;
  productId: string;
  customerId: string;
}

/** The new customer with the first tokens. */
export interface RegistrationCustomerResult {
  /**
   * Both tokens and all three ids of the client are required, so a partial answer does not fit
   * this type.
   */
  authToken: string;
  refreshToken: string;
  billingClient: BillingClient;
}

export interface DidNumber {
  didSerial: number;
  didNumber: string;
  didPrefix?: string | null;
  /** The number as it is shown. */
  numFormated: string;
  beautyRating: number;
  beautyRatingString: string;
  installCost: number;
  abonCost?: number | null;
  didStat: number;
  abonentId?: string | null;
  provRegionId: number;
  abonPeriod?: number | null;
  providedId: number;
  numCategory: number;
}

export interface DidRegion {
  region_name: string;
  did_prefix: string;
}

export enum EAddressTypes {
  /** The registration address. */
  ADDRESS = 'ADDRESS',
  LEGAL = 'LEGAL',
  /** Where paper documents are sent. */
  BILL_TO = 'BILL_TO',
  BRANCH = 'BRANCH',
  DELIVERY_TO = 'DELIVERY_TO',
}

export interface AddressUpdateResult extends OperationResult {
  addressId?: string;
}

export interface AgreementDetail {
  agreementId: string;
  detailId: string;
  detailNumber?: string | null;
  detailBeginDate?: string | null;
  didNumber?: string | null;
  statusId?: string | null;
  fileId?: string | null;
  detailType?: string | null;
}

export interface Agreement {
  agreementId: string;
  agreementNumber?: string | null;
  agreementBeginDate?: string | null;
  agreementEndDate?: string | null;
  statusId?: string | null;
  customerId?: string | null;
  providerLicenceId?: string | null;
  providerPlanId?: string | null;
  useOffer?: number | null;
  acceptanceDate?: string | null;
  acceptanceIp?: string | null;
  provPersonName?: string | null;
  fileId?: string | null;
  phoneNumbers?: string[] | null;
  providerCode?: string | null;
  agreementNeedAccept?: boolean | null;
  agreementUrl?: string | null;
  /**
   * Each detail repeats the agreementId of its agreement and adds its own detailId, so it can be
   * identified even after the lists are flattened.
   */
  detailsNeedAccept?: AgreementDetail[] | null;
}

export interface AgreementsAnswer {
  /**
   * Two levels may be absent: the whole answer, and the list inside it, which may also be null. An
   * empty list is a third case, distinct from both.
   */
  registrationGetAgreements?: OperationResult & { agreementsData?: Agreement[] | null };
}
