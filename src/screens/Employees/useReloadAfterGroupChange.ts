import { useStore } from 'react-redux';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { aniNumbersAC, employeesAC, productAC } from '@/store/actionCreatorIndex';
import { getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/**
 * Gives what the group's form calls after a change: it may have touched members, roles and numbers. With its group the
 * screen goes, too.
 */
export function useReloadAfterGroupChange(navigation: Pick<ScreenNavigation, 'goBack'>) {
  const { dispatch, getState } = useStore<RootState>();
  return (isDeleted: boolean) => {
    if (isDeleted) navigation.goBack();
    const productId = getProductId(getState());
    if (!productId) return;
    dispatch(aniNumbersAC.loadAniNumbersStart(productId));
    dispatch(productAC.getProductRoles(productId));
    dispatch(employeesAC.getEmployees({ productId }));
    dispatch(employeesAC.getGroups({ productId }));
  };
}
