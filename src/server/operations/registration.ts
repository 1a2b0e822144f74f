/*
 * Builds the server operations of a sign-up: registering a company, registering a person in two
 * steps with a code, listing plans, creating the customer, and searching for and adding a phone
 * number. A query function writes the document, and its options function pairs that with a loader,
 * a contract for the answer and, where needed, a mapper into the store. The steps are linked by
 * values the caller carries along: registration yields a leadId, which customer creation and the
 * number choice take as input. Nothing here enforces that order.
 */
import { authAC } from '@/store/actionCreatorIndex';
import type { FreeNumbersRequest } from '@/store/selfPurchase/actions';
import { getFormattedPhoneForApi } from '@/texts/format';
import {
  addDidNumbersLoader,
  getRegionDictionaryLoader,
  listAvailablePlansLoader,
  registerCustomerLoader,
  registrationIndividualStep1StartLoader,
  registrationIndividualStep2StartLoader,
  registrationLegalEntityStartLoader,
} from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { contract, errorFields, list, number, outcome, record, required, text } from './contract';
import { field, ifGiven, mutation, num, query, str } from './document';
import type { DidNumber, RegistrationCustomerResult } from './models';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

/**
 * The phone may be in the form the user sees; the queries pass it through getFormattedPhoneForApi
 * themselves, so callers needn't convert it first.
 */
interface Applicant {
  name: string;
  phone: string;
  email: string;
}

export const registrationLegalEntityQuery = ({
  name,
  company,
  phone,
  email,
}: Applicant & { company: string }) =>
  query(
    field(
      'registrationLegalEntity',
      { name, company, phone: getFormattedPhoneForApi(phone), email },
      `leadId ${OUTCOME_BY_FIELD}`,
    ),
  );

/**
 * The leadId is required by the contract, since the later steps can't be built without it.
 */
export const registrationLegalEnityQueryOption = (
  applicant: Applicant & { company: string },
): QueryOptions => ({
  query: registrationLegalEntityQuery(applicant),
  resultKey: 'registrationLegalEntity',
  loader: registrationLegalEntityStartLoader,
  validationModel: contract({ ...outcome, errorFields, leadId: required(text) }),
});

/** The server answers with an SMS code; asking again sends a new one. */
export const registrationIndividualStep1Query = ({ name, phone, email }: Applicant) =>
  query(
    field(
      'registrationIndividualStep1',
      { name, phone: getFormattedPhoneForApi(phone), email },
      `delay ${OUTCOME_BY_FIELD}`,
    ),
  );

/**
 * The delay isn't marked as required, unlike the leadId of a company's registration.
 */
export const registrationIndividualStep1QueryOption = (applicant: Applicant): QueryOptions => ({
  query: registrationIndividualStep1Query(applicant),
  resultKey: 'registrationIndividualStep1',
  loader: registrationIndividualStep1StartLoader,
  validationModel: contract({ ...outcome, errorFields, delay: number }),
  // Only the delay goes to the store; status and errorFields are checked by the contract but not
  // kept.
  dataMapper: (_state, { registrationIndividualStep1: { delay } }) => ({
    registrationIndividualStep1: { delay },
  }),
});

interface CodeConfirmation {
  phone: string;
  code: string;
}

/**
 * The phone is formatted in the same way as in the first step, so both steps name the same number
 * to the server.
 */
export const registrationIndividualStep2Query = ({ phone, code }: CodeConfirmation) =>
  query(
    field(
      'registrationIndividualStep2',
      { phone: getFormattedPhoneForApi(phone), code },
      `delay leadId ${OUTCOME_BY_FIELD}`,
    ),
  );

/**
 * Here leadId isn't required, so an answer without one can still pass the contract.
 */
export const registrationIndividualStep2QueryOption = (confirmation: CodeConfirmation): QueryOptions => ({
  query: registrationIndividualStep2Query(confirmation),
  resultKey: 'registrationIndividualStep2',
  loader: registrationIndividualStep2StartLoader,
  validationModel: contract({ ...outcome, errorFields, delay: number, leadId: text }),
  // Unlike the first step, status and errorFields are stored too, so a reader of the store can
  // tell a refused code from an accepted one and look for leadId accordingly.
  dataMapper: (_state, { registrationIndividualStep2: { status, delay, leadId, errorFields } }) => ({
    registrationIndividualStep2: { status, delay, leadId, errorFields },
  }),
});

