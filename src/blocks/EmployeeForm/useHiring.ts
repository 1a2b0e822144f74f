/*
 * Sends the request that creates an employee and, should its outcome be unclear, finds him in the
 * list by his mobile number. For that, create notes the number and the chosen groups before
 * sending, and the recognition callbacks read them later. If he turns out to exist but to be in no
 * group, joining the groups is sent as the rest of the order. A refusal is sorted into three: the
 * fee isn't accepted, only the groups failed, or nobody was created.
 */
import { useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import { FEE_NOT_ACCEPTED, GROUPS_REFUSED, ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import type { CreateEmployeeRequest } from '@/store/employees/actions';

import { useSend } from '@/store/hooks/useSend';
import { getEmployees, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { explainFailure } from './explainFailure';
import { type EmployeeFields, toMobile } from './fields';

const loader = new Loader(ILoaderName.CreateEmployee);
const listLoader = new Loader(ILoaderName.EmployeesList);
const { created, notAddedToGroups, maybePaid } = texts.employees.form;

interface Options {
  onCreated: () => void;
  onRefused: (error: unknown) => void;
  /** Nobody was created, since he may be one to pay for. */
  onFee: () => void;
}

/** Creates an employee, once although the answer gets lost. */
export function useHiring({ onCreated, onRefused, onFee }: Options) {
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  // A ref, since the callbacks below need the latest values when they run, and noting them needs
  // no render.
  const hired = useRef({ mobile: '', groupIds: [] as string[] });

  /** No two employees have the same mobile number. */
  const findHired = (state: RootState) =>
    getEmployees(state).filter(({ mobile }) => toMobile(mobile ?? '') === hired.current.mobile);
  const recognition = {
    read: () => employeesAC.getEmployees({ productId }),
    loader: listLoader,
    // The ids of those with the noted number: none before he is created, his own once the list
    // shows him.
    marks: (state: RootState) => findHired(state).map(({ id }) => id),
  };

  const { send, isSending } = useSend({
    loader,
    order: {
      recognition,
      doneText: created,
      // Who is known only by reading has joined none of his groups yet.
      getRest: () => {
        // Read from the store at this moment, as the list may have changed since the last render.
        const [member] = findHired(getState());
        const { groupIds } = hired.current;
        // Emptied so that a second call asks for no second joining. The array taken out above
        // keeps its ids for the check below.
        hired.current.groupIds = [];
        const isLeftOut = member && !member.groups?.length && groupIds.length > 0;
        return isLeftOut ? employeesAC.joinGroups({ productId, member, groupIds, loader }) : undefined;
      },
    },
    onDone: onCreated,
    onFailed: (error) => {
      // Nothing has gone wrong yet: the user is asked about the fee, and create may be called
      // again with isFeeAccepted true.
      if (error === FEE_NOT_ACCEPTED) return onFee();
      // Refused groups mean that the employee himself exists, so both callbacks run: first the
      // message, then the one for a creation.
      const isCreated = error === GROUPS_REFUSED;
      onRefused(isCreated ? notAddedToGroups : error);
      // A second press would be refused as a double, or make a second, paid one.
      if (isCreated) onCreated();
    },
    failedText: (error) => {
      if (error === FEE_NOT_ACCEPTED) return maybePaid;
      return error === GROUPS_REFUSED ? notAddedToGroups : explainFailure(error).text;
    },
  });

  const create = (
    { role, device, groups, insideNumber, phone, ...rest }: EmployeeFields,
    isFeeAccepted: boolean,
  ) => {
    // The request needs the id of a role, so without one nothing is reported or sent.
    if (!role) return;
    AnalyticsService.reportEvent(TEvent.Employee_Add);
    // Must come before send, because recognition looks for this number. It is brought to the same
    // form as the numbers in the list, so differences in how they are written don't matter.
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
        groups: [...groups],
        deviceForCreateEmployee: device,
        isFeeAccepted,
        loader,
      }),
    );
  };
  return { create, isSending };
}
