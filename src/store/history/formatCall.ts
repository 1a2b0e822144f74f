import type { CallHistoryEntry, CallLeg } from '@/server/operations/models';
import {
  type Currency,
  type DurationParts,
  getCurrencyFormatted,
  getDurationFormatted,
} from '@/texts/format';

export interface FormattedLeg extends Omit<CallLeg, 'members'> {
  members?: FormattedLeg[];
  formattedStartTime: string;
  formattedTalkDuration: DurationParts;
  /** The leg's number among all of the call, from 1; a leg comes before its members. */
  level: number;
}

/** A call as the lists and its own screen show it. */
export interface FormattedCall extends Omit<CallHistoryEntry, 'context_calls'> {
  context_calls: FormattedLeg[];
  formattedConextStartTime: string;
  formattedTalkDuration: DurationParts;
  formattedContextCost: Currency;
  /** How many legs the call has. */
  levels: number;
}

const TIME = /(\d\d:\d\d):\d\d$/;

/** The server writes local time, so nothing needs to be parsed: that would be slow for long lists. */
const getTime = (dateTime?: string | null) => TIME.exec(dateTime ?? '')?.[1] ?? '';

export function formatCall(call: CallHistoryEntry): FormattedCall {
  let levels = 0;
  const formatLeg = (leg: CallLeg): FormattedLeg => {
    const level = ++levels;
    return {
      ...leg,
      level,
      members: leg.members?.length ? leg.members.map(formatLeg) : undefined,
      formattedStartTime: getTime(leg.call_start_time),
      formattedTalkDuration: getDurationFormatted(leg.talk_duration ?? 0),
    };
  };
  const context_calls = (call.context_calls ?? []).map(formatLeg);
  return {
    ...call,
    context_calls,
    levels,
    formattedConextStartTime: getTime(call.context_start_time),
    formattedTalkDuration: getDurationFormatted(call.talk_duration ?? 0),
    formattedContextCost: getCurrencyFormatted(String(call.context_cost ?? '')),
  };
}
