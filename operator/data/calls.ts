import { atSecond, dayText, secondOfDay, startOfDay } from '../dates';
import type { ProductProfile } from '../model';
import { createRandom, type Random, seedOf } from '../random';
import { customers } from './customers';
import { groupIds } from './ids';
import { createLines } from './lines';
import { callingMembers } from './members';

export interface Call {
  readonly id: string;
  readonly start: Date;
  readonly direction: 'INCOMING' | 'OUTGOING' | 'INTERNAL';
  readonly answered: boolean;
  /** The outside party; empty between employees and for a conference without one. */
  readonly number: string;
  readonly name: string;
  readonly memberId: string;
  /** Called by the first employee, or called together with them. */
  readonly otherMemberId: string;
  readonly groupId: string | null;
  readonly lineNumber: string;
  readonly dialSeconds: number;
  readonly talkSeconds: number;
  readonly cost: number;
  readonly initType: string;
  /** The outgoing call that answered this missed one. */
  readonly recall: Call | null;
  /** From 0 to 99: picks among the ways in which a call of this kind can go. */
  readonly course: number;
}

type Draft = { -readonly [Key in keyof Call]: Call[Key] };

export const keptDays = 180;

const dayLength = 24 * 3600;
const opensAt = 8 * 3600;
const closesAt = 20 * 3600;
const firstDay = new Date(2020, 0, 1);
const nobody = { number: '', name: '' };
/** Room for the calls of one day, and for the exchanges of one company, in a call's id. */
const idsPerDay = 1_000_000;
const idsPerCall = 100;

/** Days once made serve every operator of this process: nobody changes them. */
const madeDays = new Map<string, readonly Call[]>();
const mostMadeDays = 20_000;

const dayNumber = (date: Date) =>
  Math.round((startOfDay(date).getTime() - firstDay.getTime()) / (dayLength * 1000));

/** Without a caller, an arrow, details or a recording: only the login `calls` has such. */
const isOdd = (course: number) => course === 0 || (course >= 20 && course <= 25);

/** Goes round from call to call, so that a busy day shows every way that an ordinary call can go. */
const courseOf = (id: string) => {
  const call = Math.floor(Number(id) / idsPerCall);
  const day = Math.floor(Number(id) / idsPerDay);
  const course = (call * 7 + day * 37) % 100;
  return isOdd(course) ? 26 : course;
};

/** The calls of one exchange. Each day is made when somebody asks for it, and always the same. */
export class CallLog {
  private readonly added: Call[] = [];
  private readonly startedAt: Date;
  private readonly memberIds: readonly string[];
  private readonly groupIds: readonly string[];
  private readonly lineNumbers: readonly string[];

  constructor(
    private readonly profile: ProductProfile,
    private readonly now: () => Date,
  ) {
    this.startedAt = now();
    this.memberIds = callingMembers(profile);
    this.groupIds = groupIds(profile);
    this.lineNumbers = createLines(profile).map(({ number }) => number);
  }

  /** Newest first. */
  list(from: Date, until: Date): Call[] {
    const now = this.now();
    const last = until < now ? new Date(until.getTime() - 1) : now;
    const earliest = startOfDay(now, -keptDays);
    const calls: Call[] = [];
    for (let day = startOfDay(last); day >= earliest && day >= startOfDay(from); day = startOfDay(day, -1)) {
      calls.push(...this.day(day));
    }
    return [...this.added, ...calls]
      .filter(({ start }) => start >= from && start < until && start <= now)
      .sort((a, b) => b.start.getTime() - a.start.getTime());
  }

  find(id: string): Call | undefined {
    const day = startOfDay(firstDay, Math.floor(Number(id) / idsPerDay));
    const isKept = day >= startOfDay(this.now(), -keptDays) && day <= this.now();
    return [...this.added, ...(isKept ? this.day(day) : [])].find((call) => call.id === id);
  }

  /** One more call than the ordinary ones. */
  add(start: Date, more: Partial<Omit<Call, 'id' | 'start'>>) {
    const count = this.added.length;
    const call = this.makeCall(this.idOf(start, 9000 + count), start, createRandom(count));
    this.added.push({ ...call, ...more });
  }

  /** A call ordered while the server runs. */
  order(number: string) {
    this.add(this.now(), {
      number,
      name: '',
      direction: 'OUTGOING',
      initType: 'WEBCALLBACK',
      groupId: null,
      course: 99,
    });
  }

  private idOf(date: Date, index: number) {
    return String(dayNumber(date) * idsPerDay + index * idsPerCall + (Number(this.profile.id) % idsPerCall));
  }

  private day(date: Date): readonly Call[] {
    const [from, until] = this.hours(date);
    const amount = this.amount(date);
    const key = [this.profile.id, dayText(date), amount, from, until].join('|');
    const known = madeDays.get(key);
    if (known) {
      return known;
    }
    const calls = this.makeDay(date, amount, from, until);
    if (madeDays.size >= mostMadeDays) {
      madeDays.clear();
    }
    madeDays.set(key, calls);
    return calls;
  }

  private amount(date: Date): number {
    const [today, yesterday, usual] = this.profile.calls;
    const age = dayNumber(this.startedAt) - dayNumber(date);
    if (this.memberIds.length === 0 || this.lineNumbers.length === 0) {
      return 0;
    }
    const isWeekend = date.getDay() % 6 === 0;
    return age === 0 ? today : age === 1 ? yesterday : isWeekend ? Math.ceil(usual / 5) : usual;
  }

