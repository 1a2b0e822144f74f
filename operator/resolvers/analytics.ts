/*
 * Turns the calls of an exchange into report figures. A report first asks select for the calls of
 * a period, narrowed to lines and groups, and for the days of that period. It then filters by
 * direction or loss and hands the remaining lists to small counting helpers, for the whole period
 * or by day, step, hour or member. The helpers work on plain lists of calls and share no state.
 * Shares of a total go through rate, so an empty list gives 0 instead of NaN.
 */
import { type Call, isMissed, type LossCode, losses, lossOf } from '../data/calls';
import { dateTimeText, dayText } from '../dates';
import type { ProductState } from '../model';
import { callRecord, sum } from './callRecords';
import { callsWithin, type ForPeriod, stepsOf } from './calls';
import { type Context, type Paging, productOf, type Resolvers } from './context';
import { report } from './reports';

interface AnalyticsArgs extends ForPeriod {
  lines?: string[];
  group_ids?: string[];
}

/**
 * An empty choice means everything, and so does one that names every existing item.
 */
const isAll = (wanted: readonly string[], all: readonly string[]) =>
  wanted.length === 0 || all.every((item) => wanted.includes(item));

/** Calls of the chosen period, lines and groups, and the beginnings of its steps. */
const select = (args: AnalyticsArgs, context: Context) => {
  const { lines = [], group_ids = [] } = args;
  const product = productOf(context, args);
  // These reports name their last day by its first moment.
  const { period, calls } = callsWithin({ ...args, end_date: args.end_date?.slice(0, 10) }, context);
  // Once all lines are chosen no number is compared, so a call on a line that the product doesn't
  // list stays in too.
  const hasAllLines = isAll(
    lines,
    product.lines.map(({ number }) => number),
  );
  const hasAllGroups = isAll(
    group_ids,
    product.groups.map(({ id }) => id),
  );
  // A call without a group passes only while all groups are chosen; picking some of them drops it.
  const chosen = calls.filter(
    ({ lineNumber, groupId }) =>
      (hasAllLines || lines.includes(lineNumber)) &&
      (hasAllGroups || (groupId !== null && group_ids.includes(groupId))),
  );
  // No group is passed to stepsOf, so these are days even when the request asks for hours.
  return { product, period, calls: chosen, days: stepsOf(period) };
};

const ofDay = (calls: readonly Call[], day: Date) => {
  const text = dayText(day);
  return calls.filter(({ start }) => dayText(start) === text);
};

/**
 * A Map keeps the place of the first entry for a number but the value of the last. In a list that
 * runs newest first, the oldest call therefore stands for its number.
 */
const onePerNumber = (calls: readonly Call[]) => [
  ...new Map(calls.map((call) => [call.number, call])).values(),
];

/**
 * A fraction with four decimals: 1 of 3 gives 0.3333.
 */
const rate = (part: number, whole: number) => (whole === 0 ? 0 : Math.round((part / whole) * 10000) / 10000);
/**
 * One decimal, taken from the rounded rate: 1 of 3 gives 0.3333, then 333, then 33.3.
 */
const percent = (part: number, whole: number) => Math.round(rate(part, whole) * 1000) / 10;

/**
 * Splits the calls into three parts that add up to all of them. With 10 calls, 6 answered and 4 of
 * those long enough, quality is 4 (40%), low quality 2 (20%) and missed 4 (40%). A threshold of 0
 * makes every answered call a quality one.
 */
const qualityOf = (calls: readonly Call[], leastSeconds: number) => {
  const answered = calls.filter((call) => call.answered);
  const quality = answered.filter(({ talkSeconds }) => talkSeconds >= leastSeconds).length;
  return {
    quality_calls_qty: quality,
    quality_calls_percent: percent(quality, calls.length),
    low_quality_calls_qty: answered.length - quality,
    low_quality_calls_percent: percent(answered.length - quality, calls.length),
    missed_calls_qty: calls.length - answered.length,
    missed_calls_percent: percent(calls.length - answered.length, calls.length),
  };
};

const recallsOf = (missed: readonly Call[]) => {
  const recalled = missed.filter(({ recall }) => recall);
  const answered = recalled.filter(({ recall }) => recall?.answered).length;
  // Minutes from the missed call to the call back. The fallback to start just satisfies the type,
  // since the list holds only calls with a recall.
  const waits = recalled.map(
    ({ start, recall }) => ((recall?.start ?? start).getTime() - start.getTime()) / 60000,
  );
  // The rates are shares of all missed calls, not of those called back: with 10 missed, 5 recalled
  // and 4 reached, answered_rate is 0.4.
  return {
    total: missed.length,
    recalled: recalled.length,
    answered,
    notanswered: recalled.length - answered,
    notcalled: missed.length - recalled.length,
    recalled_rate: rate(recalled.length, missed.length),
    answered_rate: rate(answered, missed.length),
    notcalled_rate: rate(missed.length - recalled.length, missed.length),
    recall_avg: waits.length === 0 ? 0 : Math.round(sum(waits) / waits.length),
  };
};

const stages = ['dial', 'ivr', 'group', 'member'] as const;
/**
 * Object keys are strings, while lossOf is compared by strict equality with numbers; without the
 * conversion no call would match.
 */
const codes = Object.keys(losses).map(Number) as LossCode[];

/**
 * Codes without calls stay in with a count of 0, so the rows are the same for every list of calls.
 */
