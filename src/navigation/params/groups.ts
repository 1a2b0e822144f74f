import type { ReactNode } from 'react';
import type { Group, MelodyChoice, MemberGroup } from '@/server/operations/models';
import type { EDialAlgorithms, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import type { EmptyGroupType } from '@/texts/enums/screenModes';
import type { ScreenName } from '../routeTable';
import type { SkippedStep, WizardTask } from './settings';

/** Groups of employees and the pickers of their form. */
export interface GroupsParams {
  /** Groups with dragging, for test builds. */
  GroupsAndEmployeesList: { initialConfigurationReject?: SkippedStep } | undefined;
  AddGroup: AddedGroup | undefined;
  EditGroup: StoredGroup & {
    /**
     * Called after a change or a deletion, before the screen closes. A screen that shows the group itself closes
     * with its deletion.
     */
    onEditGroupSuccess?: (isDeleted: boolean) => void;
  };
  /** The groups of an employee, or the members of one group. */
  EmployeeGroupNew: {
    title: string;
    groupsMember?: MemberGroup[] | null;
    group?: Group;
    /** The rows lead nowhere. */
    navigationDisable?: boolean;
  };
  InnerEmployeeList: StoredGroup & { title?: string };
  EditableEmployeeList: StoredGroup;
  AddEmployeesToGroup: Partial<WizardTask> & { groupId: string; onSubmit?: () => void };

  /** Without `isNotMultiSelect` each tap adds a group or takes it away; with it the first tap closes the screen. */
  GroupChange: {
    title?: string;
    /** What it returns is called at once. */
    getGroup: (group: Group) => () => void;
    activeGroupIds?: string[];
    /** The screen that asks: some have the picker behave in their own way. */
    rootScreen?: ScreenName;
    isNotMultiSelect?: boolean;
    /** A single choice waits for the header's button. */
    showSaveBtn?: boolean;
  };
  GroupChangeByList: {
    title?: string;
    /** The member's own groups can't be chosen. */
    memberId: string;
    /** Gets the one chosen group. */
    onSuccess: (groupIds: string[]) => void;
  };
  /** Says what a group is needed for and leads to its creation. */
  EmptyGroup: { title: string; emptyGroupType: EmptyGroupType };

  Algorithm: {
    algorithm?: Pick<AlgorithmChoice, 'code'>;
    onSubmit: (algorithm: AlgorithmChoice) => void;
  };
  ReceiveCall: {
    receiveCall?: Pick<ReceiveCallChoice, 'code'>;
    onSubmit: (receiveCall: ReceiveCallChoice) => void;
  };
  WaitingForOperatorResponse: {
    /** Chosen on an earlier visit; before that the group's own `melodyId` counts. */
    waitingForOperatorResponseMelody?: MelodyChoice;
    melodyId?: string | null;
    operatorAnswerLeftEnable?: boolean;
    yourQueueNumberEnable?: boolean;
    /** Called after every change. */
    onSubmit: (
      melody: MelodyChoice | undefined,
      operatorAnswerLeftEnable: boolean,
      yourQueueNumberEnable: boolean,
    ) => void;
  };
}

export interface AddedGroup {
  /** Called after a group was created. */
  onSubmit?: () => void;
}

/** The screen takes the group itself from the store. */
interface StoredGroup {
  group: Pick<Group, 'id'>;
}

export interface AlgorithmChoice {
  code: EDialAlgorithms;
  title: string;
  /** The price of an algorithm that isn't connected yet. */
  upSaleText?: ReactNode;
}

export interface ReceiveCallChoice {
  code: IReceiveCallCodes;
  title: string;
}