  /** On the day the server starts, which is never whole, all calls have to fit in before that moment. */
  private hours(date: Date): [number, number] {
    if (dayText(date) !== dayText(this.startedAt)) {
      return [opensAt, closesAt];
    }
    const elapsed = secondOfDay(this.startedAt);
    return elapsed > opensAt + 3600 ? [opensAt, Math.min(elapsed, closesAt - 1)] : [0, elapsed];
  }

  private makeDay(date: Date, amount: number, from: number, until: number): readonly Call[] {
    const random = createRandom(seedOf(this.profile.id, dayText(date)));
    const seconds = Array.from({ length: amount }, () => random.int(from, until)).sort((a, b) => a - b);
    if (until === closesAt && amount > 0) {
      // The last call of a whole day goes on after midnight.
      seconds[amount - 1] = dayLength - 20;
    }
    const calls = seconds.map((second, index) =>
      this.makeCall(this.idOf(date, index), atSecond(date, second), random),
    );
    linkRecalls(calls, random);
    return calls;
  }

  private makeCall(id: string, start: Date, random: Random): Draft {
    const kind = random.next();
    const direction = kind < 0.6 ? 'INCOMING' : kind < 0.9 ? 'OUTGOING' : 'INTERNAL';
    const answered = random.chance(direction === 'INCOMING' ? 0.7 : 0.85);
    const memberId = random.pick(this.memberIds);
    const colleagues = this.memberIds.filter((known) => known !== memberId);
    const otherMemberId = random.pick(colleagues.length > 0 ? colleagues : this.memberIds);
    const customer = random.pick(customers);
    const talkSeconds = answered
      ? random.pick([12, 20, 45, 80, 95, 130, 210, 340, 615, 960, 1260, 1860, 3725])
      : 0;
    const course = courseOf(id);
    const { number, name } = direction === 'INTERNAL' ? nobody : customer;
    return {
      id,
      start,
      direction,
      answered,
      number,
      name,
      memberId,
      otherMemberId,
      groupId:
        direction === 'INCOMING' && this.groupIds.length > 0 && random.chance(0.5)
          ? random.pick(this.groupIds)
          : null,
      lineNumber: random.pick(this.lineNumbers),
      dialSeconds: random.int(3, 40),
      talkSeconds,
      cost: direction === 'OUTGOING' ? Math.round(Math.ceil(talkSeconds / 60) * 180) / 100 : 0,
      initType: direction === 'OUTGOING' ? random.pick(['CALL', 'SIP', 'WEBCALLBACK']) : 'CALL',
      recall: null,
      course,
    };
  }
}

/** Some missed calls are returned by one of the outgoing calls that follow on the same day. */
const linkRecalls = (calls: readonly Draft[], random: Random) => {
  const outgoing = calls.filter(({ direction }) => direction === 'OUTGOING');
  for (const call of calls) {
    if (call.direction !== 'INCOMING' || call.answered || random.chance(0.35)) {
      continue;
    }
    const next = outgoing.findIndex(({ start }) => start > call.start);
    const [recall] = next < 0 ? [] : outgoing.splice(next, 1);
    if (recall) {
      recall.number = call.number;
      recall.name = call.name;
      call.recall = recall;
    }
  }
};

export const missedStatuses = [
  'INCOMING_FAILED_RECALL_SUCCESS',
  'INCOMING_FAILED_RECALL_FAILED',
  'INCOMING_FAILED_NO_RECALL',
] as const;

export type CallStatus =
  | 'INCOMING_SUCCESSFUL'
  | (typeof missedStatuses)[number]
  | 'OUTGOING_SUCCESSFUL'
  | 'OUTGOING_FAILED'
  | 'INTERNAL';

export const statusOf = ({ direction, answered, recall }: Call): CallStatus => {
  if (direction === 'INTERNAL') {
    return 'INTERNAL';
  }
  if (direction === 'OUTGOING') {
    return answered ? 'OUTGOING_SUCCESSFUL' : 'OUTGOING_FAILED';
  }
  if (answered) {
    return 'INCOMING_SUCCESSFUL';
  }
  if (!recall) {
    return 'INCOMING_FAILED_NO_RECALL';
  }
  return recall.answered ? 'INCOMING_FAILED_RECALL_SUCCESS' : 'INCOMING_FAILED_RECALL_FAILED';
};

export const isMissed = (call: Call) => call.direction === 'INCOMING' && !call.answered;

/** Every reason for which a call can get lost, by its code; some never happen here. */
export const losses = {
  101: { stage: 'dial', description: 'Номер занят' },
  102: { stage: 'dial', description: 'Номер недоступен' },
  201: { stage: 'ivr', description: 'Клиент положил трубку в голосовом меню' },
  202: { stage: 'ivr', description: 'Клиент не сделал выбор' },
  301: { stage: 'group', description: 'Никто из группы не ответил' },
  302: { stage: 'group', description: 'В группе нет активных сотрудников' },
  401: { stage: 'member', description: 'Сотрудник не ответил' },
  402: { stage: 'member', description: 'Сотрудник отклонил вызов' },
} as const;

export type LossCode = keyof typeof losses;

/** Why a missed call got lost. */
export const lossOf = ({ groupId, course }: Call): LossCode => {
  if (groupId) {
    return 301;
  }
  return course < 10 ? 101 : course < 15 ? 102 : course < 30 ? 201 : course < 90 ? 401 : 402;
};
