import type { dateUnit } from '@/texts/DateUtil';
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import type { DateRange, ListFilterChange } from '../history/filter';

/** What the analytics reports cover. */
export interface BusinessAnalyticFilter {
  numbers: string[];
  group_ids: string[];
  /** Minutes from which a call counts as one of quality. */
  call_duration?: number;
  /** Each number counts once. */
  isUnique?: boolean;
  /** What the quality report was last asked for. The period on the screens may be a shorter one. */
  period?: dateUnit;
  dateRange?: DateRange;
}

/** The filters of the lists, under the lists' names, and that of the analytics. */
export type FiltersState = Partial<Record<IHistoryScreensNames, Partial<ListFilterChange>>> & {
  BusinessAnalytic: BusinessAnalyticFilter;
};

export const initialFilters: FiltersState = {
  BusinessAnalytic: { call_duration: 0.5, numbers: [], group_ids: [] },
};
