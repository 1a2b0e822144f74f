/*
 * Answers the queries about call counts and call history, and takes orders for callbacks.
 * callsWithin finds the period and its calls, stepsOf cuts the period into hours or days, and
 * countByStep joins the two into one row per step. The history filters first, then cuts out the
 * page, then groups it by day, so its totals cover more than the page shows. An order for a
 * callback is placed only after both numbers have passed their checks; a refusal names the field
 * at fault.
 */
import { type Call, type CallStatus, missedStatuses, statusOf } from '../data/calls';
import { digitsOf, isSipAddress, matches, phoneText } from '../data/texts';
import { dateTimeText, type Period, periodOf, startOfDay } from '../dates';
import { callRecord, daySections, isOfMembers, memberIdsOf, memberText, sum } from './callRecords';
import { type Context, callsOf, type ForProduct, type Paging, productOf, type Resolvers } from './context';
import { refusalIn, refuseField, success } from './outcome';
import { ReportFailure, report } from './reports';

export interface ForPeriod extends ForProduct {
  start_date?: string;
  end_date?: string;
  /**
   * HOUR gives steps of an hour; any other value, or none, gives days.
   */
  period_group?: string;
}

/** The calls that a report is about, newest first. */
export const callsWithin = (args: ForPeriod, context: Context) => {
  const period = periodOf(args.start_date, args.end_date, context.world.now());
  return { period, calls: callsOf(context, args).list(period.from, period.until) };
};

const hour = 3600 * 1000;

/** Beginnings of every hour or day of the period, the empty ones too. */
export const stepsOf = ({ from, until }: Period, group = 'DAY') => {
  const steps: Date[] = [];
  // The first step is the beginning of the period itself, and an empty period has no steps.
  for (let step = from; step < until; ) {
    steps.push(step);
    // Days advance by the calendar, because adding 24 hours would drift when the clocks change.
    step = group === 'HOUR' ? new Date(step.getTime() + hour) : startOfDay(step, 1);
  }
  return steps;
};

/**
 * Each column is a field of the result with the statuses that it counts; a status may stand in
 * several columns or in none.
 */
const countByStep = (args: ForPeriod, context: Context, columns: Record<string, readonly CallStatus[]>) => {
  const { period, calls } = callsWithin(args, context);
  return stepsOf(period, args.period_group).map((step, index, steps) => {
    // The last step has no follower and runs to the end of the period.
    const next = steps[index + 1] ?? period.until;
    const statuses = calls.filter(({ start }) => start >= step && start < next).map(statusOf);
    const counts = Object.entries(columns).map(([name, wanted]) => [
      name,
      statuses.filter((status) => wanted.includes(status)).length,
    ]);
    return { ...Object.fromEntries(counts), period: dateTimeText(step) };
  });
};

interface HistoryArgs extends ForPeriod, Paging {
  call_statuses?: CallStatus[];
  member_ids?: string[];
  search_string?: string;
}

/** A few calls can't be opened, so that this can be seen too. */
const isBroken = ({ course }: Call) => course === 22;

export const callQueries: Resolvers = {
  ...report('callMonitoring', (args: ForPeriod, context) =>
    countByStep(args, context, { inb_succ_cnt: ['INCOMING_SUCCESSFUL'], inb_fail_cnt: missedStatuses }),
  ),
  ...report('missedCalls', (args: ForPeriod, context) =>
    countByStep(args, context, {
      success_callbacks_cnt: ['INCOMING_FAILED_RECALL_SUCCESS'],
      failed_callbacks_cnt: ['INCOMING_FAILED_RECALL_FAILED'],
      no_callbacks_cnt: ['INCOMING_FAILED_NO_RECALL'],
    }),
  ),
  ...report('callsHistory', (args: HistoryArgs, context) => {
    const { call_statuses = [], member_ids = [], offset = 0, limit = 100 } = args;
    const product = productOf(context, args);
    // The conditions must all hold. An empty list of statuses or members doesn't restrict
    // anything, and the search also looks at the names of the colleagues involved.
    const calls = callsWithin(args, context).calls.filter(
      (call) =>
        (call_statuses.length === 0 || call_statuses.includes(statusOf(call))) &&
        isOfMembers(member_ids, call) &&
        matches(
          args.search_string,
          call.number,
          phoneText(call.number),
          call.name,
          ...memberIdsOf(call).map((id) => memberText(product, id)),
        ),
    );
    // Totals come from all calls of the day that passed the filter, the list from the page alone.
    return daySections(calls, calls.slice(offset, offset + limit), (day, listed) => ({
      list: listed.map(callRecord(product)),
      total_calls_count: day.length,
      total_calls_duration: sum(day.map(({ talkSeconds }) => talkSeconds)),
      total_calls_cost: sum(day.map(({ cost }) => cost)),
    }));
  }),
  ...report('callsHistoryOneCall', (args: ForProduct & { context_id: string }, context) => {
    const call = callsOf(context, args).find(args.context_id);
    // An unknown id and a call that can't be opened fail in the same way.
    if (!call || isBroken(call)) {
      throw new ReportFailure('db-error');
    }
    return callRecord(productOf(context, args))(call);
  }),
  getCallbackServiceStatus: (args: ForProduct, context: Context) => ({
    ...success,
    callbackServiceStatus: productOf(context, args).profile.callback,
  }),
};

const groupNumber = 3140;
const wrongFormat = 3141;
const sameNumbers = 3142;

interface Callback extends ForProduct {
  call_to?: string;
  callback_to?: string;
}

/**
 * Returns the code of a refusal, or undefined for a number that may be used.
 */
const checkNumber = (number: string, groupNumbers: readonly string[]): number | undefined => {
  const digits = digitsOf(number);
  // Groups come first: a short extension would otherwise be refused for its format, which hides
  // the real reason.
  if (groupNumbers.includes(number)) {
    return groupNumber;
  }
  // Digits are counted without punctuation, so 1-2 has two and is refused, unless it is a SIP
  // address.
  return isSipAddress(number) || digits.length >= 3 ? refusalIn(number) : wrongFormat;
};

export const callMutations: Resolvers = {
  // A number left out becomes an empty text, which has too few digits.
  placeCallbackRequest: ({ call_to = '', callback_to = '', ...args }: Callback, context: Context) => {
    const groupNumbers = productOf(context, args).groups.map(({ extension }) => extension);
    // The keys double as the field names in a refusal. call_to is checked first, so with two bad
    // numbers it is the one reported.
    for (const [field, number] of Object.entries({ call_to, callback_to })) {
      const code = checkNumber(number, groupNumbers);
      if (code) {
        return refuseField(field, code);
      }
    }
    if (call_to === callback_to) {
      return refuseField('callback_to', sameNumbers);
    }
    callsOf(context, args).order(call_to);
    return success;
  },
};
