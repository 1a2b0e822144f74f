import { useDispatch, useSelector } from 'react-redux';
import { accountLoader, isRequestStateError, RequestState } from '@/server/loaders';
import { accountAC } from '../actionCreatorIndex';
import { selectRequestState } from '../selectorIndex';

const selectState = selectRequestState(accountLoader.key);

/** For pages that need an exchange and have none: it comes with the account, which may have to be read again. */
export function useAccountReading() {
  const dispatch = useDispatch();
  const state = useSelector(selectState);
  return {
    state: isRequestStateError(state) ? state : RequestState.in_progress,
    readAgain: () => {
      dispatch(accountAC.receiveAccountStart());
    },
  };
}
