import { useStore } from 'react-redux';
import { aniNumbersAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** Gives what the group's form calls after a change: it may have touched members, roles and numbers. */
export function useReloadAfterGroupChange() {
  const { dispatch, getState } = useStore<RootState>();
  return () => {
    const productId = getProductId(getState());
    if (!productId) return;
    dispatch(aniNumbersAC.loadAniNumbersStart(productId));
    dispatch(productAC.getProductRoles(productId));
    dispatch(employeesAC.getEmployees({ productId }));
    dispatch(employeesAC.getGroups({ productId }));
  };
}
