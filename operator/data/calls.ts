import { dayText, startOfDay } from '../dates';
import { createRandom, type Random, seedOf } from '../random';
import { customers } from './people';

export type Direction = 'INCOMING' | 'OUTGOING' | 'INTERNAL';

export interface Call {
  id: string;
  start: Date;
  direction: Direction;
  answered: boolean;
  /** The outside party; for an internal call the called employee's extension. */
  number: string;
  name: string;
  memberId: string;
  /** The second employee of an internal call. */
  otherMemberId: string | null;
  groupId: string | null;
  lineNumber: string;
  dialSeconds: number;
  talkSeconds: number;
  cost: number;
  initType: string;
  /** The outgoing call that answered this missed one. */
  recall: Call | null;
  /** Picks among the possible courses of a call of this kind. */
  course: number;
}

export interface CallSource {
  productId: string;
  memberIds: readonly string[];
  groupIds: readonly string[];
  lineNumbers: readonly string[];
  /** Calls of the first day, the day before, and an ordinary working day. */
  amounts: readonly [today: number, yesterday: number, usual: number];
  keptDays: number;
}

const dayLength = 24 * 3600;
const opensAt = 8 * 3600;
const closesAt = 20 * 3600;
const firstDay = new Date(2020, 0, 1);

const dayNumber = (date: Date) =>
  Math.round((startOfDay(date).getTime() - firstDay.getTime()) / (dayLength * 1000));

/** The calls of one product, made day by day when somebody asks for them, always the same ones. */
export class CallLog {
  private readonly days = new Map<string, Call[]>();
  private readonly added: Call[] = [];
  private readonly startedAt: Date;

  constructor(
    private readonly source: CallSource,
    private readonly seed: number,
    private readonly now: () => Date,
  ) {
    this.startedAt = now();
  }

  /** Newest first. */
  list(from: Date, until: Date): Call[] {
    const now = this.now();
    const earliest = startOfDay(now, -this.source.keptDays);
    const calls: Call[] = [];
    const last = until < now ? until : now;
    for (let day = startOfDay(last); day >= earliest && day >= startOfDay(from); day = startOfDay(day, -1)) {
      calls.push(...this.day(day));
    }
    return [...this.added, ...calls]
      .filter(({ start }) => start >= from && start < until && start <= now)
      .sort((a, b) => b.start.getTime() - a.start.getTime());
  }

  find(id: string): Call | undefined {
    const day = startOfDay(firstDay, Math.floor(Number(id) / 10000));
    return this.added.find((call) => call.id === id) ?? this.day(day).find((call) => call.id === id);
  }

  /** A call ordered while the server runs. */
  add(call: Omit<Call, 'id' | 'start'>) {
    const start = this.now();
    const id = String(dayNumber(start) * 10000 + 9000 + this.added.length);
    this.added.push({ ...call, id, start });
  }

  private day(date: Date): Call[] {
    const key = dayText(date);
    const known = this.days.get(key);
    if (known) {
      return known;
    }
    const random = createRandom(seedOf(this.seed, this.source.productId, key));
    const calls = this.makeDay(date, random);
    this.days.set(key, calls);
    return calls;
  }

  private amount(date: Date): number {
    const [today, yesterday, usual] = this.source.amounts;
    const age = dayNumber(this.startedAt) - dayNumber(date);
    if (age === 0) {
      return today;
    }
    if (age === 1) {
      return yesterday;
    }
    return date.getDay() % 6 === 0 ? Math.ceil(usual / 5) : usual;
  }

  private makeDay(date: Date, random: Random): Call[] {
    if (this.source.memberIds.length === 0 || this.source.lineNumbers.length === 0) {
      return [];
    }
    const [from, until] = this.hours(date);
    const seconds = Array.from({ length: this.amount(date) }, () => random.int(from, until)).sort(
      (a, b) => a - b,
    );
    const calls = seconds.map((second, index) => {
      const start = new Date(startOfDay(date).getTime() + second * 1000);
      return this.makeCall(String(dayNumber(date) * 10000 + index), start, random);
    });
    this.linkRecalls(calls, random);
    return calls;
  }

  /** On the day the server starts, all calls have to fit in before that moment. */
  private hours(date: Date): [number, number] {
    const elapsed = Math.floor((this.startedAt.getTime() - startOfDay(date).getTime()) / 1000);
    if (elapsed < 0 || elapsed >= dayLength) {
      return [opensAt, closesAt];
    }
    return elapsed > opensAt + 3600 ? [opensAt, Math.min(elapsed, closesAt)] : [0, elapsed];
  }

  private makeCall(id: string, start: Date, random: Random): Call {
    const { memberIds, groupIds, lineNumbers } = this.source;
    const kind = random.next();
    const direction = kind < 0.6 ? 'INCOMING' : kind < 0.9 ? 'OUTGOING' : 'INTERNAL';
    const answered = random.chance(direction === 'INCOMING' ? 0.72 : 0.85);
    const customer = random.pick(customers);
    const memberId = random.pick(memberIds);
    const others = memberIds.filter((other) => other !== memberId);
    const otherMemberId = direction === 'INTERNAL' && others.length > 0 ? random.pick(others) : null;
    const talkSeconds = answered
      ? random.pick([12, 20, 45, 80, 95, 130, 210, 340, 615, 960, 1260, 1860, 3725])
      : 0;
    return {
      id,
      start,
      direction,
      answered,
      number: customer.number,
      name: customer.name,
      memberId,
      otherMemberId,
      groupId:
        direction === 'INCOMING' && groupIds.length > 0 && random.chance(0.6) ? random.pick(groupIds) : null,
      lineNumber: random.pick(lineNumbers),
      dialSeconds: random.int(3, 40),
      talkSeconds,
      cost: direction === 'OUTGOING' ? Math.ceil(talkSeconds / 60) * 1.8 : 0,
      initType: direction === 'OUTGOING' ? random.pick(['CALL', 'SIP', 'WEBCALLBACK']) : 'CALL',
      recall: null,
      course: random.int(0, 99),
    };
  }

  private linkRecalls(calls: Call[], random: Random) {
    const outgoing = calls.filter(({ direction }) => direction === 'OUTGOING');
    for (const call of calls) {
      if (call.direction !== 'INCOMING' || call.answered || random.chance(0.4)) {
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
  }
}

export type CallStatus =
  | 'INCOMING_SUCCESSFUL'
  | 'INCOMING_FAILED_RECALL_SUCCESS'
  | 'INCOMING_FAILED_RECALL_FAILED'
  | 'INCOMING_FAILED_NO_RECALL'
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
