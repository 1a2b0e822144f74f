import type { SpeechToTextServices } from '@/store/account/actions';
import type { ProductLoad } from '@/store/base/payloads';
import type { QueryOptions } from '../requestOptions';
import { field, ifGiven, mutation, num, query } from './document';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

export const getSpeechToTextServiceStateQuery = (productId: string) =>
  query(
    field(
      'getSpeechToTextServiceState',
      { product_id: num(productId) },
      `${OUTCOME_BY_FIELD} speechAnltService {
        SPEECH_ANLT_PAY1 { status price_month }
        SPEECH_ANLT_PAY2 { status price_minute limit_minutes }
        SPEECH_ANLT_TEXTS { status price_month }
        SPEECH_ANLT_DEMO SPEECH_ANLT_EX SPEECH_ANLT_IN_OUT SPEECH_IVR_RCG CALL_REC
      }`,
    ),
  );

export const getSpeechToTextServiceQuery = getSpeechToTextServiceStateQuery;

export const getSpeechToTextServiceQueryOption = ({ productId, loader }: ProductLoad): QueryOptions => ({
  query: getSpeechToTextServiceQuery(productId),
  resultKey: 'getSpeechToTextService',
  loader,
});

/** Keeps to its own key, so that it can travel in one document with other queries. */
export const getSpeechToTextServiceStateQueryOptions = ({
  productId,
  loader,
}: ProductLoad): QueryOptions => ({
  query: getSpeechToTextServiceStateQuery(productId),
  loader,
  dataMapper: (_state, { getSpeechToTextServiceState }) => ({ getSpeechToTextServiceState }),
});

export const setSpeechToTextServiceQuery = ({
  productId,
  speechAnalytic,
  speechAnalytic2,
  speechAnalyticText,
  limit,
}: { productId: string } & SpeechToTextServices) =>
  mutation(
    field(
      'switchSpeechToText',
      {
        product_id: num(productId),
        SPEECH_ANLT_PAY1: speechAnalytic,
        SPEECH_ANLT_PAY2: speechAnalytic2,
        SPEECH_ANLT_TEXTS: speechAnalyticText,
        limit_minutes: ifGiven(num, limit),
      },
      `${OUTCOME} speechToTextServices { SPEECH_ANLT_PAY1 SPEECH_ANLT_PAY2 SPEECH_ANLT_TEXTS }`,
    ),
  );

export const setSpeechToTextServiceQueryOption = ({
  loader,
  ...change
}: ProductLoad & SpeechToTextServices): QueryOptions => ({
  query: setSpeechToTextServiceQuery(change),
  resultKey: 'switchSpeechToText',
  loader,
  dataMapper: (_state, { switchSpeechToText }) => ({ switchSpeechToText }),
});
