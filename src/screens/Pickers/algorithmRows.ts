/*
 * Turns the fixed list of dial algorithms into the rows for one exchange, marking those that cost
 * money or need a larger plan. The groups option gives a limit, and a row tied to a service is
 * then judged by that limit together with the service's own state.
 */
import type { ProductInfo } from '@/server/operations/models';
import { baseLimit, extendedLimit, findOption, isSubscribed, type Option } from '@/store/product/options';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { algorithmArray, algorithmServices } from '@/texts/enums/dialOptions';
import { IServices } from '@/texts/enums/services';

export interface AlgorithmRow {
  code: EDialAlgorithms;
  title: string;
  /** Not connected yet: choosing it costs money. */
  paidService?: Option;
  /** Out of reach without a larger plan. */
  needAlert?: boolean;
}

const { parallel, answ_calls, talk_time } = EDialAlgorithms;

/** What the selected exchange offers, by its plan. */
export function getAlgorithmRows(info: ProductInfo | null | undefined): AlgorithmRow[] {
  const groups = findOption(info, IServices.ALLOW_GROUPS);
  // Groups that aren't connected count as 0, which the tests show to be no base limit: nothing is
  // marked with `needAlert` then.
  const limit = isSubscribed(groups) ? (groups.limit_quantity ?? 0) : 0;

  return algorithmArray.flatMap((row) => {
    const serviceCode = algorithmServices[row.code];
    if (!serviceCode) return row;
    const service = findOption(info, serviceCode);
    const paid = isSubscribed(service) ? row : { ...row, paidService: service };
    // Returned before the limit is looked at, so this row can be bought with any plan.
    if (row.code === parallel) return paid;

    if (limit === baseLimit) return { ...row, needAlert: true };
    const isLater = row.code === answ_calls || row.code === talk_time;
    // In the tests a limit of 3 sells none of these, 5 sells them all, and 50 only the two later
    // ones. Without a groups option all of them count as sold.
    const isSold = !groups.code || (isLater ? limit >= extendedLimit : limit === extendedLimit);
    if (!isSold) return row;
    // There is no service to buy here: a later algorithm vanishes, as `flatMap` drops the empty
    // array, and an earlier one stays without a price.
    if (!service.code) return isLater ? [] : row;
    return paid;
  });
}
