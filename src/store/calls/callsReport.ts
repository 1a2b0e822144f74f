import type { callsCycleOptions } from '@/server/operations/queryBuilderIndex';
import type { CycleOptions } from '@/server/requestOptions';
import { DateUtil, type dateUnit } from '@/texts/DateUtil';
import { cycleAC } from '../actionCreatorIndex';
import { getProductId } from '../selectorIndex';
import type { RootState } from '../state';

type Request = Parameters<typeof callsCycleOptions>[0];

/** Starts a report on the chosen product's calls. Without a product or for a period without dates there is none. */
export function startCallsReport(
  toOptions: (request: Request) => CycleOptions,
  state: RootState,
  period?: dateUnit,
  unit = period,
) {
  const productId = getProductId(state);
  const dates = unit && DateUtil.getParamsByFilterPeriod(unit);
  if (!productId || !dates) return [];
  return [cycleAC.cycleStart({ ...toOptions({ ...dates, productId, period }), ofProduct: true })];
}
