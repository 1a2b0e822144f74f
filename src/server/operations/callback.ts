/*
 * Builds the options for reading a product's callback status and for ordering a callback. The
 * order carries both numbers as quoted texts, so a leading plus or zero survives. Its success
 * action is created together with the options, from the same request, and hands the form's values
 * to the history store.
 */
import { historyAC } from '@/store/actionCreatorIndex';
import type { ProductLoad } from '@/store/base/payloads';
import type { CallbackRequest } from '@/store/history/actions';
import { checkDigitsOnly, maskKnownNumber } from '@/texts/format';
import type { QueryOptions } from '../requestOptions';
import { field, mutation, num, query, str } from './document';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

export const getCallbackServiceStatusQueryOptions = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: query(
    field('getCallbackServiceStatus', { product_id: productId }, `callbackServiceStatus ${OUTCOME}`),
  ),
  resultKey: 'getCallbackServiceStatus',
  loader,
  // The whole answer is stored, so the status text sits one level deeper, under the same name,
  // beside the outcome fields.
  dataMapper: (_state, { getCallbackServiceStatus }) => ({ callbackServiceStatus: getCallbackServiceStatus }),
});

/**
 * Only what checkDigitsOnly accepts goes through maskKnownNumber; other text is remembered as
 * typed.
 */
const toRemembered = (callbackTo: string) =>
  checkDigitsOnly(callbackTo) ? maskKnownNumber(callbackTo) : callbackTo;

/** Asks the exchange to call both numbers and connect them. */
export const placeCallbackRequestQueryOptions = ({
  productId,
  callTo,
  callbackTo,
  saveCallbackTo,
  loader,
}: CallbackRequest): QueryOptions => ({
  query: mutation(
    field(
      'placeCallbackRequest',
      { product_id: num(productId), call_to: str(callTo), callback_to: str(callbackTo) },
      OUTCOME_BY_FIELD,
    ),
  ),
  resultKey: 'placeCallbackRequest',
  loader,
  onSuccessActions: [
    historyAC.saveFormPlaceCallbackRequest({
      phoneCallbackTo: saveCallbackTo ? toRemembered(callbackTo) : '',
      checkedSaveCallbackTo: saveCallbackTo,
      productId,
    }),
  ],
});