export const getListAvailablePlansQuery = () =>
  query(
    field(
      'getListAvailablePlans',
      {},
      `listPlans {
        planInfo { planId planName planFee planText }
        tariffInfo { tariffName tariffFee tariffText1 tariffText2 }
      } ${OUTCOME_BY_FIELD}`,
    ),
  );

/**
 * At least one plan must come back: an empty listPlans fails the contract, so a screen that reads
 * listAvailablePlans from this answer has something to offer.
 */
export const getListAvailablePlansQueryOption = (): QueryOptions => ({
  query: getListAvailablePlansQuery(),
  resultKey: 'getListAvailablePlans',
  loader: listAvailablePlansLoader,
  validationModel: contract({
    ...outcome,
    errorFields,
    listPlans: required(
      list(
        record({
          planInfo: record({ planId: text, planName: text, planFee: number, planText: text }),
          tariffInfo: record({ tariffName: text, tariffFee: number, tariffText1: text, tariffText2: text }),
        }),
        { min: 1 },
      ),
    ),
  }),
  dataMapper: (_state, { getListAvailablePlans: { listPlans } }) => ({ listAvailablePlans: { listPlans } }),
});

interface CustomerCreation {
  leadId: string;
  planId: string;
}

export const registerCustomerQuery = ({ leadId, planId }: CustomerCreation) =>
  query(
    field(
      'registrationCreateCustomer',
      { leadId, planId },
      `${OUTCOME} authToken refreshToken billingClient { accountId productId customerId }`,
    ),
  );

/**
 * Creates the customer and hands the new tokens on. The contract demands both tokens and the three
 * billing ids, because the stored result is used as a whole.
 */
export const registerCustomerQueryOptions = (customer: CustomerCreation): QueryOptions => ({
  query: registerCustomerQuery(customer),
  resultKey: 'registrationCreateCustomer',
  loader: registerCustomerLoader,
  validationModel: contract({
    ...outcome,
    authToken: required(text),
    refreshToken: required(text),
    billingClient: record({
      accountId: required(text),
      productId: required(text),
      customerId: required(text),
    }),
  }),
  // Status and details are left out, so the stored result holds just the tokens and the billing
  // client.
  dataMapper: (
    _state,
    { registrationCreateCustomer: { authToken, refreshToken, billingClient } },
  ): { registrationCustomerResult: RegistrationCustomerResult } => ({
    registrationCustomerResult: { authToken, refreshToken, billingClient },
  }),
  // This reads the key that the mapper above returns, not the server's field name; renaming
  // registrationCustomerResult means changing both places.
  successActionCreator: ({ registrationCustomerResult }) =>
    authAC.setRegistrationToken(registrationCustomerResult),
});

/**
 * Loosens the store's request type: the prefix becomes optional, so a search can go by postfix, by
 * rating or by neither.
 */
type FreeNumbersSearch = Omit<FreeNumbersRequest, 'didPrefix'> & {
  didPrefix?: string;
  didPostfix?: string;
  limit?: number;
  offset?: number;
};

/**
 * Values that aren't given are left out of the query, and for the rating and the offset a zero
 * counts as not given. With productId '1' and beautyRating, offset and limit all 0, the arguments
 * are product_id '1', limit 100 and withDidNumberServices false.
 */
export const getDidNumbersFreeQuery = ({
  productId,
  didPrefix,
  didPostfix,
  beautyRating,
  limit,
  offset,
}: Omit<FreeNumbersSearch, 'loader'>) =>
  query(
    field(
      'getDidNumbersFree',
      {
        product_id: str(productId),
        didPrefix: ifGiven(str, didPrefix),
        didPostfix: ifGiven(str, didPostfix),
        beautyRating: ifGiven(num, beautyRating),
        limit: num(limit || 100),
        offset: ifGiven(num, offset),
        withDidNumberServices: false,
      },
      `${OUTCOME_BY_FIELD} didNumbers {
        didSerial didNumber didPrefix numFormated beautyRating beautyRatingString installCost abonCost
        didStat abonentId provRegionId abonPeriod providedId numCategory
      }`,
    ),
  );

