import { useDispatch, useSelector } from 'react-redux';
import { isRequestStateError } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import type { BusinessAnalyticFilter } from '@/store/filters/state';
import { filterScreenPeriod, getBusinessAnalyticFilters, selectRequestState } from '@/store/selectorIndex';

/**
 * Asks for a report again; undefined unless it has failed. The figures from before stay on the screen then, and may be
 * of another period than its header says: nobody should take them for new ones.
 */
export function useRetry(loader: { key: string }, toAction: (filter: BusinessAnalyticFilter) => AnyAction) {
  const dispatch = useDispatch();
  const filter = useSelector(getBusinessAnalyticFilters);
  const period = useSelector(filterScreenPeriod);
  const hasFailed = isRequestStateError(useSelector(selectRequestState(loader.key)));
  return hasFailed ? () => void dispatch(toAction({ ...filter, period })) : undefined;
}
