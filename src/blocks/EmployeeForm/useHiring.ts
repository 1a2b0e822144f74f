import { useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { GROUPS_REFUSED, ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import type { CreateEmployeeRequest } from '@/store/employees/actions';

import { useSend } from '@/store/hooks/useSend';
import { getAniNumbers, getEmployees, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { type EmployeeFields, toMobile } from './fields';

const loader = new Loader(ILoaderName.CreateEmployee);
const listLoader = new Loader(ILoaderName.EmployeesList);
const { created, notAddedToGroups } = texts.employees.form;

interface Options {
  onCreated: () => void;
  onRefused: (error: unknown) => void;
}

/** Creates an employee, once although the answer gets lost. */
export function useHiring({ onCreated, onRefused }: Options) {
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const [line] = useSelector(getAniNumbers)[0]?.data ?? [];
  const hired = useRef({ mobile: '', groupIds: [] as string[] });

  /** No two employees have the same mobile number. */
  const findHired = (state: RootState) =>
    getEmployees(state).filter(({ mobile }) => toMobile(mobile ?? '') === hired.current.mobile);
  const recognition = {
    read: () => employeesAC.getEmployees({ productId }),
    loader: listLoader,
    marks: (state: RootState) => findHired(state).map(({ id }) => id),
  };

  const { send, isSending } = useSend({
    loader,
    order: { recognition, doneText: created },
    onDone: () => {
      const [member] = findHired(getState());
      const { groupIds } = hired.current;
      hired.current.groupIds = [];
      // Who is known only by reading, since the answer got lost, has joined none of his groups yet.
      const isLeftOut = member && !member.groups?.length && groupIds.length > 0;
      if (isLeftOut) send(employeesAC.joinGroups({ productId, member, groupIds, loader }));
      else onCreated();
    },
    onFailed: (error) => {
      const isCreated = error === GROUPS_REFUSED;
      onRefused(isCreated ? notAddedToGroups : error);
      // A second press would be refused as a double, or make a second, paid one.
      if (isCreated) onCreated();
    },
  });

  const create = ({ role, device, groups, insideNumber, phone, ...rest }: EmployeeFields) => {
    if (!role) return;
    AnalyticsService.reportEvent(TEvent.Employee_Add);
    hired.current = { mobile: toMobile(phone), groupIds: groups.map(({ id }) => id) };
    send(
      employeesAC.createEmployee({
        // One that the request doesn't know would get lost.
        ...(rest satisfies Pick<CreateEmployeeRequest, keyof typeof rest>),
        name: rest.name.trim(),
        productId,
        roleId: role.id,
        mobile: toMobile(phone),
        extension: insideNumber,
        substAniAbonent: line,
        groups: [...groups],
        deviceForCreateEmployee: device,
        loader,
      }),
    );
  };
  return { create, isSending };
}
