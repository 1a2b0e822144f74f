/*
 * Gives the employee form one opener for each thing it lets a person pick. The device, role and
 * group pickers receive the present choice and a callback in their navigation parameters, so a
 * pick comes back through `change` or `toggleGroup`. The hook holds no form state: fields come in
 * from the caller, and picks leave as partial changes or toggles.
 */
import { useSelector, useStore } from 'react-redux';
import { useNewGroup } from '@/blocks/NewGroup';
import { openContacts } from '@/blocks/PhoneContacts';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { DeviceContact } from '@/platform/device/contacts.types';
import type { MemberGroup, Role } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getProductId } from '@/store/selectorIndex';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { typeMobile } from '@/texts/format';
import type { EmployeeFields } from './fields';

/** Opens what the form's rows are chosen from. */
export function usePickers(
  navigation: ScreenNavigation,
  { device, role, groups }: EmployeeFields,
  change: (changes: Partial<EmployeeFields>) => void,
  toggleGroup: (group: MemberGroup) => void,
) {
  const { dispatch } = useStore();
  const productId = useSelector(getProductId) ?? '';
  const { hasGroups, makeGroup } = useNewGroup(navigation, EmptyGroupType.employee);

  const chooseRole = (chosen: Role) => {
    AnalyticsService.reportEvent(TEvent.Employee_Add_Type, { [TEventProp.type]: chosen.name });
    change({ role: chosen });
  };
  // A contact replaces both name and phone at once. Empty name parts are dropped before joining,
  // so a lone family name gets no leading blank. Only the first number is used, and a contact with
  // none passes '' to `typeMobile`.
  const takeContact = ({ givenName, familyName, phoneNumbers }: DeviceContact) =>
    change({
      name: [givenName, familyName].filter(Boolean).join(' '),
      phone: typeMobile('', phoneNumbers[0]?.number ?? ''),
    });

  return {
    openDevices: () =>
      navigation.navigate('CreateEmployeeMobileChange', {
        activeDevice: device,
        setDevice: (chosen) => change({ device: chosen }),
      }),
    openRoles: () => navigation.navigate('RoleChange', { activeRoleId: role?.id, getRole: chooseRole }),
    openGroups: () => {
      // Without a group there is nothing to list, so `makeGroup` takes `toggleGroup` as its
      // callback and the picker stays closed.
      if (!hasGroups) return makeGroup(toggleGroup);
      dispatch(employeesAC.getGroups({ productId }));
      navigation.navigate('GroupChange', {
        // Curried: the first call binds the group, and the function it returns does the toggling.
        getGroup: (chosen) => () => toggleGroup(chosen),
        activeGroupIds: groups.map(({ id }) => id),
      });
    },
    openContacts: () => openContacts(navigation, takeContact),
  };
}
