import { refusalWords } from '@/store/requests/refusalWords';
import texts from '@/texts/catalogue';
import { rootFieldOf } from '../operations/document';
import type { AnswerData, QueryOptions } from '../requestOptions';

const SUCCESS = 1000;
const SMS_CODE_NOT_VALID = 3247;
const REPORT_REQUESTED = 'request';
const ACCEPTED: readonly unknown[] = [SUCCESS, SMS_CODE_NOT_VALID, REPORT_REQUESTED];

type Checked = Pick<QueryOptions, 'resultKey'>;
type Answered = Pick<QueryOptions, 'resultKey' | 'query'>;

const resultOf = (data: AnswerData, { resultKey }: Checked) => (resultKey ? data[resultKey] : undefined);

const hasErrorFields = (result?: AnswerData | null) =>
  Array.isArray(result?.errorFields) && result.errorFields.length > 0;

/** True when the result reports a failure. A wrong SMS code is an answer, not a failure. */
export function checkGraphApiErrorByResultKey(data: AnswerData, options: Checked): boolean {
  const result = resultOf(data, options);
  if (result?.status && !ACCEPTED.includes(result.status)) return true;
  return hasErrorFields(result) && result?.status !== SMS_CODE_NOT_VALID;
}

/** What the screen gets to show: the refused fields, the server's own words or its code. */
export function getGraphApiErrorTextByResultKey(data: AnswerData, options: Checked): unknown {
  const result = resultOf(data, options);
  if (hasErrorFields(result)) return result?.errorFields;
  const details = result?.details;
  return (typeof details === 'string' && details) || result?.status || texts.api.checkGraphAPIResponseErrors;
}

export const getRefusalWords = (data: AnswerData, { resultKey, query }: Answered) =>
  refusalWords(data[resultKey ?? rootFieldOf(query)]?.details);
