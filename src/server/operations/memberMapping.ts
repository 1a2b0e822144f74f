/*
 * Turns an employee from the server's answer into two forms. toStoredMember fills in a missing
 * login and secretary and converts the schedules, leaving rule order and numbers as they came.
 * toMember starts from that result, then orders the rules, masks outside numbers and supplies a
 * default rule. Saves need the stored form, since the shown one differs from what the server
 * holds.
 */
import { maskKnownNumber } from '@/texts/format';
import { selectionOf } from './document';
import {
  type AutoAttendantRule,
  EAutoAttendantAction,
  EAutoAttendantStatus,
  type EScheduleDay,
  getDefaultAutoAttendantRule,
  isRobotRole,
  type Member,
  ruleNameGenerator,
  type TimetableRule,
  type TimetableSchedule,
} from './models';
import { compareNameList } from './numberSorting';
import { mapDayTypeReverse } from './schedule';

/** Each field of an employee, with what is wanted of it if it is a record. */
const wanted: Record<keyof Member, string> = {
  id: '',
  name: '',
  extension: '',
  email: '',
  mobile: '',
  department: '',
  position: '',
  dial_algorithm: '',
  role_id: '',
  sip_access: '',
  subst_ani_abonent_id: '',
  default_number_id: '',
  password: '',
  login: '',
  groups: 'id name desc',
  numbers: 'id number protocol is_active wait_time order',
  auto_secretary: `status rules {
    id active wait_time name call_internal call_incoming voice_message_id
    execute { action param wait_time }
    notifications { action param }
    schedule { id from until items { id day_type valid_from_time valid_until_time valid_date } }
  }`,
};

/** What is asked of every employee. */
export const MEMBER = selectionOf(wanted);

interface ServerScheduleItem {
  id: string;
  day_type: EScheduleDay;
  valid_from_time?: string | null;
  valid_until_time?: string | null;
  valid_date?: string | null;
}

/**
 * The entries arrive as `items`, while the rest of the program reads them as `rules`.
 */
interface ServerSchedule extends Pick<TimetableSchedule, 'id' | 'from' | 'until'> {
  items?: ServerScheduleItem[] | null;
}

type ServerRule = Omit<AutoAttendantRule, 'schedule'> & { schedule?: ServerSchedule | null };

/**
 * Login and secretary may be null or absent here, though Member requires both.
 */
export type ServerMember = Omit<Member, 'auto_secretary' | 'login'> & {
  login?: string | null;
  auto_secretary?: { status: EAutoAttendantStatus; rules?: ServerRule[] | null } | null;
};

const toTimetableRule = (item: ServerScheduleItem): TimetableRule => ({
  id: item.id,
  day: mapDayTypeReverse(item.day_type),
  exact_day: item.valid_date,
  from: item.valid_from_time,
  to: item.valid_until_time,
});

/**
 * A schedule without items becomes one with an empty list of rules.
 */
const toSchedule = ({ id, from, until, items }: ServerSchedule): TimetableSchedule => ({
  id,
  from,
  until,
  rules: (items ?? []).map(toTimetableRule),
});

/**
 * Only a redirect to an outside number is masked, and in a copy, so the rule passed in keeps its
 * own param. A missing param is masked as an empty string.
 */
const toShownExecute = (execute: AutoAttendantRule['execute']): AutoAttendantRule['execute'] =>
  execute?.action === EAutoAttendantAction.REDIRECT_EXT_NUMBER
    ? { ...execute, param: maskKnownNumber(execute.param ?? '', true) }
    : execute;

const toRule = (rule: ServerRule): AutoAttendantRule => ({
  ...rule,
  schedule: rule.schedule ? toSchedule(rule.schedule) : null,
});

/** The active rules first, each part by name from the last to the first. */
const toShownRules = (rules: AutoAttendantRule[]): AutoAttendantRule[] => {
  // A secretary without rules is shown with one inactive default rule, so the list on screen isn't
  // empty.
  if (rules.length === 0) {
    return [getDefaultAutoAttendantRule(ruleNameGenerator())];
  }
  // Sorting and reversing work in place, hence the copy. With active A and B and inactive C, the
  // reversed order C, B, A ends as B, A, C.
  const ordered = [...rules].sort(compareNameList).reverse();
  return [...ordered.filter(({ active }) => active), ...ordered.filter(({ active }) => !active)].map(
    (rule) => ({ ...rule, execute: toShownExecute(rule.execute) }),
  );
};

/** An employee as he is stored: a save is laid over him. One without a secretary has none that could answer. */
export const toStoredMember = (member: ServerMember): Member => ({
  ...member,
  login: member.login ?? '',
  auto_secretary: {
    status: member.auto_secretary?.status ?? EAutoAttendantStatus.NOT_AVAILABLE,
    rules: (member.auto_secretary?.rules ?? []).map(toRule),
  },
});

/** An employee as the screens show him. */
export const toMember = (member: ServerMember): Member => {
  const stored = toStoredMember(member);
  // The stored form has a secretary in every case, so whether the server sent one must be asked of
  // `member` below; otherwise an employee without one would get the default rule.
  const { status, rules } = stored.auto_secretary;
  return {
    ...stored,
    auto_secretary: {
      status: isRobotRole(member.role_id) ? EAutoAttendantStatus.NOT_AVAILABLE : status,
      rules: member.auto_secretary ? toShownRules(rules) : [],
    },
  };
};
