import type { DeviceContact } from '@/platform/device/contacts.types';
import type { Member, MemberGroup, MemberNumber, OutgoingNumber, Role } from '@/server/operations/models';
import type { EProtocol } from '@/texts/enums/dialAlgorithms';
import type { EmployeeDevice, NewEmployeeDevice } from '@/texts/enums/dialOptions';
import type { createEmployeeNumberAction } from '@/texts/enums/screenModes';
import type { AddedGroup } from './groups';
import type { SkippedStep, WizardTask } from './settings';

/** Employees, their numbers and the pickers of their forms. */
export interface EmployeesParams {
  Employees: { isGroup?: boolean; initialConfigurationReject?: SkippedStep } | undefined;
  EmployeeCardNew: { memberId: string };
  MemberHistory: { title: string; filter: { employees: string[] } };

  /** Creates an employee unless there is a `member` to edit. */
  AddEmployee:
    | (Partial<WizardTask> & {
        isCreate?: boolean;
        member?: Member;
        /** The new employee's first group. */
        group?: MemberGroup;
      })
    | undefined;
  NewEmployees: AddScreenParams | undefined;
  NewEmployeesSwipeDisabled: AddScreenParams & WizardTask;
  ContactList: {
    contacts: DeviceContact[];
    getContact: (contact: DeviceContact) => void;
    screenTitle?: string;
    /** The user refused access to his contacts. */
    isNotAccess?: boolean;
  };
  RoleChange: { activeRoleId?: string | null; getRole: (role: Role) => void };
  CreateEmployeeMobileChange: {
    activeDevice?: NewEmployeeDevice;
    setDevice: (device: NewEmployeeDevice) => void;
  };
  RecallNumber: {
    onSubmit: (number: OutgoingNumber) => void;
    selectedRecallNumber?: Pick<OutgoingNumber, 'abonent_id'> | null;
    /** The header's title. */
    screenName?: string;
    /** Offers the choice of no outgoing number, too. */
    isExistEmpty?: boolean;
  };

  Telephony: { member: Member; title: string; memberAniNumber?: OutgoingNumber };
  EditEmployeeTelephony: { member: Member };
  EditEmployeeMobileChange: { activeDevice?: EmployeeDevice; setDevice: (device: EmployeeDevice) => void };
  MeansReceivingCalls: {
    number: MemberNumber;
    /** As edited so far. */
    member: Member;
    onEditChanges: (numbers: MemberNumber[]) => void;
  };
  AddNumber: {
    /** As edited so far. */
    member: Member;
    changeMemberProperties: (property: 'numbers') => (numbers: MemberNumber[]) => void;
  };
  AddPhone: NewNumberParams;
  AddSIP: NewNumberParams;
  CreateEmployeeNumber: { onSuccess: (text: string) => void } & (
    | { action: createEmployeeNumberAction.create; protocol: EProtocol }
    | { action: createEmployeeNumberAction.update; number: MemberNumber }
  );
}

interface AddScreenParams extends AddedGroup {
  /** 0 for the employee, 1 for the group. */
  tabIndex?: 0 | 1;
}

interface NewNumberParams {
  /** Takes the digits of a phone number, or a SIP address. */
  createNumber: (text: string) => void;
}
