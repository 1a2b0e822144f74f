import dayjs from 'dayjs';
import type { CallHistoryEntry, CallLeg } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { CallContextInitType, CallContextType } from '@/texts/enums/callTypes';
import {
  type Currency,
  type DurationParts,
  getCurrencyFormatted,
  getDurationFormatted,
  getPhoneNumberFormatted,
  sipNumberCheck,
} from '@/texts/format';
import { callNames } from '@/texts/spoken';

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

/** The "HH:mm" of a "YYYY-MM-DD HH:mm:ss". Long lists have many, so none is parsed. */
const getTime = (dateTime?: string | null) => dateTime?.slice(11, 16) ?? '';

// The added fields stand before the copied ones: engines are many times slower at adding fields to a copy.
export function formatCall(call: CallHistoryEntry): FormattedCall {
  let levels = 0;
  const formatLeg = (leg: CallLeg): FormattedLeg => {
    const level = ++levels;
    return {
      level,
      formattedStartTime: getTime(leg.call_start_time),
      formattedTalkDuration: getDurationFormatted(leg.talk_duration ?? 0),
      ...leg,
      members: leg.members?.length ? leg.members.map(formatLeg) : undefined,
    };
  };
  const context_calls = (call.context_calls ?? []).map(formatLeg);
  return {
    levels,
    formattedConextStartTime: getTime(call.context_start_time),
    formattedTalkDuration: getDurationFormatted(call.talk_duration ?? 0),
    formattedContextCost: getCurrencyFormatted(String(call.context_cost ?? '')),
    ...call,
    context_calls,
  };
}

const PHONE_NUMBER = /^[+\d\s()-]+$/;

/** The outside party as it can be dialled and copied: some are shown by their name, and kept without the plus. */
export const getOutsideNumber = ({
  external_number,
  external_number_desc: shown,
}: Pick<CallHistoryEntry, 'external_number' | 'external_number_desc'>): string =>
  shown && (PHONE_NUMBER.test(shown) || sipNumberCheck(shown) || !external_number)
    ? shown
    : getPhoneNumberFormatted(external_number);

/** Whom a call was with. Conferences have nobody outside. */
export const getCallTitle = ({ external_number_desc }: CallHistoryEntry): string =>
  external_number_desc || texts.history.audioConference;

const BY_EMPLOYEE: readonly unknown[] = [
  CallContextInitType.SIP,
  CallContextInitType.CALL,
  CallContextInitType.SIPDIRECT,
  CallContextInitType.CALLCENTER,
];

/** The company's side of a call: who placed it, or where it came in. */
export const getCallDescription = (call: CallHistoryEntry): string =>
  (call.context_type === CallContextType.OUTGOING && BY_EMPLOYEE.includes(call.context_init_type)
    ? call.caller_name
    : call.internal_number_desc) ?? '';

/** When a call began, for places without a heading that names the day. */
export function getCallStart({ context_start_time, formattedConextStartTime: time }: FormattedCall): string {
  const start = dayjs(context_start_time, DateUtil.BACK_FULL_DATE_TIME_FORMAT_S);
  return !start.isValid() || start.isSame(dayjs(), 'day') ? time : start.format('DD.MM HH:mm');
}

/** Whether the texts of a call say what its picture shows: the server writes "Пропущенный" before who missed it. */
export const isPictureDescribed = (call: CallHistoryEntry): boolean =>
  call.icon_type != null &&
  `${getCallTitle(call)} ${getCallDescription(call)}`.includes(callNames[call.icon_type]);
