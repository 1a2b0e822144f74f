import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange, useHandler } from '@/components/hooks';
import { accountLoader, isRequestStateError, RequestState } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { accountAC, IVRAC } from '@/store/actionCreatorIndex';
import { getProductId, selectRequestState } from '@/store/selectorIndex';

const { in_progress, success } = RequestState;

/**
 * Loads the numbers of the chosen exchange for a screen and tells how that went. What came of it before the screen
 * opened is another screen's affair; a list that is there stays while it is loaded again.
 */
export function useLineLoading(requestState: RequestState, getActions: (productId: string) => AnyAction[]) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const [state, setState] = useState(in_progress);

  const accountState = useSelector(selectRequestState(accountLoader.key));

  const load = useHandler(() => {
    // The exchange comes with the account.
    const actions = productId ? getActions(productId) : [accountAC.receiveAccountStart()];
    for (const action of actions) dispatch(action);
  });
  const leave = useHandler(() => {
    dispatch(IVRAC.stopLoadIncomeLines());
  });
  useEffect(() => {
    load();
    return leave;
  }, [load, leave]);

  useChange(requestState, () => {
    if (requestState !== in_progress || state !== success) setState(requestState);
  });
  useChange(productId, () => {
    setState(in_progress);
    load();
  });
  const hasNoAccount = !productId && isRequestStateError(accountState);
  return { state: hasNoAccount ? accountState : state, load };
}
