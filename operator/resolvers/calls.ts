import { type Call, type CallStatus, statusOf } from '../data/calls';
import { dateTimeText, dayText, type Period, periodOf, startOfDay } from '../dates';
import type { ProductState } from '../model';
import { type Context, callsOf, type ForProduct, productOf, type Resolvers, success } from './context';
import { report } from './reports';

interface ForPeriod extends ForProduct {
  start_date?: string;
  end_date?: string;
  period_group?: string;
}

const hour = 3600 * 1000;

/** Beginnings of every hour or day of the period, the empty ones too. */
const stepsOf = ({ from, until }: Period, group = 'DAY') => {
  const steps: Date[] = [];
  for (let step = from; step < until; ) {
    steps.push(step);
    step = group === 'HOUR' ? new Date(step.getTime() + hour) : startOfDay(step, 1);
  }
  return steps;
};

const countByStep = (args: ForPeriod, context: Context, statuses: Record<string, CallStatus[]>) => {
  const period = periodOf(args.start_date, args.end_date, context.world.now());
  const steps = stepsOf(period, args.period_group);
  const calls = callsOf(context, args).list(period.from, period.until);
  return steps.map((step, index) => {
    const next = steps[index + 1] ?? period.until;
    const found = calls.filter(({ start }) => start >= step && start < next).map(statusOf);
    const counts = Object.entries(statuses).map(([name, wanted]) => [
      name,
      found.filter((status) => wanted.includes(status)).length,
    ]);
    return { ...Object.fromEntries(counts), period: dateTimeText(step) };
  });
};

const iconOf = ({ direction, answered }: Call) =>
  `${answered ? 'green' : 'red'}_${direction === 'INCOMING' ? 'down' : 'up'}`;

const memberName = ({ members }: ProductState, wanted: string | null) =>
  members.find(({ id }) => id === wanted)?.name ?? 'Удалённый сотрудник';

export const callRecord = (product: ProductState) => (call: Call) => {
  const inside = memberName(product, call.memberId);
  const isMissed = call.direction === 'INCOMING' && !call.answered;
  return {
    context_id: call.id,
    icon_type: iconOf(call),
    context_type: call.direction,
    context_status: call.answered ? '1' : '0',
    external_number: call.number,
    external_number_desc: call.name,
    internal_number_desc: isMissed ? `Пропущенный: ${inside}` : inside,
    context_start_time: dateTimeText(call.start),
    call_duration: call.dialSeconds + call.talkSeconds,
    dial_duration: call.dialSeconds,
    talk_duration: call.talkSeconds,
    context_cost: call.cost,
    recall_context_id: call.recall?.id ?? '',
    context_init_type: call.initType,
    caller_name: call.direction === 'INCOMING' ? call.name : inside,
    context_calls: [],
  };
};

interface HistoryArgs extends ForPeriod {
  limit?: number;
  offset?: number;
  call_statuses?: CallStatus[];
  member_ids?: string[];
  search_string?: string;
}

const withoutBlanks = (text: string) => text.replace(/\s/g, '').toLowerCase();

/** Day sections of one page; a day that a page border cuts appears on both pages. */
export const daySections = (
  calls: readonly Call[],
  page: readonly Call[],
  record: (call: Call) => unknown,
) => {
  const days = [...new Set(page.map(({ start }) => dayText(start)))];
  return days.map((period) => {
    const whole = calls.filter(({ start }) => dayText(start) === period);
    return {
      period,
      list: page.filter(({ start }) => dayText(start) === period).map(record),
      total_calls_count: whole.length,
      total_calls_duration: whole.reduce((sum, { talkSeconds }) => sum + talkSeconds, 0),
      total_calls_cost: whole.reduce((sum, { cost }) => sum + cost, 0),
    };
  });
};

export const callQueries: Resolvers = {
  ...report('callMonitoring', (args: ForPeriod, context) =>
    countByStep(args, context, {
      inb_succ_cnt: ['INCOMING_SUCCESSFUL'],
      inb_fail_cnt: [
        'INCOMING_FAILED_RECALL_SUCCESS',
        'INCOMING_FAILED_RECALL_FAILED',
        'INCOMING_FAILED_NO_RECALL',
      ],
    }),
  ),
  ...report('missedCalls', (args: ForPeriod, context) =>
    countByStep(args, context, {
      success_callbacks_cnt: ['INCOMING_FAILED_RECALL_SUCCESS'],
      failed_callbacks_cnt: ['INCOMING_FAILED_RECALL_FAILED'],
      no_callbacks_cnt: ['INCOMING_FAILED_NO_RECALL'],
    }),
  ),
  ...report('callsHistory', (args: HistoryArgs, context) => {
    const { call_statuses, member_ids, offset = 0, limit = 100 } = args;
    const product = productOf(context, args);
    const { from, until } = periodOf(args.start_date, args.end_date, context.world.now());
    const search = withoutBlanks(args.search_string ?? '');
    const calls = callsOf(context, args)
      .list(from, until)
      .filter(
        (call) =>
          (!call_statuses?.length || call_statuses.includes(statusOf(call))) &&
          (!member_ids?.length ||
            member_ids.map(String).some((id) => id === call.memberId || id === call.otherMemberId)) &&
          withoutBlanks(`${call.number}|${call.name}|${memberName(product, call.memberId)}`).includes(search),
      );
    return daySections(calls, calls.slice(offset, offset + limit), callRecord(product));
  }),
  ...report('callsHistoryOneCall', (args: ForProduct & { context_id: string }, context) => {
    const call = callsOf(context, args).find(String(args.context_id));
    return call ? callRecord(productOf(context, args))(call) : null;
  }),
  getCallbackServiceStatus: () => ({ ...success, callbackServiceStatus: 'ENABLED' }),
};
