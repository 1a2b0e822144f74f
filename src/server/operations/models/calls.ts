import type { CallContextInitType, CallContextType, TCallIconType } from '@/texts/enums/callTypes';
import type { ReportPage, ReportResult, ResultStatus } from './common';

export interface CallEndReason {
  code?: number | string | null;
  description?: string | null;
}

/** What happened on a leg, as the exchange marks it. */
export interface CallLegFlags {
  DirectionInbound?: boolean | null;
  DirectionOutbound?: boolean | null;
  ModeConversation?: boolean | null;
  ModeListen?: boolean | null;
  ModePrompt?: boolean | null;
  ModeConference?: boolean | null;
  ModeGroup?: boolean | null;
  RecordInbound?: boolean | null;
  RecordOutbound?: boolean | null;
  BlindTransfer?: boolean | null;
  ConsultTransfer?: boolean | null;
  ClirAtBaseCall?: boolean | null;
  ClirAtOutCall?: boolean | null;
  OutboundDialing?: boolean | null;
  Intercepted?: boolean | null;
  IvrNotUsed?: boolean | null;
}

/** One leg of a call; durations are seconds. */
export interface CallLeg extends CallLegFlags {
  call_type?: string | null;
  call_icon_type?: TCallIconType | null;
  call_status_desc?: string | null;
  call_abonent_info?: string | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  call_start_time?: string | null;
  call_duration?: number | null;
  talk_duration?: number | null;
  dial_duration?: number | null;
  call_record_blob_id?: string | null;
  conference_id?: string | null;
  call_end_reason?: CallEndReason | null;
  members?: CallLeg[] | null;
}

/** One call of the history. */
export interface CallHistoryEntry {
  context_id: string;
  icon_type?: TCallIconType | null;
  context_type?: CallContextType | null;
  /** "1" accepted, "0" missed. */
  context_status?: string | null;
  external_number?: string | null;
  external_number_desc?: string | null;
  internal_number_desc?: string | null;
  /** "YYYY-MM-DD HH:mm:ss" */
  context_start_time: string;
  /** Seconds. */
  talk_duration?: number | null;
  context_cost?: number | null;
  /** The call that called this one back. */
  recall_context_id?: string | null;
  context_init_type?: CallContextInitType | null;
  caller_name?: string | null;
  context_calls?: CallLeg[] | null;
}

/** The calls of one day; the totals are those of the whole day. */
export interface HistorySection {
  period: string;
  total_calls_duration?: number | null;
  total_calls_cost?: number | null;
  total_calls_count?: number | null;
  list: CallHistoryEntry[];
}

export interface CallsHistoryData<Filter = unknown> extends ReportPage {
  callsHistoryResult: { data: HistorySection[] };
  /** The parameters of the request that brought the last page. */
  previousFilter?: Filter;
}

export interface MemberHistoryData extends ReportPage {
  /** Member id to the calls. */
  callsHistoryResult: { data: Record<string, CallHistoryEntry[]> };
}

export interface CallHistoryOnes extends ReportPage {
  /** Context id to the call. */
  callsHistoryOneCallResult: { data: Record<string, CallHistoryEntry> };
}

export interface CallsStatisticsRow {
  inb_succ_cnt: number;
  inb_fail_cnt: number;
  period: string;
}

export interface MissedCallsRow {
  success_callbacks_cnt: number;
  failed_callbacks_cnt: number;
  no_callbacks_cnt: number;
  period: string;
}

export interface CallsStatistics {
  callMonitoringResult?: ReportResult<CallsStatisticsRow[]>;
  filter?: { period?: string };
}

export interface MissedCallsStatistics {
  missedCallsResult?: ReportResult<MissedCallsRow[]>;
  filter?: { period?: string };
}

export enum ECallbackServiceStatus {
  ENABLED = 'ENABLED',
  AVAILABLE = 'AVAILABLE',
  NOT_AVAILABLE = 'NOT_AVAILABLE',
}

/** Whether the exchange connects two parties when a user orders it. */
export interface CallbackServiceStatus {
  callbackServiceStatus: `${ECallbackServiceStatus}`;
  status?: ResultStatus;
  details?: string[];
}
