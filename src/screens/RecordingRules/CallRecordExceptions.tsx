/*
 * Lets the user mark several employees and hands them back through setExceptions from the route
 * params. The list is loaded on start and read from the store, while the present exceptions come
 * in as selectedList. ChoicePage works with ids only, so known joins both sources to turn the ids
 * back into whole employees.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { ChoicePage } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { getEmployees, getProductId, toEmployeeChoice } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

const { exceptions, exceptionsSearchPlaceholder } = texts.dashboard.settings.callRecordSettings;

/** Chooses the employees whose calls are not recorded. */
export function CallRecordExceptions({ navigation, route: { params } }: ScreenProps<'CallRecordExceptions'>) {
  const { selectedList, setExceptions } = params;
  const productId = useSelector(getProductId) ?? '';
  const employees = useSelector(getEmployees);
  useOtherExchange(() => navigation.goBack());
  const { loadData, isLoading } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getEmployees({ productId }),
    loader: new Loader(ILoaderName.EmployeesList),
    loadOnStart: true,
    saveDataOnUnmount: true,
  });
  // Also who is excluded already and only missing from the list stays so.
  const known = [
    ...employees,
    ...(selectedList ?? []).filter(({ id }) => !employees.some((employee) => employee.id === id)),
  ];
  // Both arrays are memoized, so ChoicePage gets the same ones until the employees or the
  // selectedList change.
  const items = useMemo(() => employees.map(toEmployeeChoice), [employees]);
  const selected = useMemo(() => (selectedList ?? []).map(({ id }) => id), [selectedList]);

  return (
    <ChoicePage
      title={exceptions}
      searchFor={exceptionsSearchPlaceholder}
      items={items}
      selected={selected}
      isMultiple
      applyText={texts.global.choice}
      onApply={(ids) => {
        // With employees 1 and 2 loaded and 2 and 3 excluded before, known holds 1, 2, 3. Applying
        // 1 and 3 passes on these two, in the order of known. Filtering employees alone would lose
        // 3.
        setExceptions(known.filter(({ id }) => ids.includes(id)));
        navigation.goBack();
      }}
      // Those who are known can be chosen also when no others could be loaded.
      state={isLoading ? RequestState.in_progress : RequestState.success}
      emptyText={texts.employees.noEmployees}
      onRetry={loadData}
      onRefresh={loadData}
    />
  );
}
