/*
 * Works out which phones ring, one after the other, when nobody answers a call, and whether each
 * talk would be recorded. A called line leads through the black list to a scheme, its block for
 * that time and the block's steps; an internal number leads straight to a group or an employee.
 * The generators yield stops and return whether the call goes on, so each caller must look at that
 * result before it takes the next step. Where the stored records don't settle what happens, an
 * unknown stop ends the course.
 */
import { isConnected } from './data/services';
import { isSipAddress } from './data/texts';
import { dayText, parseDate, secondOfDay } from './dates';
import type {
  AutoRule,
  AutoSchedule,
  Group,
  GroupMember,
  IvrNode,
  Member,
  MemberNumber,
  ProductState,
  RecordingRule,
} from './model';

/** What the stored records leave open. */
type Known<Value> = Value | 'unknown';

export interface Call {
  /** One of the exchange's lines, or the internal number of an employee or a group. */
  to: string;
  /** Nothing where it isn't identified. */
  from?: string;
  at: Date;
}

export interface Stop {
  /** The phone that rings, or the address that gets a message. */
  place: string;
  /** If it is answered there. */
  isRecorded: Known<boolean>;
}

/** One stop after the other as long as nobody answers. In the end: whether the next step of a scheme follows. */
type Course = Generator<Stop, boolean>;

const unknown: Stop = { place: 'unknown', isRecorded: 'unknown' };

/**
 * Returning false after the unknown stop keeps later steps from being listed as if they were
 * certain.
 */
function* giveUp(): Course {
  yield unknown;
  return false;
}

function* sendMessage(kind: 'voice mail' | 'fax', address: unknown): Course {
  yield { place: `${kind} ${address}`, isRecorded: false };
  return false;
}

interface Times {
  from: string | null;
  to: string | null;
  rules: readonly { day: string; date: string | null; from: string; to: string }[];
}

/**
 * Sunday comes first because getDay() counts from it.
 */
const weekdays = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'];

/**
 * Parts that are missing count as 0: "09:30" gives 34200.
 */
const toSeconds = (time: string) => {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return (hours * 60 + minutes) * 60 + seconds;
};

/**
 * A date decides alone, whatever the day says. Otherwise a name is compared by its start, so both
 * "MON" and "MONDAY" fit a Monday.
 */
function isDay(day: string, date: string | null, at: Date) {
  if (date) return date === dayText(at);
  const isWeekend = [0, 6].includes(at.getDay());
  if (day.startsWith('ALL')) return true;
  if (day.startsWith('WORK')) return !isWeekend;
  return day === 'OFF' || day === 'HOLIDAYS' ? isWeekend : day.startsWith(weekdays[at.getDay()] ?? '');
}

/**
 * Both ends count as inside: with 09:00:00 to 18:00:00 a call at 18:00:00 fits and one at 18:00:01
 * doesn't. Without rules the whole period fits.
 */
function covers({ from, to, rules }: Times, at: Date): boolean {
  if ((from && at < parseDate(from)) || (to && at > parseDate(to))) return false;
  const isTime = (rule: Times['rules'][number]) =>
    isDay(rule.day, rule.date, at) &&
    secondOfDay(at) >= toSeconds(rule.from) &&
    secondOfDay(at) <= toSeconds(rule.to);
  return rules.length === 0 || rules.some(isTime);
}

const isAnyOtherTime = ({ schedule }: IvrNode) =>
  !schedule || (!schedule.from && !schedule.to && schedule.rules.length === 0);

/**
 * Brings an employee's schedule into the shape that covers reads, so that schemes and personal
 * rules are judged by the same code.
 */
const toTimes = ({ from, until, items }: AutoSchedule): Times => ({
  from,
  to: until,
  rules: items.map(({ day_type, valid_date, valid_from_time, valid_until_time }) => ({
    day: day_type,
    date: valid_date,
    from: valid_from_time,
    to: valid_until_time,
  })),
});

/** The steps that a scheme has for this time; none where it hangs up. */
function findSteps(blocks: readonly IvrNode[], at: Date): Known<readonly IvrNode[]> {
  // Blocks without any limits are kept out here, or they would compete with each scheduled block.
  const fitting = blocks.filter((block) => {
    const { schedule } = block;
    if (!schedule || isAnyOtherTime(block)) return false;
    return covers(
      { ...schedule, rules: schedule.rules.map((rule) => ({ ...rule, date: rule.exact_day })) },
      at,
    );
  });
  // Nothing says which of two blocks for the same time comes first.
  if (fitting.length > 1) return 'unknown';
  // A scheduled block goes before one for any other time. With neither, the empty list means that
  // the call ends without a stop.
  return (fitting[0] ?? blocks.find(isAnyOtherTime))?.items ?? [];
}

