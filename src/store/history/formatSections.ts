import { formatHistoryPeriod } from '@/server/operations/formatHistoryPeriod';
import type { CallHistoryEntry, HistorySection } from '@/server/operations/models';
import { createListMapper } from '../base/listMapper';
import { type FormattedCall, formatCall } from './formatCall';

export interface FormattedSection extends Omit<HistorySection, 'list'> {
  list: FormattedCall[];
  /** The same list, under the name that sectioned lists read. */
  data: FormattedCall[];
  formattedPeriod: string;
}

// A page often ends in the middle of a day, which the next page continues. Days are known by their first call.
const dayMappers = new WeakMap<CallHistoryEntry, (calls: readonly CallHistoryEntry[]) => FormattedCall[]>();

function formatDay(calls: readonly CallHistoryEntry[]): FormattedCall[] {
  if (calls.length === 0) return [];
  const mapper = dayMappers.get(calls[0]) ?? createListMapper(formatCall);
  dayMappers.set(calls[0], mapper);
  return mapper(calls);
}

export function formatCallHistoryItem(section: HistorySection): FormattedSection {
  const list = formatDay(section.list);
  return { ...section, list, data: list, formattedPeriod: formatHistoryPeriod(section.period) };
}

/** Joins the sections of one period; the first keeps its totals. */
export function formatHistoryData(sections: FormattedSection[]): FormattedSection[] {
  const periods = new Map<string, FormattedSection>();
  for (const section of sections) {
    const earlier = periods.get(section.period);
    const list = earlier ? [...earlier.list, ...section.list] : section.list;
    periods.set(section.period, earlier ? { ...earlier, list, data: list } : section);
  }
  return periods.size === sections.length ? sections : [...periods.values()];
}
