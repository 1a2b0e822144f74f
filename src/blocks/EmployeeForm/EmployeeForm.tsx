/*
 * Keeps the draft of an employee and decides what a press on the save button leads to. Typing and
 * the pickers change the fields; submit checks them and then updates the employee, asks about a
 * fee or starts a creation. The saving answers through callbacks that leave the form, open the
 * question about the fee or mark the refused fields. That question has one flag with two ways to
 * it: the count known here and the saving's onFee. Drawing is left to EmployeeFormView.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC, productAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed } from '@/store/product/options';
import {
  getEmployeesCount,
  getIncludedEmployees,
  getProductId,
  getProductRoles,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { EmployeeFormView } from './EmployeeFormView';
import { explainFailure } from './explainFailure';
import { RoomForOneMore } from './RoomForOneMore';
import { useEmployeeFields } from './useEmployeeFields';
import { useEmployeeSaving } from './useEmployeeSaving';
import { usePickers } from './usePickers';

const { form: formTexts } = texts.employees;
/** What is wrong with a form takes a while to read. */
const LONG_TOAST_MS = 5000;

/** The roles should have come with the exchange. What a new employee costs depends on how many there are by now. */
function useLists(isNew: boolean) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const hasRoles = useSelector(getProductRoles).length > 0;
  const load = useHandler(() => {
    if (!productId) return;
    // An edit does not read the employees again, and the roles are asked for only while the store
    // has none.
    if (isNew) dispatch(employeesAC.getEmployees({ productId }));
    if (!hasRoles) dispatch(productAC.getProductRoles(productId));
  });
  useEffect(load, [load]);
}

interface EmployeeFormProps {
  navigation: ScreenNavigation;
  params?: ParamsOf<'AddEmployee'>;
  /** Stands in a tab of another page. */
  isInner?: boolean;
  /** Tells the page around it whether something would be lost. */
  onDraft?: (hasChanged: boolean) => void;
  /** Closes the page that holds the form. */
  onLeave: (isCreated: boolean) => void;
}

/** Creates an employee, or changes the one that it was opened with. */
export function EmployeeForm({
  navigation,
  params = {},
  isInner = false,
  onDraft,
  onLeave,
}: EmployeeFormProps) {
  // isCreate wins over a member passed along with it, and params with neither of them create as
  // well.
  const member = params.isCreate ? undefined : params.member;
  const title = member ? formTexts.edit : formTexts.create;
  const employeeCount = useSelector(getEmployeesCount) ?? 0;
  const hasGroups = isSubscribed(usePaidOption(IServices.ALLOW_GROUPS));
  const included = useSelector(getIncludedEmployees);
  const [isExtraAlertShown, setIsExtraAlertShown] = useState(false);
  const { fields, changed, errors, addErrors, change, toggleGroup, ...form } = useEmployeeFields(
    member,
    params.group,
  );
  const hasChanged = changed.length > 0;
  // Runs again when hasChanged flips, so the page around also hears when the draft no longer
  // differs.
  useEffect(() => onDraft?.(hasChanged), [onDraft, hasChanged]);
  const pickers = usePickers(navigation, fields, change, toggleGroup);
  useLists(!member);

  const cancel = () => onLeave(false);
  useOtherExchange(cancel);
  // In a tab the page around answers the button.
  useAndroidBackButton(cancel, !isInner);

  const saving = useEmployeeSaving({
    member,
    // Only a creation leaves with true; cancelling leaves with false, which lets the page choose
    // another way on.
    onCreated: () => onLeave(true),
    onUpdated: () => navigation.goBack(),
    onDeleted: () => navigation.popToTop(),
    onFee: () => setIsExtraAlertShown(true),
    // The draft stays as it is: the refused fields are marked, the toast explains them, and the
    // user can correct and save again.
    onRefused: (error) => {
      const { text, errors: refused } = explainFailure(error);
      addErrors(refused);
      focusRefused();
      ToastService.getInstance().showError(text, LONG_TOAST_MS);
    },
  });
  const submit = () => {
    const wrong = form.check();
    if (wrong.length > 0) {
      focusRefused();
      ToastService.getInstance().showError(formTexts.invalid(wrong.join(', ')), LONG_TOAST_MS);
      return;
    }
    // An update is given the names of the changed fields and skips the question about the fee for
    // one more employee.
    if (member) return saving.update(fields, changed);
    // With 3 included and 3 employees the fourth is asked about at once. With 2, or while the
    // included number is unknown, the creation starts with false, and the question can still come
    // through onFee.
    if (included !== undefined && employeeCount >= included) setIsExtraAlertShown(true);
    else saving.create(fields, false);
  };
  // Reached only from the question, so true stands for a fee that the user has accepted.
  const addPaid = () => {
    AnalyticsService.reportEvent(TEvent.Employee_Upsale_Employee);
    saving.create(fields, true);
  };

  return (
    <RoomForOneMore
      isNeeded={!member && !saving.isSaving}
      title={title}
      isInner={isInner}
      onLeave={cancel}
      openPlans={() => navigation.navigate('AvailablePlanList')}
    >
      <EmployeeFormView
        title={title}
        isInner={isInner}
        member={member}
        fields={fields}
        errors={errors}
        hasGroups={hasGroups}
        isBusy={saving.isSaving}
        onChange={change}
        onLeaveField={form.onLeave}
        {...pickers}
        onCancel={cancel}
        onSubmit={submit}
        onDelete={saving.remove}
        extraEmployee={
          isExtraAlertShown ? { onAdd: addPaid, onClose: () => setIsExtraAlertShown(false) } : undefined
        }
      />
    </RoomForOneMore>
  );
}
