/*
 * Builds the operations that fill in a new customer's details: addresses, passport data and the
 * acceptance of agreements. The address and agreement operations write their arguments into the
 * query itself, while the passport operation declares variables so that files can travel beside
 * the values. The contracts for the address and the passport describe the answer one level higher,
 * with the server's field name inside, because their resultKey differs from that field. The
 * agreements are fetched first, and the ids found there are what a caller passes back to accept
 * them.
 */
import type { AddressData, AgreementsAcceptance, PassportData } from '@/store/selfPurchase/actions';
import {
  selfPurchaseGetAgreementsLoader,
  selfPurchaseSetAgreementsLoader,
  selfPurchaseUpdateAddressDataLoader,
  selfPurchaseUpdateBillingDataLoader,
  selfPurchaseUpdatePassportDataLoader,
} from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { contract, outcome, record, required, text } from './contract';
import { field, listOf, num, query, str, withVariables, word } from './document';
import { EAddressTypes } from './models';
import { OUTCOME_BY_FIELD } from './selections';

/**
 * Only the customer and the address type are mandatory; locality and district are added to what
 * the store's type knows.
 */
type Address = Pick<AddressData, 'customerId' | 'addressType'> &
  Partial<AddressData> & { locality?: string; district?: string };

/**
 * These names serve both as properties of the address and as argument names, so a new part must be
 * spelled the same on both sides.
 */
const ADDRESS_PARTS = [
  'zipCode',
  'region',
  'city',
  'locality',
  'district',
  'street',
  'house',
  'building',
  'flat',
] as const;

/**
 * Every listed part is sent, with an empty string for a missing one. An address with only city
 * 'Орёл' therefore goes out with flat, street and the others as ''.
 */
export const selfPurchaseUpdateAddressDataQuery = (address: Address) =>
  query(
    field(
      'registrationUpdateAddressData',
      {
        customerId: num(address.customerId),
        addressType: word(address.addressType),
        addressId: str(address.addressId ?? ''),
        countryCode: word('RU'),
        ...Object.fromEntries(ADDRESS_PARTS.map((part) => [part, address[part] ?? ''])),
      },
      `addressId ${OUTCOME_BY_FIELD}`,
    ),
  );

/** Under which key the outcome of an address is kept. */
const ADDRESS_KEYS: Partial<Record<EAddressTypes, string>> = {
  [EAddressTypes.ADDRESS]: 'registrationUpdateAddressData',
  [EAddressTypes.BILL_TO]: 'registrationUpdateBillingData',
};

export const selfPurchaseUpdateAddressDataQueryOption = (address: Address): QueryOptions => {
  // Undefined for an address type that the table doesn't list.
  const key = ADDRESS_KEYS[address.addressType];
  return {
    query: selfPurchaseUpdateAddressDataQuery(address),
    resultKey: 'selfPurchaseUpdateAddressData',
    loader:
      address.addressType === EAddressTypes.ADDRESS
        ? selfPurchaseUpdateAddressDataLoader
        : selfPurchaseUpdateBillingDataLoader,
    validationModel: contract({
      registrationUpdateAddressData: record({ ...outcome, addressId: required(text) }),
    }),
    // The server answers under one field for both types, so the outcome is moved to the key of its
    // type. For BILL_TO, { status: 1000, addressId: '5' } lands under
    // registrationUpdateBillingData. A type without a key stores nothing.
    dataMapper: (_state, { registrationUpdateAddressData }) =>
      key ? { [key]: registrationUpdateAddressData } : {},
  };
};

/**
 * The variable names declared here must match the keys of the JSON built in the options below.
 * Only files may be null; the other variables are mandatory.
 */
export const selfPurchaseUpdatePassportDataQuery = () =>
  withVariables(
    'query',
    'registrationUpdatePassportData',
    {
      accountId: 'ID!',
      psptSeries: 'String!',
      psptNumber: 'String!',
      psptIssueBy: 'String!',
      psptIssueDate: 'String!',
      psptIssueCode: 'String!',
      files: '[Upload!]',
    },
    OUTCOME_BY_FIELD,
  );

/**
 * Taking file out of the rest keeps it away from JSON.stringify, which can't carry a file's
 * contents; the list goes along separately as files.
 */
export const selfPurchaseUpdatePassportDataQueryOption = ({
  file,
  ...passport
}: PassportData): QueryOptions => ({
  query: selfPurchaseUpdatePassportDataQuery(),
  variables: JSON.stringify(passport),
  files: file,
  resultKey: 'selfPurchaseUpdatePassportData',
  loader: selfPurchaseUpdatePassportDataLoader,
  validationModel: contract({ registrationUpdatePassportData: record(outcome) }),
});

interface AgreementsOwner {
  accountId: string;
  customerId: string;
}

/**
 * The useOffer argument is fixed to false for this request, although the same field is also read
 * back for each agreement.
 */
export const registrationGetAgreementsQuery = ({ accountId, customerId }: AgreementsOwner) =>
  query(
    field(
      'registrationGetAgreements',
      { accountId: str(accountId), useOffer: false, customerId: str(customerId) },
      `agreementsData {
        agreementId agreementNumber agreementBeginDate agreementEndDate statusId customerId
        providerLicenceId providerPlanId useOffer acceptanceDate acceptanceIp provPersonName fileId
        phoneNumbers providerCode agreementNeedAccept agreementUrl
        detailsNeedAccept {
          agreementId detailId detailNumber detailBeginDate didNumber statusId fileId detailType
        }
      } ${OUTCOME_BY_FIELD}`,
    ),
  );

export const registrationGetAgreementsQueryOptions = (owner: AgreementsOwner): QueryOptions => ({
  query: registrationGetAgreementsQuery(owner),
  resultKey: 'registrationGetAgreements',
  loader: selfPurchaseGetAgreementsLoader,
  validationModel: contract(outcome),
  // The answer is stored whole, so readers find the agreements one level down, under
  // registrationGetAgreements.
  dataMapper: (_state, data) => ({ selfPurchaseGetAgreements: data }),
});

type Acceptance = AgreementsAcceptance & { detailIds?: string[] };

/**
 * An empty detailIds is treated like a missing one and becomes undefined instead of an empty list.
 * The agreementIds have no such fallback and are always listed.
 */
export const registrationSetAgreementsQuery = ({
  accountId,
  agreementIds,
  detailIds,
  acceptanceIp,
  offerAccepted,
}: Acceptance) =>
  query(
    field(
      'registrationSetAgreements',
      {
        account_id: str(accountId),
        agreementIds: listOf(num, agreementIds),
        detailIds: detailIds?.length ? listOf(num, detailIds) : undefined,
        acceptanceIp,
        offerAccepted,
      },
      OUTCOME_BY_FIELD,
    ),
  );

export const registrationSetAgreementsQueryOptions = (acceptance: Acceptance): QueryOptions => ({
  query: registrationSetAgreementsQuery(acceptance),
  resultKey: 'registrationSetAgreements',
  loader: selfPurchaseSetAgreementsLoader,
  validationModel: contract(outcome),
});
