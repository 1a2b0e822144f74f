import { useDispatch, useSelector } from 'react-redux';
import { ILoaderName, RequestState } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getProductId, selectRequestState } from '@/store/selectorIndex';

const selectState = selectRequestState(ILoaderName.GroupList);

/** What a picker of groups passes on to its list: it shows what the store holds, and loads only when pulled. */
export function useGroupsReload() {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId) ?? '';
  const requestState = useSelector(selectState);
  const load = () => dispatch(employeesAC.getGroups({ productId }));
  return {
    state: requestState === RequestState.initial ? RequestState.success : requestState,
    onRefresh: load,
    onRetry: load,
  };
}
