import type { Dayjs } from 'dayjs';
import type { CallHistoryEntry } from './calls';
import type { OperationResult, ReportPage } from './common';

export enum EBALiteService {
  NOT_AVAILABLE = 'NOT_AVAILABLE',
  AVAILABLE = 'AVAILABLE',
  ENABLED = 'ENABLED',
}

export enum ECallsWeekday {
  Monday = 'MONDAY',
  Tuesday = 'TUESDAY',
  Wednesday = 'WEDNESDAY',
  Thursday = 'THURSDAY',
  Friday = 'FRIDAY',
  Saturday = 'SATURDAY',
  Sunday = 'SUNDAY',
}

export enum EPeriodGroup {
  DAY = 'DAY',
  HOUR = 'HOUR',
}

/** Where a call was missed: dialling, in the voice menu, waiting for a group or an employee. */
export enum EMissCategory {
  DIAL = 'DIAL',
  IVR = 'IVR',
  GROUP = 'GROUP',
  MEMBER = 'MEMBER',
}

export interface QualityCallsDay {
  date: string;
  quality_calls_qty: number;
  low_quality_calls_qty: number;
  missed_calls_qty: number;
}

export interface QualityCallsMember {
  name: string;
  total_calls: number;
  quality_calls_qty: number;
  quality_calls_percent: number;
  low_quality_calls_qty: number;
  missed_calls_qty: number;
}

export interface QualityCallsReport {
  quality_calls_qty: number;
  quality_calls_percent: number;
  low_quality_calls_qty: number;
  low_quality_calls_percent: number;
  missed_calls_qty: number;
  missed_calls_percent: number;
  list_by_date: QualityCallsDay[];
  list_members: QualityCallsMember[];
}

export interface MissedTimeRow {
  /** A time whose part before the first colon is the hour. */
  hour: string;
  served_avg: number;
  abandoned_avg: number;
  total_calls_avg: number;
}

export interface MissReason {
  code: number | string;
  description: string;
  count: number;
}

interface ByMissCategory<T> {
  dial: T;
  ivr: T;
  group: T;
  member: T;
}

export type MissCategoryKey = keyof ByMissCategory<unknown>;

export interface MissedReasonsPeriod extends ByMissCategory<{ count: number; reasons: MissReason[] }> {
  period: string;
  period_count: number;
}

export interface MissedReasonsReport {
  list: MissedReasonsPeriod[];
  info: { total_count: number; reasons: ByMissCategory<{ count: number; details: MissReason[] }> };
}

export interface MissedReasonsHistory {
  total_count: number;
  /** Seconds. */
  total_duration: number;
  list: CallHistoryEntry[];
}

export interface IncomingRecallsRow {
  date: string;
  total: number;
  recalled: number;
  answered: number;
  notanswered: number;
  notcalled: number;
  recalled_rate: number;
  answered_rate: number;
  notcalled_rate: number;
  recall_avg: number;
}

export interface OutgoingQualityCallsData extends ReportPage {
  outgoingQualityCallsResult: { data?: QualityCallsReport };
}

export interface IncomingMissedTimeData extends ReportPage {
  incomingMissedTimeResult: { data?: MissedTimeRow[] };
}

export interface MissedCallsReasonsData extends ReportPage {
  missedCallsReasonsResult: { data?: MissedReasonsReport };
}

export interface MissedCallsReasonsHistoryData extends ReportPage {
  missedCallsReasonsHistoryResult: { data?: MissedReasonsHistory };
}

export interface IncomingRecallsData extends ReportPage {
  incomingRecallsResult: { data?: IncomingRecallsRow[] };
}

export interface SwitchBALiteResult extends OperationResult {
  BALiteService?: { status?: string | null } | null;
}

/** What every report is asked for. */
export interface AnalyticsRequest {
  product_id: string;
  /** A date, or a text "DD.MM.YYYY". */
  start_date: Dayjs | string;
  end_date: Dayjs | string;
  lines?: string[];
  group_ids?: string[];
}

export interface QualityCallsRequest extends AnalyticsRequest {
  /** Minutes from which a call counts as one of quality. */
  call_duration?: number;
  unique_calls?: boolean;
  /** For the view by employee, which keeps its own data. */
  byMembers?: boolean;
}

export interface MissedTimeRequest extends AnalyticsRequest {
  /** Calls lost in the voice menu count too. */
  calls_voice_menu?: boolean;
}

export interface MissedReasonsRequest extends AnalyticsRequest {
  /** The chosen period; one day is grouped by the hour. */
  period?: string;
}

export interface MissedReasonsHistoryRequest extends AnalyticsRequest {
  limit: number;
  /** The count of calls there already. */
  offset: number;
  miss_category: EMissCategory;
  /** The reason's code from the report on reasons. */
  end_reason: number | string;
}

export interface IncomingRecallsRequest extends AnalyticsRequest {
  check_voice_menu?: boolean;
  check_auto_recalls?: boolean;
  isWidget?: boolean;
}
