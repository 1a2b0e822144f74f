import type { OperationResult, ReportResult } from './common';

export enum ICallRecTariffMode {
  all = 'all',
  standart = 'standart',
  disabled = 'disabled',
}

export enum ECallRecordModeType {
  manual = 'manual',
  all = 'all',
  rule = 'rule',
}

export enum ECallRecordType {
  group_and_direct = 'group_and_direct',
  group = 'group',
}

export enum ECallRecNumberType {
  sip = 'sip',
  number = 'number',
}

/** Where recordings are kept. */
export enum ERectDest {
  cloud = 'cloud',
  cloud_and_email = 'cloud_and_email',
  email = 'email',
}

export interface CallRecTariff {
  mode: ICallRecTariffMode;
  price_minute?: number | null;
  price_month?: number | null;
  active: boolean;
}

export interface CallRecMode {
  mode: ECallRecordModeType;
  active: boolean;
  available: boolean;
}

export interface CallDirections {
  incoming: boolean;
  outgoing: boolean;
  internal: boolean;
}

/** What is recorded for everyone, and the employees left out of it. */
export interface CallRecModeAll extends CallDirections, OperationResult {
  exclude_members: { id: number }[];
}

export interface CallRecSettingsData {
  rec_quality: string;
  rec_dest: ERectDest;
  rec_mail?: string | null;
  call_rec_file_format: string;
  call_rec_member_format: string;
  rec_on_demand: boolean;
  delete_noize: boolean;
  rec_multichannel: boolean;
  /** What the product may choose from. */
  availability: { rec_dest: string[]; delete_noize: boolean; rec_multichannel: boolean };
}

export interface CallRecSettings extends ReportResult<CallRecSettingsData>, OperationResult {}

/** Records the calls of one employee, one group or one number. */
export interface CallRecRule extends CallDirections {
  id?: number;
  active: boolean;
  group_id?: number | null;
  group_recording_type?: ECallRecordType | null;
  member_id?: number | null;
  /** None means all numbers of the employee. */
  member_number_id?: number | null;
  number?: string | null;
  number_type?: ECallRecNumberType | null;
  email?: string | null;
  desc?: string | null;
}
