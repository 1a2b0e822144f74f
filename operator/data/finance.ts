/*
 * Makes up the books of one account and answers what it paid and spent. Payments are generated
 * once, on construction, and `pay` adds to them; costs are worked out anew at each question. There
 * `total` relies on `sum`, `sum` asks `day` for each date, and `day` joins the fixed daily fee,
 * the purchases noted by `spend` and the cost of calls.
 */
import { dayText, startOfDay, startOfMonth } from '../dates';
import type { AccountProfile } from '../model';
import { createRandom, seedOf } from '../random';
import { type CallLog, keptDays } from './calls';

export interface Payment {
  payment_sum: number;
  date: string;
}

export interface Costs {
  calls_expenses: number;
  services_expenses: number;
}

/**
 * Drops the tail that binary fractions leave: 0.1 + 0.2 is 0.30000000000000004 and comes out as
 * 0.3.
 */
const kopecks = (sum: number) => Math.round(sum * 100) / 100;
const servicesPerDay = 33.3;
/** Every so many months one has no record at all, and the next only zeros. */
const gapEvery = 17;

/** What a company spends and pays. The calls of the last months cost what the call history says. */
export class Finance {
  readonly payments: Payment[];
  private readonly createdMonthsAgo: number;
  /** What was bought since, by the day. */
  private readonly purchases = new Map<string, number>();

  constructor(
    private readonly profile: AccountProfile,
    private readonly callLogs: () => CallLog[],
    private readonly now: () => Date,
  ) {
    this.createdMonthsAgo = Math.max(...profile.products.map(({ createdMonthsAgo }) => createdMonthsAgo));
    // Must come after `createdMonthsAgo`, which decides how many months get payments.
    this.payments = this.makePayments();
  }

  pay(sum: number) {
    // Goes in front, since the generated payments also run from the newest month back.
    this.payments.unshift({ payment_sum: sum, date: dayText(this.now()) });
  }

  spend(sum: number) {
    const day = dayText(this.now());
    this.purchases.set(day, kopecks((this.purchases.get(day) ?? 0) + sum));
  }

  paymentsWithin(from: Date, until: Date) {
    return this.payments.filter(({ date }) => date >= dayText(from) && date < dayText(until));
  }

  /** Null where the books hold nothing. */
  day(date: Date): Costs | null {
    const now = this.now();
    // Counts calendar months: in March 2025 a day of December 2023 is 24 + 2 - 11 = 15 months ago
    // and gives null, one of November 2023 is 16 and gives zeros.
    const monthsAgo = (now.getFullYear() - date.getFullYear()) * 12 + now.getMonth() - date.getMonth();
    if (date > now || monthsAgo > this.createdMonthsAgo || monthsAgo % gapEvery === gapEvery - 2) {
      return null;
    }
    if (monthsAgo % gapEvery === gapEvery - 1) {
      return { calls_expenses: 0, services_expenses: 0 };
    }
    const services_expenses = kopecks(servicesPerDay + (this.purchases.get(dayText(date)) ?? 0));
    return { calls_expenses: this.callsOn(date), services_expenses };
  }

  sum(from: Date, until: Date): Costs | null {
    const days: Costs[] = [];
    for (let day = startOfDay(from); day < until; day = startOfDay(day, 1)) {
      const costs = this.day(day);
      if (costs) {
        days.push(costs);
      }
    }
    // Null means that not one day had a record; a month of recorded zeros still sums to zeros.
    if (days.length === 0) {
      return null;
    }
    return {
      calls_expenses: kopecks(days.reduce((sum, { calls_expenses }) => sum + calls_expenses, 0)),
      services_expenses: kopecks(days.reduce((sum, { services_expenses }) => sum + services_expenses, 0)),
    };
  }

  total(from: Date, until: Date) {
    const costs = this.sum(from, until);
    return kopecks((costs?.calls_expenses ?? 0) + (costs?.services_expenses ?? 0));
  }

  private callsOn(date: Date) {
    const next = startOfDay(date, 1);
    // Days older than the call history get a cost seeded by account and day, so asking again gives
    // the same sum.
    if (date < startOfDay(this.now(), -keptDays)) {
      return createRandom(seedOf(this.profile.id, dayText(date))).int(0, 9000) / 100;
    }
    const calls = this.callLogs().flatMap((log) => log.list(date, next));
    return kopecks(calls.reduce((sum, { cost }) => sum + cost, 0));
  }

  private makePayments(): Payment[] {
    const random = createRandom(seedOf(this.profile.id, 'payments'));
    const today = dayText(this.now());
    const payments = Array.from({ length: this.createdMonthsAgo + 1 }, (_, monthsAgo) => {
      const month = dayText(startOfMonth(this.now(), -monthsAgo)).slice(0, 8);
      // Two payments of one day whose sum needs exact arithmetic.
      const sums = monthsAgo === 2 ? [0.1, 0.2] : [random.int(10, 50) * 100];
      return sums.map((payment_sum) => ({ payment_sum, date: `${month}05` }));
    });
    // Until the fifth has come, this month's payment would lie in the future, so it is left out.
    return payments.flat().filter(({ date }) => date <= today);
  }
}
