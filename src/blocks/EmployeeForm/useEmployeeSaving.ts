import { useSelector, useStore } from 'react-redux';
import { ToastService } from '@/components';
import { deleteEmployeeLoader, ILoaderName, Loader, updateEmployeeLoader } from '@/server/loaders';
import type { Member } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import type { CreateEmployeeRequest } from '@/store/employees/actions';
import { GROUPS_REFUSED } from '@/store/employees/employeeSaving';
import { readEmployeeAgain } from '@/store/employees/readEmployeeAgain';
import { useSend } from '@/store/hooks/useSend';
import { getAniNumbers, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import type { FieldError } from '@/texts/format';
import { type EmployeeFields, type FieldName, toMobile, withFields } from './fields';

const createEmployeeLoader = new Loader(ILoaderName.CreateEmployee);
const REASON_TOAST_MS = 5000;
const { codes, codesMessages } = texts.api.graphService;
const { notAddedToGroups, groupsNotChanged } = texts.employees.form;

function explainDeletion(error: unknown) {
  if (typeof error === 'string' && error) return error;
  const code = Array.isArray(error) ? Number((error[0] as FieldError | undefined)?.errorCode) : 0;
  return (
    (codes.employeeInvolved.some((known) => known === code) && codesMessages[code]) ||
    texts.global.errorMessage
  );
}

interface Options {
  /** The employee to edit. */
  member?: Member;
  onCreated: () => void;
  onUpdated: () => void;
  onDeleted: () => void;
  onRefused: (error: unknown) => void;
}

/** Creates, changes and deletes an employee, and has the lists read again after it. */
export function useEmployeeSaving({ member, onCreated, onUpdated, onDeleted, onRefused }: Options) {
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const [line] = useSelector(getAniNumbers)[0]?.data ?? [];
  const { getEmployees, getGroups } = employeesAC;
  const readLists = () => [
    getEmployees({ productId }),
    getGroups({ productId }),
    getGroups({ productId, searchText: '', isList: true }),
    getEmployees({ productId, searchText: '', isList: true }),
  ];

  const creation = useSend({
    loader: createEmployeeLoader,
    readAgain: readLists,
    onDone: onCreated,
    onFailed: (error) => {
      const isCreated = error === GROUPS_REFUSED;
      onRefused(isCreated ? notAddedToGroups : error);
      // A second press would be refused as a double, or make a second, paid one.
      if (isCreated) onCreated();
    },
  });
  const update = useSend({
    loader: updateEmployeeLoader,
    readAgain: () => [
      getEmployees({ productId }),
      // They name their members themselves.
      getGroups({ productId }),
      ...(member ? readEmployeeAgain(getState(), { productId, memberId: member.id }) : []),
      getEmployees({ productId, searchText: '', isList: true }),
    ],
    onDone: onUpdated,
    onFailed: (error) => onRefused(error === GROUPS_REFUSED ? groupsNotChanged : error),
  });
  const deletion = useSend({
    loader: deleteEmployeeLoader,
    readAgain: readLists,
    onDone: onDeleted,
    onFailed: (error) => ToastService.getInstance().showError(explainDeletion(error), REASON_TOAST_MS),
  });

  const isSaving = creation.isSending || update.isSending || deletion.isSending;
  return {
    isSaving,

    create: ({ role, device, groups, insideNumber, phone, ...rest }: EmployeeFields) => {
      if (!role) return;
      AnalyticsService.reportEvent(TEvent.Employee_Add);
      creation.send(
        employeesAC.createEmployee({
          // One that the request doesn't know would get lost.
          ...(rest satisfies Pick<CreateEmployeeRequest, keyof typeof rest>),
          productId,
          roleId: role.id,
          mobile: toMobile(phone),
          extension: insideNumber,
          substAniAbonent: line,
          groups: [...groups],
          deviceForCreateEmployee: device,
          loader: createEmployeeLoader,
        }),
      );
    },

    update: (fields: EmployeeFields, changed: readonly FieldName[]) => {
      if (!member || isSaving) return;
      AnalyticsService.reportEvent(TEvent.Employee_Change);
      update.send(
        employeesAC.updateEmployee({
          member: withFields(member, fields, changed),
          oldMember: member,
          loader: updateEmployeeLoader,
        }),
      );
    },

    remove: () => {
      if (member) deletion.send(employeesAC.deleteEmployee({ member, loader: deleteEmployeeLoader }));
    },
  };
}
