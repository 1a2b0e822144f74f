import type { TimetableSchedule } from './timetable';

export enum EAutoAttendantAction {
  END_CALL = 'END_CALL',
  VOICE_MAIL = 'VOICE_MAIL',
  REDIRECT_GROUP = 'REDIRECT_GROUP',
  REDIRECT_MEMBER = 'REDIRECT_MEMBER',
  REDIRECT_EXT_NUMBER = 'REDIRECT_EXT_NUMBER',
}

export enum EAutoAttendantNotification {
  SEND_SMS_EXT_NUMBER = 'SEND_SMS_EXT_NUMBER',
  SEND_EMAIL = 'SEND_EMAIL',
}

export enum EAutoAttendantStatus {
  NOT_AVAILABLE = 'NOT_AVAILABLE',
  ACTIVE = 'ACTIVE',
  INACTIVE = 'INACTIVE',
  NOT_SET = 'NOT_SET',
}

/** The server's day types of an employee's rule. */
export enum EScheduleDay {
  ALL_DAYS = 'ALL_DAYS',
  WORKING_DAYS = 'WORKING_DAYS',
  HOLIDAYS = 'HOLIDAYS',
  SUNDAY = 'SUNDAY',
  MONDAY = 'MONDAY',
  TUESDAY = 'TUESDAY',
  WEDNESDAY = 'WEDNESDAY',
  THURSDAY = 'THURSDAY',
  FRIDAY = 'FRIDAY',
  SATURDAY = 'SATURDAY',
  SPECIFIC_DATE = 'SPECIFIC_DATE',
}

export interface AutoAttendantExecute {
  action: EAutoAttendantAction;
  param?: string | null;
  /** Seconds. */
  wait_time?: number | null;
}

export interface AutoAttendantNotification {
  action: EAutoAttendantNotification;
  param: string;
}

/** What an employee's personal secretary does with a call. */
export interface AutoAttendantRule {
  id?: string | number;
  active: boolean;
  /** Seconds. */
  wait_time?: number | null;
  name: string;
  call_internal: boolean;
  call_incoming: boolean;
  voice_message_id?: string | null;
  /** A rule of the web cabinet may only play a message or tell of the call. */
  execute?: AutoAttendantExecute | null;
  notifications?: AutoAttendantNotification[] | null;
  schedule?: TimetableSchedule | null;
}