/** Whether an entry of the black list means this caller: "*" any symbols, "#" one, "-" a range. */
function isMeant(entry: string, caller: string) {
  const [first = '', last] = entry.split('-');
  if (last !== undefined && !isSipAddress(entry)) {
    // Text order equals number order when lengths are the same: "100-199" takes in 150, while 1500
    // fails by its length.
    const isRange = [first, last].every((end) => /^\d+$/.test(end)) && first.length === caller.length;
    return isRange && first <= caller && caller <= last;
  }
  // Special characters are escaped first; the other way round, the dots put in for "*" and "#"
  // would be escaped too. "7495*" becomes "7495.*" and fits 74951112201.
  const pattern = entry
    .replace(/[.+()[\]\\^$?{}|]/g, '\\$&')
    .replaceAll('*', '.*')
    .replaceAll('#', '.');
  return new RegExp(`^${pattern}$`, 'i').test(caller);
}

/** Follows a call through what is stored, as the screens describe it to those who set it. */
export function followCall(product: ProductState, { to, from, at }: Call): Stop[] {
  // Being one of the exchange's lines makes the call incoming; anything else counts as internal.
  // Recording and personal rules both depend on this.
  const line = product.lines.find(({ number }) => number === to);
  const direction = line ? 'incoming' : 'internal';

  const isRecorded = (talk: { member?: Member; number?: MemberNumber; group?: Group; phone: string }) => {
    const { tariff, mode, all, rules } = product.recording;
    const { member, number, group, phone } = talk;
    if (!tariff || tariff === 'disabled' || mode === 'manual') return false;
    if (mode === 'all') {
      // For a phone outside the exchange there is no member, the id becomes NaN and equals
      // nothing, so the exclusions don't touch it.
      return all[direction] && !all.exclude_members.some(({ id }) => id === Number(member?.id));
    }
    // A rule is judged by the first thing it names: a group, then an employee, then a number.
    const judge = (rule: RecordingRule): Known<boolean> => {
      if (!rule.active || !rule[direction]) return false;
      if (rule.group_id) {
        const isAlsoDirect = rule.group_recording_type === 'group_and_direct';
        const ruled = product.groups.find(({ id }) => Number(id) === rule.group_id);
        // In a call to a group, just the rule for that very group fits. In a direct call, a
        // group's rule fits its members if it is of the kind 'group_and_direct'. A rule for a
        // group that no longer exists fits neither.
        return ruled === group
          ? Boolean(group)
          : !group && isAlsoDirect && Boolean(ruled?.members.some(({ id }) => id === member?.id));
      }
      if (rule.member_id) {
        // Without a number of its own the rule covers all phones of the employee.
        const isDevice = !rule.member_number_id || rule.member_number_id === Number(number?.id);
        return rule.member_id === Number(member?.id) && isDevice;
      }
      // Whose number it has to be is said nowhere.
      return [to, from, phone].includes(rule.number ?? '') && 'unknown';
    };
    const answers = rules.map(judge);
    // One certain yes outweighs an unknown, and an unknown outweighs a no. No rules at all give
    // false.
    return answers.includes(true) || (answers.includes('unknown') && 'unknown');
  };

  // Returns true when each phone stops ringing after its wait, so that the caller may try what
  // comes next. An inactive main number leaves nothing to ring and also gives true.
  function* ringNumbers(member: Member, choice: string, group?: Group): Course {
    const main = member.numbers.find(({ id }) => id === member.default_number_id);
    const active = member.numbers.filter((number) => number.is_active);
    const isMainOnly = /^default_number$/i.test(choice);
    if (isMainOnly && !main) return yield* giveUp();
    const isSipOnly = choice === 'only_sip';
    const rung = active.filter(
      (number) => (!isMainOnly || number === main) && (!isSipOnly || number.protocol === 'PROTOCOL_SIP'),
    );
    // Phones that ring together don't wait for each other, so one without an end must not hide the
    // rest from the list.
    const isAtOnce = /^all_numbers(_parallel)?$/i.test(choice);
    for (const number of rung) {
      const phone = number.number;
      yield { place: phone, isRecorded: isRecorded({ member, number, group, phone }) };
      // Without a stored wait nobody can tell whether the next phone gets its turn.
      if (number.wait_time === null) return yield* giveUp();
      // It rings until the caller hangs up.
      if (number.wait_time === 0 && !isAtOnce) return false;
    }
    return !rung.some(({ wait_time }) => wait_time === 0);
  }

  function* ringGroup(id: unknown): Course {
    const group = product.groups.find((known) => Number(known.id) === Number(id));
    if (!group) return yield* giveUp();
    const { dial_alg_group: algorithm, dial_alg_users: phones } = group;
    // The filter makes a new array, so sorting doesn't disturb the order stored in the group.
    const members = group.members
      .filter(({ active }) => active)
      .sort((one, other) => one.priority - other.priority);
    /** Whose phone rings until the caller hangs up. */
    let endless: GroupMember | undefined;
    for (const entry of members) {
      // With priorities 1, 1 and 2 under 'parallel_by_priority', an endless first member still
      // lets the second ring, but the third is never reached. Under 'parallel' all three ring.
      const isAtOnce =
        algorithm === 'parallel' ||
        (algorithm === 'parallel_by_priority' && entry.priority === endless?.priority);
      if (endless && !isAtOnce) return false;
      const member = product.members.find((known) => known.id === entry.id);
      if (!member) continue;
      const choice = phones === 'member_card_option' ? member.dial_algorithm : phones;
      // False comes back after an unknown stop as well, and then holds up later members in the
      // same way. Numbers are rung directly here, so personal rules play no part in a group call.
      if (!(yield* ringNumbers(member, choice, group))) endless = entry;
    }
    return !endless;
  }

  // A rule has the last word: whatever its target returns, the result is false and the scheme
  // doesn't resume.
  function* act({ action, param }: AutoRule['execute'], passed: readonly Member[]): Course {
    if (action === 'VOICE_MAIL') return yield* sendMessage('voice mail', param);
    if (action === 'REDIRECT_GROUP') yield* ringGroup(param);
    if (action === 'REDIRECT_MEMBER') yield* ringMember(param, passed);
    if (action === 'REDIRECT_EXT_NUMBER') {
      const phone = param ?? '';
      yield { place: phone, isRecorded: isRecorded({ phone }) };
    }
    return false;
  }

  function* ringMember(id: unknown, passed: readonly Member[] = []): Course {
    const member = product.members.find((known) => Number(known.id) === Number(id));
    // The employees already passed are remembered so that two who redirect to each other don't
    // loop: from A to B and back to A ends with an unknown stop.
    if (!member || passed.includes(member)) return yield* giveUp();
    const applies = ({ active, call_incoming, call_internal, schedule }: AutoRule) =>
      active && (line ? call_incoming : call_internal) && (!schedule || covers(toTimes(schedule), at));
    // Without a limit to the wait a rule's turn never comes.
    const rules = member.auto_secretary.rules.filter((rule) => rule.wait_time > 0 && applies(rule));
    // The employee's own phones come first, before any rule. Their result counts only if no rule
    // applies.
    const goesOn = yield* ringNumbers(member, member.dial_algorithm);
    const [rule] = rules;
    if (!rule) return goesOn;
    // Nothing stored tells which of several fitting rules wins.
    if (rules.length > 1) return yield* giveUp();
    return yield* act(rule.execute, [...passed, member]);
  }

  // A greeting rings nowhere and lets the next step follow; messages end the course. A step of
  // another kind, such as a menu, depends on the caller and ends as unknown.
  function* takeStep({ action, attributes }: IvrNode): Course {
    const { target, fwd_target_id: id, fwd_number, timeout, email } = attributes ?? {};
    if (action === 'play') return true;
    if (action === 'voice_mail') return yield* sendMessage('voice mail', email);
    if (action === 'fax') return yield* sendMessage('fax', email);
    if (target === 'acd') return yield* ringGroup(id);
    if (target === 'member') return yield* ringMember(id);
    if (target !== 'number') return yield* giveUp();
    const phone = String(fwd_number);
    yield { place: phone, isRecorded: isRecorded({ phone }) };
    // With timeouts of 30 and 20, two numbers in a row give two stops; without a timeout the
    // second would not be certain.
    return timeout ? true : yield* giveUp();
  }

  function* start(): Course {
    if (!line) {
      const group = product.groups.find(({ extension }) => extension === to);
      if (group) return yield* ringGroup(group.id);
      // An extension that nobody has passes undefined on, which matches no employee and gives the
      // unknown stop.
      return yield* ringMember(product.members.find(({ extension }) => extension === to)?.id);
    }
    const { black, services, schemes } = product;
    if (isConnected(services, 'BW_LIST')) {
      // Of a white list only the name is kept: nobody is on it.
      if (black.active !== 'black') return false;
      // Returning before any stop means that the call is turned away and the list stays empty.
      if (!from && !black.allow_unknown_number) return false;
      if (from && black.list_numbers.some(({ number }) => isMeant(number, from))) return false;
    }
    const scheme = schemes.find(({ id }) => id === line.active_fwd_schema_id);
    // A line whose scheme isn't found is unknown, whereas a scheme without steps simply ends the
    // call.
    const steps = scheme ? findSteps(scheme.ivr, at) : 'unknown';
    if (steps === 'unknown') return yield* giveUp();
    for (const step of steps) if (!(yield* takeStep(step))) return false;
    return false;
  }

  // Spreading runs the generator to its end and keeps the stops alone; the final true or false is
  // dropped.
  return [...start()];
}
