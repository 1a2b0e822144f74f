import { useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ToastService } from '@/components';
import type { WizardTask } from '@/navigation/params/settings';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';
import { getEmployees, getNotEmptyGroups, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';

const groupsLoader = new Loader(ILoaderName.GroupList);
const employeesLoader = new Loader(ILoaderName.EmployeesList);

/**
 * Asks for the members of a group that was made on this page: callers would be led to it, and nobody called. Goes on at
 * once where there is nobody to choose.
 */
export function useFirstMembers(navigation: ScreenNavigation, goOn: () => void) {
  const { dispatch, getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const [known] = useState(useSelector(getNotEmptyGroups));
  const [isFilling, setIsFilling] = useState(false);

  const fill = async (task: WizardTask) => {
    ToastService.getInstance().show(texts.group.created);
    setIsFilling(true);
    const [, people] = await Promise.all([
      sendAndWait(dispatch, employeesAC.getGroups({ productId }), groupsLoader),
      // Whoever was hired a moment ago may not be known yet.
      sendAndWait(dispatch, employeesAC.getEmployees({ productId }), employeesLoader),
    ]);
    const isNobodyThere = people.end === 'done' && !getEmployees(getState()).length;
    const [made, ...others] = getNotEmptyGroups(getState()).filter(
      ({ id }) => !known.some((group) => group.id === id),
    );
    const { goBackToInitialConfigurationStep } = task;
    if (!made || others.length || isNobodyThere || !navigation.isFocused()) return goOn();
    navigation.replace('AddEmployeesToGroup', { groupId: made.id, goBackToInitialConfigurationStep });
  };
  return { fill, isFilling };
}
