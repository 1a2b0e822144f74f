/*
 * Lets the user choose employees from outside a group and saves them as its members. A press on
 * the button builds the changed groups from the store and sends them; once that succeeds, the
 * employees are read again, and the end of that reading reports the event, tells the caller and
 * leaves. The same reading also fills the list at the start and on a pull, so a ref tells the one
 * after a save from the others.
 */
import { useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type ChoiceId, ChoiceList, Page } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { useFirstStep } from '@/navigation/useFirstStep';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { employeesAC } from '@/store/actionCreatorIndex';
import { changeMembers, joinMembers } from '@/store/employees/changeMembers';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { getGroupsList, getNoGroupEmployees, getProductId, toEmployeeChoice } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';

const changeGroupLoader = new Loader(ILoaderName.AddEmployeesToGroup);
const getEmployeesLoader = new Loader(ILoaderName.EmployeesList);

/** Chooses who else takes the calls of a group. */
export function AddEmployeesToGroup({ navigation, route: { params } }: ScreenProps<'AddEmployeesToGroup'>) {
  const { groupId, onSubmit } = params;
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  // The call with groupId builds a selector. Memoized, it stays the same one between renders until
  // the group changes.
  const employees = useSelector(useMemo(() => getNoGroupEmployees(groupId), [groupId]));
  const items = useMemo(() => employees.map(toEmployeeChoice), [employees]);
  const [selected, setSelected] = useState<ChoiceId[]>([]);
  useOtherExchange(() => navigation.goBack());
  /** The server has the new members: the next reading of the employees closes the screen, however it ends. */
  const isSaved = useRef(false);

  const report = (isDone: boolean) =>
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Add, { [TEventProp.success]: isDone });
  // The screen stays open with the choice untouched, so the same people can be sent again.
  const fail = () => {
    report(false);
    ErrorHandler.alert();
  };

  const leaveStep = useFirstStep(navigation, params, InitialConfigurationSteps.step2);
  // The group is there already: the first steps go on, whether somebody joins it or not.
  const leave = () => leaveStep(true);
  useAndroidBackButton(leave);

  // Runs after a reading that succeeded and after one that failed. The first reading and a pull
  // find the flag false and stop here; lowering it before leaving keeps a later reading from
  // reporting and leaving twice.
  const finish = () => {
    if (!isSaved.current) return;
    isSaved.current = false;
    report(true);
    onSubmit?.();
    leave();
  };

  const { loadData, requestState, isLoading } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getEmployees({ productId }),
    loader: getEmployeesLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    onSuccessLoad: finish,
    onFailureLoad: finish,
  });
  const { send, isSending } = useSend({
    loader: changeGroupLoader,
    outlivesScreen: true,
    // The flag goes up before the reading starts, because finish looks at it when that reading
    // ends.
    onDone: () => {
      isSaved.current = true;
      loadData();
    },
    onFailed: fail,
  });

  // The groups are taken from the store at the moment of the press, not from the last render.
  const saveGroup = () => {
    // Walks through the selected ids, not the employees, so the order of choosing is kept. An id
    // that is no longer in the list adds nothing: [7, 3] without employee 3 gives employee 7
    // alone.
    const chosen = selected.flatMap((id) => employees.find((employee) => employee.id === id) ?? []);
    const groups = changeMembers(getGroupsList(getState()), groupId, (members) =>
      joinMembers(members, chosen),
    );
    // When the group isn't among the result, nothing is sent and the user gets the same alert as
    // for a refused save.
    if (!groups.some(({ id }) => id === groupId)) return fail();
    send(employeesAC.changeGroups(groups, [groupId], changeGroupLoader));
  };

  // The button waits for a reading as well as for a save, so a second press can't send the members
  // again before the screen closes.
  return (
    <Page
      title={texts.employees.backIconTitle}
      transparentWATS
      backButtonAction={leave}
      rightNavBarItem={{
        title: texts.global.apply,
        disabled: isSending || isLoading || selected.length === 0,
        onPress: saveGroup,
      }}
      scrolls={false}
      isBusy={isSending}
    >
      <ChoiceList
        searchFor={texts.history.employeesPlaceholder}
        items={items}
        selected={selected}
        onChange={setSelected}
        isMultiple
        emptyText={texts.employees.noEmployees}
        state={requestState}
        onRetry={loadData}
        onRefresh={loadData}
      />
    </Page>
  );
}
