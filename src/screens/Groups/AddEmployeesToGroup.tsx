import { useMemo, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { type ChoiceId, ChoiceList, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { GroupMember, Member } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { employeesAC } from '@/store/actionCreatorIndex';
import { changeMembers } from '@/store/employees/changeMembers';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import { getGroupsList, getNoGroupEmployees, getProductId, toEmployeeChoice } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';

const changeGroupLoader = new Loader(ILoaderName.AddEmployeesToGroup);
const getEmployeesLoader = new Loader(ILoaderName.EmployeesList);

/** The new members are called after all others, in the order in which they were chosen. */
function append(members: readonly GroupMember[], chosen: readonly Member[]): GroupMember[] {
  const last = Math.max(0, ...members.map(({ order }) => Number(order) || 0));
  const joining = chosen.filter(({ id }) => !members.some((member) => member.id === id));
  return [
    ...members,
    ...joining.map(({ id, name, extension }, index) => ({
      id,
      name,
      extension,
      priority: 1,
      order: last + 1 + index,
    })),
  ];
}

/** Chooses who else takes the calls of a group. */
export function AddEmployeesToGroup({ navigation, route: { params } }: ScreenProps<'AddEmployeesToGroup'>) {
  const { groupId, onSubmit } = params;
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const employees = useSelector(useMemo(() => getNoGroupEmployees(groupId), [groupId]));
  const [selected, setSelected] = useState<ChoiceId[]>([]);
  /** The next reading of the employees closes the screen. */
  const isSubmit = useRef(false);
  /** The server has the new members: a list that can't be read afterwards doesn't undo that. */
  const isSaved = useRef(false);

  const report = (isDone: boolean) =>
    AnalyticsService.reportEvent(TEvent.Groups_Employee_Add, { [TEventProp.success]: isDone });
  const fail = () => {
    report(false);
    ErrorHandler.alert();
  };

  const finish = () => {
    isSubmit.current = false;
    isSaved.current = false;
    report(true);
    onSubmit?.();
    navigation.goBack();
  };

  const { loadData, requestState, isLoading } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getEmployees({ productId }),
    loader: getEmployeesLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    onSuccessLoad: () => {
      if (isSubmit.current) finish();
    },
    onFailureLoad: () => {
      if (isSaved.current) finish();
    },
  });
  const { send, isSending } = useSend({
    loader: changeGroupLoader,
    outlivesScreen: true,
    onDone: () => {
      isSubmit.current = true;
      isSaved.current = true;
      loadData();
    },
    onFailed: () => {
      isSubmit.current = true;
      fail();
    },
  });

  const saveGroup = () => {
    const chosen = selected.flatMap((id) => employees.find((employee) => employee.id === id) ?? []);
    const groups = changeMembers(getGroupsList(getState()), groupId, (members) => append(members, chosen));
    if (!groups.some(({ id }) => id === groupId)) return fail();
    send(employeesAC.changeGroups(groups, [groupId], changeGroupLoader));
  };

  return (
    <Page
      title={texts.employees.backIconTitle}
      transparentWATS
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
        items={employees.map(toEmployeeChoice)}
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
