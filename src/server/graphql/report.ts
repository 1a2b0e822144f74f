import {
  delayWhen,
  EMPTY,
  expand,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  take,
  throwError,
  timeout,
  timer,
} from 'rxjs';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { PATIENT_LIMIT_MS } from '../http/createHttpClient';
import { getMonthCostsLoader } from '../loaders';
import type { AnswerData, CycleOptions } from '../requestOptions';

const HASH_LIMIT_MS = 180_000;
const SUCCESS = 1000;

interface ReportResult {
  status?: number | string | null;
  errorCode?: string | null;
  data?: unknown;
}

interface Surroundings {
  send: (query: string, silenceLimit?: number) => Observable<AnswerData>;
  state: () => RootState;
}

/** How long the poll after the n-th keeps back the next one: the longer a report takes, the calmer we ask. */
export function getDelay(n: number): number {
  if (n > 20) return 2500;
  if (n > 10) return 1500;
  return n > 3 ? 1000 : 500;
}

const isReady = (result?: ReportResult) => result?.status === 'complete' || result?.status === SUCCESS;
const isFailed = (result?: ReportResult) => !result?.status || result.status === 'error';

function failureText(errorCode?: string | null): string {
  const known: Record<string, string> = texts.api.errors;
  return (errorCode && known[errorCode]) || texts.api.mainError;
}

/** The days of a month are asked for only while that month is open. */
function isMonthClosed({ stateKey, loader }: CycleOptions, { costs }: RootState): boolean {
  return stateKey === 'costsByMonth' && loader?.key !== getMonthCostsLoader(costs.openedCost ?? '').key;
}

/** What the store will hold: the new rows alone, joined to the stored ones, or as the report merges them. */
export function toStoredReport(options: CycleOptions, answer: AnswerData, state: RootState): unknown {
  const { resultKey, stateKey, dataMapper, extraData } = options;
  const result: ReportResult = answer[resultKey];
  const stored = (state.graphAPI.data as unknown as Record<string, AnswerData | null>)[stateKey];
  const storedList = stored?.[resultKey]?.data;
  const isLastNotEmpty = Array.isArray(result.data) ? result.data.length > 0 : Boolean(result.data);

  if (extraData?.offset) {
    const data = [...(storedList ?? []), ...((result.data as unknown[] | null) ?? [])];
    return { ...answer, [resultKey]: { ...result, data }, isLastNotEmpty, ...extraData };
  }
  if (dataMapper) {
    return { [resultKey]: { data: dataMapper(storedList, result.data) }, isLastNotEmpty, ...extraData };
  }
  return { ...answer, ...extraData };
}

/** Asks for a report, polls until it is ready and gives what to store under its key. */
export function runReport(
  options: CycleOptions,
  { send, state }: Surroundings,
): Observable<Record<string, unknown>> {
  const { hashRequest, mapperRequest, resultKey, stateKey } = options;

  return send(hashRequest, PATIENT_LIMIT_MS).pipe(
    timeout({ each: HASH_LIMIT_MS, with: () => throwError(() => texts.api.errors['time-limit']) }),
    mergeMap((hash) => {
      if (!Object.values(hash ?? {}).some(Boolean)) throw texts.api.mainError;
      const resultQuery = mapperRequest(hash);
      const poll = (n: number, pause: number) =>
        send(resultQuery).pipe(
          map((answer) => ({ n, answer, result: answer?.[resultKey] as ReportResult | undefined })),
          // Only the next question waits: what the report has come to is told at once.
          delayWhen(({ result }) => (isReady(result) || isFailed(result) ? of(0) : timer(pause))),
        );

      return poll(0, 0).pipe(
        expand(({ n, result }) => {
          if (isReady(result)) return EMPTY;
          if (isMonthClosed(options, state())) throw texts.api.stop;
          if (isFailed(result)) throw failureText(result?.errorCode);
          return poll(n + 1, getDelay(n));
        }),
      );
    }),
    filter(({ result }) => isReady(result)),
    take(1),
    map(({ answer }) => ({ [stateKey]: toStoredReport(options, answer, state()) })),
  );
}
