import type { Dayjs } from 'dayjs';
import type { dateUnit } from '@/texts/DateUtil';
import type { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';

/** A period. One that holds its unit alone means that unit on the day when it is read. */
export interface DateRange {
  fromDate?: Dayjs;
  toDate?: Dayjs;
  /** The unit that made the range; none for a range that a chart handed over. */
  unit?: dateUnit;
  /** The list was opened from a dashboard that showed a week. */
  weekFromHistoryWidget?: boolean;
}

/** What one of the history screens shows. */
export interface HistoryFilter {
  screen: IHistoryScreensNames;
  dateRange?: DateRange;
  employees?: string[];
  statuses?: TCallStatus[];
  searchString?: string;
  /** How many entries were asked for before this page. */
  offset?: number;
  limit?: number;
  isWidget?: boolean;
}

/** The chosen employees without those who have been deleted, once it is known who there is. */
export const withoutDeleted = (
  chosen: string[] | undefined,
  members: readonly { id: string }[] = [],
): string[] | undefined => {
  const isKnown = (employee: string) => members.some(({ id }) => id === employee);
  return members.length === 0 || chosen?.every(isKnown) ? chosen : chosen?.filter(isKnown);
};

/** Who must have spoken the key words of a recording. */
export enum ESpeechChannel {
  CLIENT = 'CLIENT',
  MEMBER = 'MEMBER',
  CLIENT_MEMBER = 'CLIENT_MEMBER',
}

export enum ESpeechIsSpoken {
  SPOKEN = 'SPOKEN',
  NOT_SPOKEN = 'NOT_SPOKEN',
}

export interface SpeechTags {
  speechText: string;
  speechIsSpoken: ESpeechIsSpoken;
  speechChannel: ESpeechChannel;
}

/** What the list of recordings or of voice messages shows. */
export interface RecordListFilter {
  screen: IHistoryScreensNames;
  productId?: string;
  offset?: number;
  limit?: number;
  /** Asked for by the home screen's card, which leaves the list's own filter alone. */
  isWidget?: boolean;
  memberIds?: string[];
  /** Seconds. */
  durationMin?: number;
  durationMax?: number;
  searchString?: string;
  dateRange?: DateRange;
  tags?: SpeechTags;
}

/** A list's filter, or the part of it that changes. */
export type ListFilterChange = RecordListFilter & Partial<Pick<HistoryFilter, 'employees' | 'statuses'>>;

export enum EHistoryFilterListItemType {
  name = 'name',
  date = 'date',
  status = 'status',
  tags = 'tags',
  duration = 'duration',
}

/** One removable chip above a list. */
export interface FilterChip {
  id: string;
  text: string;
  type: EHistoryFilterListItemType;
  screen: IHistoryScreensNames;
  speechText?: { string: string; type: ESpeechIsSpoken };
}
