/*
 * Translates a list's filter into the removable chips shown above it. Small helpers each turn one
 * part of the filter into no chip, one or several, and the exported function joins them, sorts all
 * but the dates by length and stamps the screen on each. Nothing is kept between calls, so the
 * same filter and members give the same chips.
 */
import type { Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil, dateUnit } from '@/texts/DateUtil';
import { type IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import {
  type DateRange,
  EHistoryFilterListItemType,
  ESpeechChannel,
  type FilterChip,
  type ListFilterChange,
  type SpeechTags,
} from './filter';

/**
 * The helpers do not know the screen; it is added in one place at the end.
 */
type Chip = Omit<FilterChip, 'screen'>;

/**
 * Counts the letters kept; the three dots come on top, so a cut name is 13 characters long.
 */
const NAME_LENGTH = 10;

const { calls } = texts;
const missed = (outcome: string) => `${calls.incomingFailed} - ${outcome}`;

/**
 * The Record type demands a text for each status, so a newly added one fails to compile until it
 * is given here.
 */
const STATUS_TEXTS: Readonly<Record<TCallStatus, string>> = {
  [TCallStatus.INTERNAL]: calls.internal,
  [TCallStatus.INCOMING_SUCCESSFUL]: calls.incoming,
  [TCallStatus.OUTGOING_FAILED]: calls.outgoingFailed,
  [TCallStatus.OUTGOING_SUCCESSFUL]: calls.outgoing,
  [TCallStatus.INCOMING_FAILED_RECALL_SUCCESS]: missed(calls.recalled),
  [TCallStatus.INCOMING_FAILED_RECALL_FAILED]: missed(calls.missed),
  [TCallStatus.INCOMING_FAILED_NO_RECALL]: missed(calls.notRecalled),
};

const CHANNEL_TEXTS: Readonly<Record<ESpeechChannel, string>> = {
  [ESpeechChannel.CLIENT_MEMBER]: texts.callRecord.filters.clientAndEmployer,
  [ESpeechChannel.CLIENT]: texts.callRecord.filters.clientOnly,
  [ESpeechChannel.MEMBER]: texts.callRecord.filters.employerOnly,
};

const shorten = (name: string) => (name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name);

const toNames = (ids: readonly string[], members: readonly Member[]): Chip[] =>
  ids.flatMap((id) => {
    // An id with no member, or a member without a name, yields no chip, though it stays in the
    // filter. While the members are not loaded, no names show at all.
    const name = members.find((member) => member.id === id)?.name;
    return name ? [{ id, text: shorten(name), type: EHistoryFilterListItemType.name }] : [];
  });

const toStatuses = (statuses: readonly TCallStatus[]): Chip[] =>
  statuses.map((id) => ({ id, text: STATUS_TEXTS[id] ?? '', type: EHistoryFilterListItemType.status }));

const toLength = (phrase: string, seconds?: number): string[] => {
  // Zero means the same as no bound, so a range from 0 to 60 shows only its upper end.
  if (!seconds) return [];
  const { minutes, seconds: inSeconds } = texts.global;
  // Minutes begin above 60: 60 stays in seconds, 90 becomes 1.5 and 900 becomes 15.
  return [seconds > 60 ? `${phrase} ${seconds / 60} ${minutes}` : `${phrase} ${seconds} ${inSeconds}`];
};

function toDuration(min?: number, max?: number): Chip[] {
  const { fromPhraseLowercase, toPhraseLowercase } = texts.callRecord.global;
  // Either bound may be missing: 30 and 90 give both phrases joined by a space, 900 alone gives
  // one, and none gives an empty text and so no chip.
  const text = [...toLength(fromPhraseLowercase, min), ...toLength(toPhraseLowercase, max)].join(' ');
  const type = EHistoryFilterListItemType.duration;
  return text ? [{ id: type, text, type }] : [];
}

function toKeyWords(tags?: SpeechTags): Chip[] {
  if (!tags?.speechText) return [];
  const type = EHistoryFilterListItemType.tags;
  const speechText = { string: tags.speechText, type: tags.speechIsSpoken };
  // The key words travel apart from the text, together with whether they were spoken, so sorting
  // by length does not count them.
  return [{ id: type, text: `${CHANNEL_TEXTS[tags.speechChannel] ?? ''}: `, type, speechText }];
}

/** Only a period picked in the calendar: the others show in the list's period switch. */
function toDates({ unit, fromDate, toDate }: DateRange = {}): Chip[] {
  // A range without its first day gives no chip; one without its last day shows the first alone.
  if (unit !== dateUnit.period || !fromDate) return [];
  const first = DateUtil.getFullDate(fromDate);
  const text = toDate ? texts.date.datePeriod(first, DateUtil.getFullDate(toDate)) : first;
  return [{ id: text, text, type: EHistoryFilterListItemType.date }];
}

/** The chips above a list: its dates, then the shortest first, so that many fit on a line. */
export function getHistoryFilterDataByScreen(
  screen: IHistoryScreensNames,
  filter: Partial<ListFilterChange>,
  members: readonly Member[],
): FilterChip[] {
  // Call lists fill employees and record lists memberIds. If both are present employees win, even
  // when empty.
  const { employees, memberIds, statuses, durationMin, durationMax, tags, dateRange } = filter;
  const chips = [
    ...toNames(employees ?? memberIds ?? [], members ?? []),
    ...toStatuses(statuses ?? []),
    ...toDuration(durationMin, durationMax),
    ...toKeyWords(tags),
  ].sort((a, b) => a.text.length - b.text.length);
  // The dates are put in front after the sorting, so their length never moves them. Chips of equal
  // length keep the order in which they were joined.
  return [...toDates(dateRange), ...chips].map((chip) => ({ ...chip, screen }));
}
