/*
 * Builds the queries and options for reading, switching and editing the black list of a product. A
 * load sorts the numbers and adds an index of them by normalised number. Updating and removing an
 * entry both dispatch the same success action, which takes the entry out of the stored list, so an
 * updated entry comes back with the next load. Loaders are created here, but the option builders
 * take theirs from the caller.
 */
import { IVRAC } from '@/store/actionCreatorIndex';
import type { ProductLoad } from '@/store/base/payloads';
import type { BlackListRemoval, BlackListRequest } from '@/store/IVR/actions';
import { toOnlyDigits, toSeven } from '@/texts/format';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { block, field, ifGiven, mutation, num, query, str, word } from './document';
import { type BlackListNumber, type BlackWhiteListInfo, IBlackListNumberType } from './models';
import { compareBlackListNumbers } from './numberSorting';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

/**
 * These instances are created once on import, so all importers share the same objects.
 */
export const blackListLoader = new Loader(ILoaderName.LoadBlackList);
export const removeNumberFromBlackListLoader = new Loader(ILoaderName.RemoveNumberFromBlackList);
export const setAllowUnknownNumberLoader = new Loader(ILoaderName.SetAllowUnknownNumber);
export const enableBlackWhiteListLoader = new Loader(ILoaderName.EnableBlackWhiteList);

const BLACK = word('black');

/**
 * Enabling and disabling differ in the mutation name alone. The options below repeat that name as
 * resultKey, so the two must change together.
 */
const switchQuery = (name: string, productId: string) =>
  mutation(field(name, { product_id: num(productId) }, OUTCOME));

export const enableBlackWhiteListQuery = (productId: string) =>
  switchQuery('enableBlackWhiteList', productId);

export const disableBlackWhiteListQuery = (productId: string) =>
  switchQuery('disableBlackWhiteList', productId);

export const enableBlackWhiteListQueryOption = (productId: string, loader: Loader): QueryOptions => ({
  query: enableBlackWhiteListQuery(productId),
  resultKey: 'enableBlackWhiteList',
  loader,
});

export const disableBlackWhiteListQueryOption = (productId: string, loader: Loader): QueryOptions => ({
  query: disableBlackWhiteListQuery(productId),
  resultKey: 'disableBlackWhiteList',
  loader,
});

export const loadBlackListQuery = (productId: string) =>
  query(
    field(
      'blackWhiteListInfo',
      { product_id: productId },
      'active black { allow_unknown_number list_numbers { number_id number_type number comment } }',
    ),
  );

/**
 * A SIP number is kept as it stands, since stripping it to digits could destroy it. Other numbers
 * are reduced to digits and passed through toSeven, so a lookup in objectNumbers must normalise
 * its number the same way.
 */
const toKey = ({ number, number_type }: BlackListNumber) =>
  number_type === IBlackListNumberType.sip ? String(number) : toSeven(toOnlyDigits(number));

const withNumbersByKey = (info: BlackWhiteListInfo): BlackWhiteListInfo => {
  const numbers = info.black?.list_numbers;
  // Without a list there is nothing to sort or index, so the info is returned untouched and has no
  // objectNumbers added.
  if (!Array.isArray(numbers)) {
    return info;
  }
  // The copy matters because sort works in place and would otherwise reorder the array inside the
  // server's answer.
  const list_numbers = [...numbers].sort(compareBlackListNumbers);
  // An entry without a number stays in list_numbers but gets no key. If two entries come to the
  // same key, the later one in sorted order wins in objectNumbers, while both stay in the list.
  const keyed = list_numbers.filter(({ number }) => Boolean(number));
  return {
    ...info,
    black: {
      ...info.black,
      list_numbers,
      objectNumbers: Object.fromEntries(keyed.map((entry) => [toKey(entry), entry])),
    },
  };
};

export const loadBlackListQueryOptions = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: loadBlackListQuery(productId),
  loader,
  // The key is returned even when the server has no info; its value is then undefined, and
  // withNumbersByKey is never given a null.
  dataMapper: (_state, { blackWhiteListInfo }) => ({
    blackWhiteListInfo: blackWhiteListInfo ? withNumbersByKey(blackWhiteListInfo) : undefined,
  }),
});

/**
 * Makes the comment optional for adding and updating; both pass it through ifGiven, which applies
 * block to a comment that is there.
 */
type NumberRequest = Omit<BlackListRequest, 'comment'> & { comment?: string };

/**
 * The selection asks for the number_id of the new entry besides the outcome. Unlike the update and
 * the removal, this builder sets no success action.
 */
export const addNumberToBlackWhiteListQueryOptions = ({
  productId,
  number,
  comment,
  loader,
  type,
}: NumberRequest): QueryOptions => ({
  query: mutation(
    field(
      'addNumberIntoBlackWhiteList',
      {
        product_id: num(productId),
        list_type: BLACK,
        number_type: str(type),
        comment: ifGiven(block, comment),
        number,
      },
      `number { number_id } ${OUTCOME_BY_FIELD}`,
    ),
  ),
  resultKey: 'addNumberIntoBlackWhiteList',
  loader,
});

/** The changed entry leaves the stored list until the next load. */
export const updateNumberToBlackWhiteListQueryOptions = (
  request: NumberRequest & { numberId: string },
): QueryOptions => ({
  query: mutation(
    field(
      'updateNumberIntoBlackWhiteList',
      {
        product_id: num(request.productId),
        number_id: num(request.numberId),
        number_type: str(request.type),
        comment: ifGiven(block, request.comment),
        number: request.number,
      },
      `number { number_id number_type number comment } ${OUTCOME_BY_FIELD}`,
    ),
  ),
  resultKey: 'updateNumberIntoBlackWhiteList',
  loader: request.loader,
  onSuccessActions: [IVRAC.removeNumberFromBlackListSuccess(request)],
});

/**
 * The entry is found by number_id, and the list is named explicitly as black. The whole request
 * travels in the success action, so the store learns which product and entry it concerns.
 */
export const removeNumberFromBlackListQueryOptions = (request: BlackListRemoval): QueryOptions => ({
  query: mutation(
    field(
      'removeNumberFromBlackWhiteList',
      { product_id: num(request.productId), number_id: num(request.numberId), list_type: BLACK },
      OUTCOME,
    ),
  ),
  resultKey: 'removeNumberFromBlackWhiteList',
  loader: request.loader,
  onSuccessActions: [IVRAC.removeNumberFromBlackListSuccess(request)],
});

/** Lets calls without caller identification through, or stops them. */
export const setAllowUnknownNumberQueryOptions = ({
  productId,
  allowUnknownNumber,
  loader,
}: ProductLoad & { allowUnknownNumber: boolean }): QueryOptions => ({
  query: mutation(
    field(
      'changeBlackWhiteListMode',
      { product_id: str(productId), allow_unknown_number: allowUnknownNumber, list_type_to: BLACK },
      OUTCOME,
    ),
  ),
  resultKey: 'changeBlackWhiteListMode',
  loader,
});