const reasonsOf = (missed: readonly Call[], stage: (typeof stages)[number]) =>
  codes
    .filter((code) => losses[code].stage === stage)
    .map((code) => ({
      code,
      description: losses[code].description,
      count: missed.filter((call) => lossOf(call) === code).length,
    }));

const byStage = (missed: readonly Call[]) =>
  Object.fromEntries(
    stages.map((stage) => {
      const reasons = reasonsOf(missed, stage);
      return [stage, { count: sum(reasons.map(({ count }) => count)), reasons, details: reasons }];
    }),
  );

const membersOf = ({ members }: ProductState, calls: readonly Call[], leastSeconds: number) =>
  members.map(({ id, name }) => {
    // Only memberId counts, so an internal call belongs to one member. Members without calls still
    // get a row of zeros.
    const own = calls.filter(({ memberId }) => memberId === id);
    return { name, total_calls: own.length, ...qualityOf(own, leastSeconds) };
  });

interface HistoryArgs extends AnalyticsArgs, Paging {
  miss_category?: string;
  end_reason?: string | number;
}

const hours = Array.from({ length: 24 }, (_, hour) => hour);
const tenths = (value: number) => Math.round(value * 10) / 10;

export const analyticsQueries: Resolvers = {
  ...report(
    'outgoingQualityCalls',
    (args: AnalyticsArgs & { call_duration?: number; unique_calls?: boolean }, context) => {
      const { product, calls, days } = select(args, context);
      // The threshold comes in minutes: 2 becomes 120 seconds, and none becomes 0.
      const leastSeconds = (args.call_duration ?? 0) * 60;
      const outgoing = calls.filter(({ direction }) => direction === 'OUTGOING');
      // Repeats are removed over the whole period before the split by day, so a number called on
      // two days shows up on one of them.
      const counted = args.unique_calls ? onePerNumber(outgoing) : outgoing;
      return {
        ...qualityOf(counted, leastSeconds),
        list_by_date: days.map((day) => ({
          date: dayText(day),
          ...qualityOf(ofDay(counted, day), leastSeconds),
        })),
        list_members: membersOf(product, counted, leastSeconds),
      };
    },
  ),
  ...report('incomingMissedTime', (args: AnalyticsArgs & { calls_voice_menu?: boolean }, context) => {
    const { calls, days } = select(args, context);
    // Only an explicit false leaves out calls lost in the voice menu. Answered calls pass before
    // lossOf is asked about them.
    const incoming = calls.filter(
      (call) =>
        call.direction === 'INCOMING' &&
        (args.calls_voice_menu !== false || call.answered || losses[lossOf(call)].stage !== 'ivr'),
    );
    // The averages divide by all days of the period, those without calls too: 12 calls between 9
    // and 10 over 5 days, 3 of them lost, give 2.4 in total, 1.8 served and 0.6 abandoned.
    return hours.map((hour) => {
      const ofHour = incoming.filter(({ start }) => start.getHours() === hour);
      const lost = ofHour.filter(isMissed).length;
      return {
        hour: `${String(hour).padStart(2, '0')}:00:00`,
        served_avg: tenths((ofHour.length - lost) / days.length),
        abandoned_avg: tenths(lost / days.length),
        total_calls_avg: tenths(ofHour.length / days.length),
      };
    });
  }),
  ...report('missedCallsReasons', (args: AnalyticsArgs, context) => {
    const { calls, period } = select(args, context);
    const missed = calls.filter(isMissed);
    return {
      list: stepsOf(period, args.period_group).map((step, index, steps) => {
        const next = steps[index + 1] ?? period.until;
        // The end is exclusive, so a call exactly on a border counts in the later step alone.
        const found = missed.filter(({ start }) => start >= step && start < next);
        return { period: dateTimeText(step), period_count: found.length, ...byStage(found) };
      }),
      info: { total_count: missed.length, reasons: byStage(missed) },
    };
  }),
  ...report('missedCallsReasonsHistory', (args: HistoryArgs, context) => {
    const { offset = 0, limit = 100, miss_category = '', end_reason } = args;
    const { product, calls } = select(args, context);
    // Without an end_reason nothing is found: Number(undefined) is NaN, which equals no code.
    const found = calls.filter(
      (call) =>
        isMissed(call) &&
        losses[lossOf(call)].stage === miss_category.toLowerCase() &&
        lossOf(call) === Number(end_reason),
    );
    return {
      total_count: found.length,
      total_duration: sum(found.map(({ dialSeconds }) => dialSeconds)),
      list: found.slice(offset, offset + limit).map(callRecord(product)),
    };
  }),
  /** The first row sums up the others. */
  ...report('incomingRecalls', (args: AnalyticsArgs & { check_voice_menu?: boolean }, context) => {
    const { calls, days } = select(args, context);
    const missed = calls.filter(
      (call) => isMissed(call) && (args.check_voice_menu !== false || losses[lossOf(call)].stage !== 'ivr'),
    );
    // Repeats are removed within a day, so a number missed on two days counts once in each and
    // twice in the summary row.
    const perDay = days.map((day) => ({ date: dayText(day), missed: onePerNumber(ofDay(missed, day)) }));
    // The summary carries the first day of the period as its date, or the current one if there are
    // no days.
    const all = {
      date: dayText(days[0] ?? context.world.now()),
      missed: perDay.flatMap((day) => day.missed),
    };
    return [all, ...perDay].map((row) => ({ date: row.date, ...recallsOf(row.missed) }));
  }),
};
