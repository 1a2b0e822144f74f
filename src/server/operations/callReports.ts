/*
 * Describes two reports that are fetched in two steps. A first request sends dates, grouping and
 * product and asks for a hash; mapperRequest then turns that answer into a second query, which
 * reads the rows under the hash and the same product id. Both builders share toArguments, so the
 * reports differ in their fields, state key and loader but not in what is asked. The chosen period
 * takes no part in the queries and travels only in extraData.
 */
import { ILoaderName, Loader } from '../loaders';
import type { CycleOptions } from '../requestOptions';
import { cycle, field, num, query, str, word } from './document';

interface ResultRequest {
  hash: string;
  productId: string | number;
}

interface CallsReportRequest {
  /** "DD.MM.YYYY" */
  startDate: string;
  endDate: string;
  periodGroup: string;
  productId: string;
  /** The period that was chosen. */
  period?: string;
}

export const callsQuery = ({ hash, productId }: ResultRequest) =>
  query(
    field(
      'callMonitoringResult',
      { hash, product_id: productId },
      'status errorCode data { inb_succ_cnt inb_fail_cnt period }',
    ),
  );

export const missedQuery = ({ hash, productId }: ResultRequest) =>
  query(
    field(
      'missedCallsResult',
      { hash, product_id: productId },
      'status errorCode data { success_callbacks_cnt failed_callbacks_cnt no_callbacks_cnt period }',
    ),
  );

/**
 * The dates go out quoted, the grouping as a bare enumeration word and the product id as a bare
 * numeral. A value that doesn't fit its bare form is quoted instead.
 */
const toArguments = ({ startDate, endDate, periodGroup, productId }: CallsReportRequest) => ({
  end_date: str(endDate),
  period_group: word(periodGroup),
  product_id: num(productId),
  start_date: str(startDate),
});

export const callsCycleOptions = (request: CallsReportRequest): CycleOptions => ({
  hashRequest: cycle('callMonitoringRequest', toArguments(request)),
  mapperRequest: ({ callMonitoringRequest }) =>
    callsQuery({ hash: callMonitoringRequest.hash, productId: request.productId }),
  resultKey: 'callMonitoringResult',
  stateKey: 'calls',
  extraData: { filter: { period: request.period } },
  loader: new Loader(ILoaderName.Calls),
});

export const missedCycleOptions = (request: CallsReportRequest): CycleOptions => ({
  hashRequest: cycle('missedCallsRequest', toArguments(request)),
  // Without a first answer the hash is undefined, and field leaves undefined arguments out, so the
  // query then carries product_id alone.
  mapperRequest: ({ missedCallsRequest }) =>
    missedQuery({ hash: missedCallsRequest?.hash, productId: request.productId }),
  resultKey: 'missedCallsResult',
  stateKey: 'missed',
  extraData: { filter: { period: request.period } },
  loader: new Loader(ILoaderName.Missed),
});
