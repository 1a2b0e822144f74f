/*
 * Brings the three ways of saving an employee together behind one hook. Creation is handed to
 * useHiring, while update and deletion each get a sender with its own loader and callbacks. A
 * failed update goes back to the form through onRefused, whereas a failed deletion is shown as a
 * toast, since it concerns no field. The senders share one flag that tells whether any of them is
 * at work.
 */
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import {
  deleteEmployeeLoader,
  GROUPS_REFUSED,
  ILoaderName,
  Loader,
  updateEmployeeLoader,
} from '@/server/loaders';
import type { Member } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { useSend } from '@/store/hooks/useSend';
import { isSubscribed } from '@/store/product/options';
import type { Recognition } from '@/store/requests/recognise';
import { getEmployees, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import type { FieldError } from '@/texts/format';
import { explainFailure } from './explainFailure';
import { type EmployeeFields, type FieldName, withFields } from './fields';
import { useHiring } from './useHiring';

const REASON_TOAST_MS = 5000;
const { codesMessages } = texts.api.graphService;
const { groupsNotChanged } = texts.employees.form;

function explainDeletion(error: unknown) {
  if (typeof error === 'string' && error) return error;
  // Only the first error of a list is explained. An error that is neither text nor list gets code
  // 0, and a code without a message ends at the general one.
  const code = Array.isArray(error) ? Number((error[0] as FieldError | undefined)?.errorCode) : 0;
  return codesMessages[code] ?? texts.global.errorMessage;
}

/**
 * Lets a deletion be recognised by reading the list of employees again.
 */
const deletionRecognition = (productId: string): Recognition => ({
  read: () => employeesAC.getEmployees({ productId }),
  loader: new Loader(ILoaderName.EmployeesList),
  // The mark is true while the list still holds the employee and false once he is gone.
  marks: (state, { payload: { member } }) => [getEmployees(state).some(({ id }) => id === member.id)],
});

interface Options {
  /** The employee to edit. */
  member?: Member;
  onCreated: () => void;
  onUpdated: () => void;
  onDeleted: () => void;
  onRefused: (error: unknown) => void;
  /** A new one may be one to pay for. */
  onFee: () => void;
}

/** Creates, changes and deletes an employee. */
export function useEmployeeSaving({ member, onCreated, onUpdated, onDeleted, onRefused, onFee }: Options) {
  const hiring = useHiring({ onCreated, onRefused, onFee });
  const update = useSend({
    loader: updateEmployeeLoader,
    onDone: onUpdated,
    // When only the groups were refused, the error is swapped for a ready text; explainFailure
    // passes such a string through unchanged.
    onFailed: (error) => onRefused(error === GROUPS_REFUSED ? groupsNotChanged : error),
    failedText: (error) => (error === GROUPS_REFUSED ? groupsNotChanged : explainFailure(error).text),
  });
  const deletion = useSend({
    loader: deleteEmployeeLoader,
    order: { recognition: deletionRecognition(useSelector(getProductId) ?? '') },
    onDone: onDeleted,
    onFailed: (error) => ToastService.getInstance().showError(explainDeletion(error), REASON_TOAST_MS),
    failedText: explainDeletion,
  });

  // A role counts as bought only if it was changed in this form, is a paid one and the option
  // isn't subscribed to yet. Changing just the name of someone with a paid role therefore buys
  // nothing.
  const hasPaidRoles = isSubscribed(usePaidOption(IServices.ROLES_EXTEND));
  const isSaving = hiring.isSending || update.isSending || deletion.isSending;
  return {
    isSaving,

    create: hiring.create,

    update: (fields: EmployeeFields, changed: readonly FieldName[]) => {
      // Without a member there is nothing to update, and a press during another save is dropped
      // before it is reported or sent.
      if (!member || isSaving) return;
      AnalyticsService.reportEvent(TEvent.Employee_Change);
      // The record sent is the old one with only the changed fields laid over it; the old one goes
      // along for comparison.
      update.send(
        employeesAC.updateEmployee({
          member: withFields(member, fields, changed),
          oldMember: member,
          isRoleBought: changed.includes('role') && Boolean(fields.role?.is_paid) && !hasPaidRoles,
          loader: updateEmployeeLoader,
        }),
      );
    },

    remove: () => {
      // Nothing is sent for an employee who doesn't exist yet.
      if (member) deletion.send(employeesAC.deleteEmployee({ member, loader: deleteEmployeeLoader }));
    },
  };
}
