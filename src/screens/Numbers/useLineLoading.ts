import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange, useHandler, useIsInFront } from '@/components/hooks';
import { isRequestStateError, RequestState } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { getProductId } from '@/store/selectorIndex';

const { in_progress, success } = RequestState;

/**
 * Loads the numbers of the chosen exchange for a screen and tells how that went. What came of it before the screen
 * opened is another screen's affair; a list that is there stays while it is loaded again.
 */
export function useLineLoading(requestState: RequestState, getActions: (productId: string) => AnyAction[]) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const account = useAccountReading();
  const [state, setState] = useState(in_progress);

  const load = useHandler(() => {
    if (!productId) account.readAgain();
    else for (const action of getActions(productId)) dispatch(action);
  });
  const leave = useHandler(() => {
    dispatch(IVRAC.stopLoadIncomeLines());
  });
  // A number may have been bought meanwhile, in the shop that lies above.
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) load();
  }, [load, isInFront]);
  useEffect(() => leave, [leave]);

  useChange(requestState, () => {
    if (requestState !== in_progress || state !== success) setState(requestState);
  });
  useChange(productId, () => {
    setState(in_progress);
    load();
  });
  return { state: !productId && isRequestStateError(account.state) ? account.state : state, load };
}
