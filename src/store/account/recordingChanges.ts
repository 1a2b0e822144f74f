/*
 * Merges a user's changes into the record that the server holds by now. Each merge gets three
 * versions, as opened, as edited and as stored, so that only what the user changed replaces what a
 * colleague may have saved meanwhile. Everything here is computed from the arguments; reading and
 * saving are up to the epics.
 */
import type {
  CallDirections,
  CallRecRule,
  CallRecSettingsData,
  SpeechServices,
} from '@/server/operations/models';
import { entries, fields, type Part, whole } from '../requests/layOver';
import type { CallRecModeAllChange, CallRecSettingsChange, SpeechToTextServices } from './actions';

/** Fields that mean something only together: whoever has changed one of them gets all of his. */
const together =
  <T, Picked>(pick: (record: T) => Picked) =>
  (opened: T, edited: T, stored: T): Picked =>
    whole(pick(opened), pick(edited), pick(stored));

/**
 * Opened with incoming only, edited to incoming and outgoing, and meanwhile stored with internal
 * only, the three come out as edited, not as a mixture.
 */
const directions = together(({ incoming, outgoing, internal }: CallDirections) => ({
  incoming,
  outgoing,
  internal,
}));

/** Whom a rule records. */
export const targetOf = (rule: CallRecRule) => ({
  group_id: rule.group_id,
  group_recording_type: rule.group_recording_type,
  member_id: rule.member_id,
  member_number_id: rule.member_number_id,
  number: rule.number,
  number_type: rule.number_type,
});

const target = together(targetOf);

/**
 * The order counts: the first spread merges field by field, and the groups after it replace their
 * own keys with values that belong together.
 */
export const layOverRule: Part<CallRecRule> = (...versions) => ({
  ...fields<CallRecRule>()(...versions),
  ...target(...versions),
  ...directions(...versions),
});

/**
 * Number makes '7' and 7 the same employee.
 */
const people = entries<{ id: number }>({ keyOf: ({ id }) => Number(id) });

/**
 * The result holds just the directions and the excluded employees; a stored record without a list
 * counts as excluding nobody.
 */
export const layOverModeAll: Part<CallRecModeAllChange> = (opened, edited, stored) => ({
  ...directions(opened, edited, stored),
  exclude_members: people(opened.exclude_members, edited.exclude_members, stored.exclude_members ?? []),
});

export const layOverSettings = (
  opened: CallRecSettingsChange,
  edited: CallRecSettingsChange,
  { availability, ...stored }: CallRecSettingsData,
): CallRecSettingsChange => fields<CallRecSettingsChange>()(opened, edited, stored);

/** One order tells the state of all speech services: what it doesn't name would be switched off. */
export const withOrdered = (
  { SPEECH_ANLT_PAY1, SPEECH_ANLT_PAY2, SPEECH_ANLT_TEXTS }: SpeechServices,
  ordered: Partial<SpeechToTextServices>,
): SpeechToTextServices => ({
  speechAnalytic: Boolean(SPEECH_ANLT_PAY1?.status),
  speechAnalytic2: Boolean(SPEECH_ANLT_PAY2?.status),
  speechAnalyticText: Boolean(SPEECH_ANLT_TEXTS?.status),
  limit: (SPEECH_ANLT_PAY2?.status && SPEECH_ANLT_PAY2.limit_minutes) || undefined,
  ...ordered,
});
