import type { CallHistoryEntry, MissCategoryKey, MissReason } from '@/server/operations/models';

/** The reports on missed calls. */
export interface AnalyticsParams {
  MissedCallsReason: { reason: MissCategoryKey };
  /** The calls of one reason within the category. */
  Report: { reason: MissCategoryKey } & Pick<MissReason, 'code' | 'description'>;
  ReportDetail: { itemData: CallHistoryEntry };
}
