/*
 * Lets the user pick one employee and gives the whole record to the caller's callback. Employees
 * come from the store and are requested again when the screen opens; the page itself works with
 * rows made from them, so the picked id is looked up in the list before it is handed back.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { ChoicePage } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getEmployees, getProductId, toEmployeeChoice } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { useHandBack } from './useHandBack';

const { employee, exceptionsSearchPlaceholder } = texts.dashboard.settings.callRecordSettings;

/** Chooses one employee for any screen. */
export function CallRecordEmployeeList({ navigation, route }: ScreenProps<'CallRecordEmployeeList'>) {
  // The default title replaces only an undefined one.
  const { title = employee, selectedId, setEmployee } = route.params;
  const productId = useSelector(getProductId) ?? '';
  const employees = useSelector(getEmployees);
  const handBack = useHandBack(navigation);
  const { loadData, isLoading } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getEmployees({ productId }),
    loader: new Loader(ILoaderName.EmployeesList),
    loadOnStart: true,
    saveDataOnUnmount: true,
  });
  // Rebuilt only when the store's list changes, not at every rendering.
  const items = useMemo(() => employees.map(toEmployeeChoice), [employees]);

  return (
    <ChoicePage
      title={title}
      searchFor={exceptionsSearchPlaceholder}
      items={items}
      selected={selectedId ? [selectedId] : []}
      onApply={([id]) => {
        // An empty choice gives an undefined id, and a reload may have dropped the employee:
        // without a match nothing is handed back.
        const chosen = employees.find((member) => member.id === id);
        if (chosen) handBack(() => setEmployee(chosen));
      }}
      // Those who are known can be chosen also when no others could be loaded.
      state={isLoading ? RequestState.in_progress : RequestState.success}
      emptyText={texts.employees.noEmployees}
      onRetry={loadData}
      onRefresh={loadData}
    />
  );
}
