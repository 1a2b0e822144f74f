import type { KeyboardTypeOptions } from 'react-native';
import type {
  AutoAttendantRule,
  FwdSchema,
  IncomingLine,
  Member,
  TimetableSchedule,
} from '@/server/operations/models';
import type { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import type { WizardTask } from './settings';

/** Where calls go: the schemes of the numbers and the employees' own rules. */
export interface CallSchemesParams {
  /** The line without search marks. */
  IVRScheme: { item: IncomingLine };
  /** The scheme without search marks; `isActive` when it is that of the number it was opened from. */
  IVRSchemeEdit: { item: FwdSchema & { isActive?: boolean } };
  IVRSchemeCreateSwipeDisabled: WizardTask;
  TimetableTune: TimetableParams;
  TimetableTuneIVR: TimetableParams;
  ExternalPhone: {
    formMode: ExternalPhoneScreenMode;
    title?: string;
    defaultValue?: string | null;
    /** Asks how long to wait for an answer. */
    withTimeout?: boolean;
    /** Seconds. */
    timeout?: number | string | null;
    timeoutLimit?: number;
    keyboardType?: KeyboardTypeOptions;
    /** How a number from the contacts is written into the field. */
    numberFormat?: (number: string) => string;
    /** The wait is text, in seconds, and comes back as it was when nobody was asked for it. */
    onSubmit: (value: string, waitTime: string) => void;
  };

  /** A new rule without `rule`. */
  AutoAttendantRule: { member: Member; rule?: AutoAttendantRule; isAllowDeleted?: boolean };
  /** Seconds, as text. */
  AnswerWaitingTime: { waitTime: string; handleSetTime: (waitTime: string) => void };
  AttendantRulesNotifications: {
    sms: string;
    email: string;
    setSms: (sms: string) => void;
    setEmail: (email: string) => void;
    handleSetMissedNotification: (isOn: boolean) => void;
  };
  AddMailForVoiceMail: { title: string; defaultValue?: string | null; onSubmit: (email: string) => void };
}

interface TimetableParams {
  schedule: TimetableSchedule;
  /** Gets the edited schedule. */
  addSchedule: (schedule: TimetableSchedule) => void;
}
