import {
  ESpeechChannel,
  ESpeechIsSpoken,
  type ListFilterChange,
  type SpeechTags,
} from '@/store/history/filter';
import { defaultChosenStatuses } from '@/store/history/limits';
import type { TCallStatus } from '@/texts/enumIndex';

/** The pages of the filter's sheet. */
export enum IFilterScreen {
  main = 'main',
  employees = 'employees',
  calls = 'calls',
  tags = 'tags',
  duration = 'duration',
  manualDuration = 'manualDuration',
}

/** All that the sheet lets its user choose. */
export interface FilterChoice {
  /** Member ids; none means all. */
  employees: readonly string[];
  /** All of them when nothing is narrowed. */
  statuses: readonly TCallStatus[];
  /** Seconds. */
  durationMin?: number;
  durationMax?: number;
  tags: SpeechTags;
}

export const defaultTags: SpeechTags = {
  speechText: '',
  speechIsSpoken: ESpeechIsSpoken.SPOKEN,
  speechChannel: ESpeechChannel.CLIENT_MEMBER,
};

export const emptyChoice: FilterChoice = {
  employees: [],
  statuses: defaultChosenStatuses,
  tags: defaultTags,
};

/** What a list's filter has chosen by now. */
export const toChoice = (filter: Partial<ListFilterChange> = {}): FilterChoice => ({
  employees: filter.employees ?? filter.memberIds ?? [],
  statuses: filter.statuses?.length ? filter.statuses : defaultChosenStatuses,
  durationMin: filter.durationMin || undefined,
  durationMax: filter.durationMax || undefined,
  tags: filter.tags?.speechText ? filter.tags : defaultTags,
});

export const isSameSet = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((value) => b.includes(value));

/** Whether something other than the period narrows the list. */
export const isNarrowed = ({ employees, statuses, durationMin, durationMax, tags }: FilterChoice) =>
  employees.length > 0 ||
  statuses.length < defaultChosenStatuses.length ||
  Boolean(durationMin || durationMax || tags.speechText);

/** The chosen ones without those that were pressed, or with them. */
export const toggle = <T>(chosen: readonly T[], pressed: T): T[] =>
  chosen.includes(pressed) ? chosen.filter((value) => value !== pressed) : [...chosen, pressed];
