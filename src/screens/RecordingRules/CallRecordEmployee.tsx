/*
 * Edits the recording rule of one employee, be it new or existing. The chosen ids are local state
 * that starts from the rule in the route params, and they are looked up in the employees of the
 * store on each render. useRuleFields holds the other fields; useRuleSaving gets the result and
 * supplies leave and the add button. With no employees in the store, NobodyToRecord takes the
 * place of the form, and the hooks all stand before that return.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { Device } from '@/services/Device';
import { PERMISSION } from '@/services/PermissionService';
import { employeesAC } from '@/store/actionCreatorIndex';
import { isSame } from '@/store/requests/layOver';
import { getEmployees, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { NobodyToRecord } from './NobodyToRecord';
import { RuleFields } from './RuleFields';
import { findById } from './rules';
import { SettingField } from './SettingField';
import { SheetField } from './SheetField';
import { useRuleFields, useRuleSaving } from './useRuleForm';

const listLoader = new Loader(ILoaderName.EmployeesList);
const { callRecordSettings } = texts.dashboard.settings;
const all = callRecordSettings.callDirectionsTypes.all;
const title = callRecordSettings.ruleType.employee;

/** Records the calls of one employee: of all his devices, or of one. */
export function CallRecordEmployee({ navigation, route: { params } }: ScreenProps<'CallRecordEmployee'>) {
  const rule = params?.rule;
  const productId = useSelector(getProductId) ?? '';
  const employees = useSelector(getEmployees);
  const [employeeId, setEmployeeId] = useState(rule?.member_id);
  const [numberId, setNumberId] = useState(rule?.member_number_id);
  const fields = useRuleFields(rule);
  // The ids are compared with those of the rule in the same order. For a new rule both sides start
  // as undefined, so an untouched form equals its beginning.
  const hasChanged =
    fields.hasChanged || !isSame([employeeId, numberId], [rule?.member_id, rule?.member_number_id]);
  const { saveRule, leave, isSending, addButton } = useRuleSaving({ navigation, rule, hasChanged });

  if (employees.length === 0) {
    return (
      <NobodyToRecord
        loader={listLoader}
        read={() => employeesAC.getEmployees({ productId })}
        title={title}
        picture={TImage.add_user}
        missing={callRecordSettings.noEmployeeTitle}
        reason={callRecordSettings.noEmployeeDescription}
        buttonTitle={callRecordSettings.createEmployee}
        permission={PERMISSION.CREATE_MEMBERS}
        onPress={() => navigation.navigate('NewEmployees')}
      />
    );
  }

  const employee = findById(employees, employeeId);
  const numbers = employee?.numbers ?? [];
  // Searched only among the numbers of the chosen employee. An id that isn't there gives no
  // number, though numberId itself stays set; the value of the field below tells these cases
  // apart.
  const number = findById(numbers, numberId);
  // The condition is true while no employee is found or no direction is chosen. It matters for the
  // request too: without an employee, Number(undefined) would put NaN into member_id.
  const button = addButton(!employee || fields.directions.length === 0, () =>
    saveRule({ member_id: Number(employee?.id), member_number_id: numberId }, fields),
  );
  const chooseEmployee = () =>
    navigation.navigate('CallRecordEmployeeList', {
      selectedId: employee?.id,
      // A number belongs to one employee, so another choice has to clear it. Otherwise the old
      // numberId would be saved with the new member_id. null stands for all devices.
      setEmployee: ({ id }) => {
        setEmployeeId(Number(id));
        setNumberId(null);
      },
    });

  return (
    <Page
      title={title}
      backButtonAction={leave}
      rightNavBarItem={Device.isIOS ? button : undefined}
      isBusy={isSending}
    >
      <RuleFields fields={fields} disabled={!employee} button={button}>
        <SettingField
          icon={TImage.user}
          title={callRecordSettings.employee}
          value={employee?.name}
          onPress={chooseEmployee}
        />
        <SheetField
          icon={TImage.call}
          title={callRecordSettings.communicationMethod}
          // A number that the employee has no longer records nothing, not all of them.
          value={number?.number ?? (numberId ? texts.global.notChosen : all)}
          disabled={!employee}
          getRows={() => [
            { title: all, icon: !numberId && 'check', onPress: () => setNumberId(null) },
            ...numbers.map((each) => ({
              title: each.number ?? '',
              icon: each === number && 'check',
              style: { paddingLeft: 16 },
              // Kept as a number, like the employee's id. The check mark compares the found
              // objects instead, so it needs no conversion.
              onPress: () => setNumberId(Number(each.id)),
            })),
          ]}
        />
      </RuleFields>
    </Page>
  );
}
