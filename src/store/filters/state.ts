import type { dateUnit } from '@/texts/DateUtil';
import type { DateRange } from '../history/filter';

export interface BusinessAnalyticFilter {
  numbers: string[];
  group_ids: string[];
  /** Minutes from which a call counts as one of quality. */
  call_duration?: number;
  /** Each number counts once. */
  isUnique?: boolean;
  period?: dateUnit;
  dateRange?: Partial<DateRange>;
}