/**
 * Built once and shared by the searches, as it doesn't depend on the loader or on what is searched
 * for. The numeric fields are required, yet zero is a valid value, for instance for a number that
 * costs nothing to install.
 */
const freeNumbersContract = contract({
  ...outcome,
  errorFields,
  didNumbers: list(
    record({
      didNumber: required(text),
      // A number that can't be shown is left out below instead of failing the search.
      numFormated: text,
      beautyRating: required(number),
      beautyRatingString: required(text),
      installCost: required(number),
      abonCost: required(number),
      didSerial: required(number),
      numCategory: required(number),
      didStat: required(number),
      provRegionId: required(number),
      providedId: required(number),
    }),
  ),
});

/**
 * The loader does double duty: it marks the request's progress and its key names the list in the
 * store. Two searches with different loaders therefore keep separate results, while a repeated
 * search with the same loader overwrites its own.
 */
export const getDidNumbersFreeQueryOptions = ({ loader, ...search }: FreeNumbersSearch): QueryOptions => ({
  query: getDidNumbersFreeQuery(search),
  resultKey: 'getDidNumbersFree',
  loader,
  validationModel: freeNumbersContract,
  // The earlier lists are spread first so that the new one wins under its key. With lists stored
  // under a and b and a loader whose key is b, a stays as it was and b is replaced.
  dataMapper: ({ graphAPI }, { getDidNumbersFree }) => {
    // An answer without a list counts as an empty one, which clears what this loader's key held
    // before.
    const didNumbers: DidNumber[] = getDidNumbersFree.didNumbers ?? [];
    return {
      didNumbersFee: {
        ...graphAPI.data.didNumbersFee,
        [loader.key]: didNumbers.filter(({ numFormated }) => Boolean(numFormated)),
      },
    };
  },
});

export const getRegionDictionaryQuery = () =>
  query(field('getRegionDictionary', {}, `${OUTCOME_BY_FIELD} dictionary { region_name did_prefix }`));

/**
 * Fetches the regions with their dialling prefixes. Both fields of a row are required, as a region
 * is of no use to a prefix search without its prefix.
 */
export const getRegionDictionaryQueryOptions = (): QueryOptions => ({
  query: getRegionDictionaryQuery(),
  resultKey: 'getRegionDictionary',
  loader: getRegionDictionaryLoader,
  validationModel: contract({
    ...outcome,
    dictionary: list(record({ region_name: required(text), did_prefix: required(text) })),
  }),
  dataMapper: (_state, { getRegionDictionary }) => ({ regionDidDictionary: getRegionDictionary.dictionary }),
});

/**
 * Despite its plural name, didNumbers holds one chosen number, a whole row from an earlier search.
 */
interface NumberChoice {
  productId: string;
  didNumbers: DidNumber;
  leadId: string;
}

/**
 * Wraps the single choice in a list, as the server's argument takes several. The fields are picked
 * by hand rather than spread, so costs and other parts of the row aren't sent back.
 */
export const addDidNumbersQuery = ({ productId, didNumbers: chosen, leadId }: NumberChoice) =>
  mutation(
    field(
      'addDidNumbers',
      {
        product_id: str(productId),
        didNumbers: [
          {
            didSerial: num(chosen.didSerial),
            didNumber: str(chosen.didNumber),
            numFormated: str(chosen.numFormated),
            beautyRating: num(chosen.beautyRating),
            numCategory: num(chosen.numCategory),
            didStat: num(chosen.didStat),
            provRegionId: num(chosen.provRegionId),
            // The server gives and takes this one under two names.
            providerId: num(chosen.providedId),
          },
        ],
        lead_id: str(leadId),
      },
      `${OUTCOME_BY_FIELD} didNumbers { didNumber code }`,
    ),
  );

export const addDidNumbersQueryOptions = (choice: NumberChoice): QueryOptions => ({
  query: addDidNumbersQuery(choice),
  resultKey: 'addDidNumbers',
  loader: addDidNumbersLoader,
  validationModel: contract(outcome),
});
