/*
 * Reads and changes how a product records calls: the tariff, the mode, the settings for recording
 * all calls, the delivery settings and the rules. All of it lives in the product's recording
 * object, but some choices also reach its services: a tariff switches CALLS_REC, the rule mode
 * buys CALLS_REC_RULES, and delivery by e-mail buys FILE_BY_EMAIL. Creating and updating a rule
 * are one function, told apart by whether a rule_id came.
 */
import { connect, isConnected } from '../data/services';
import type { Recording, RecordingRule } from '../model';
import { accountOf, buy, type Context, type ForProduct, productOf, type Resolvers } from './context';
import { refusalIn, refuse, success } from './outcome';

/**
 * The keys are the tariff modes as stored, standart included, so they must match the profile's
 * spelling or the prices go missing.
 */
const prices: Record<string, { price_minute: number; price_month: number }> = {
  standart: { price_minute: 0.5, price_month: 0 },
  all: { price_minute: 0, price_month: 900 },
  disabled: { price_minute: 0, price_month: 0 },
};

const modes = ['manual', 'all', 'rule'];

export const recordingQueries: Resolvers = {
  callRecTariff: (args: ForProduct, context: Context) => {
    const { profile, recording, planId } = productOf(context, args);
    // A profile may already list the unlimited one, so the Set below keeps it from appearing
    // twice.
    const { tariffs } = profile.recording;
    // Whoever was missing the unlimited one finds it in another plan.
    const offered = planId === profile.plan ? tariffs : [...new Set([...tariffs, 'all'])];
    return offered.map((mode) => ({
      mode,
      ...prices[mode],
      active: mode === recording.tariff,
    }));
  },
  callRecMode: (args: ForProduct, context: Context) => {
    const { recording, services } = productOf(context, args);
    // Every mode is listed, but rule is marked unavailable until its service is connected, by a
    // larger plan or by choosing the mode.
    return modes.map((mode) => ({
      mode,
      active: mode === recording.mode,
      available: mode !== 'rule' || isConnected(services, 'CALLS_REC_RULES'),
    }));
  },
  callRecModeAll: (args: ForProduct, context: Context) => productOf(context, args).recording.all,
  callRecSettings: (args: ForProduct, context: Context) => ({
    status: 1000,
    errorCode: null,
    data: {
      ...productOf(context, args).recording.settings,
      availability: {
        rec_dest: ['cloud', 'cloud_and_email', 'email'],
        delete_noize: true,
        rec_multichannel: true,
      },
    },
  }),
  callRecRules: (args: ForProduct, context: Context) => productOf(context, args).recording.rules,
};

/**
 * Excluded employees come as plain string ids and are stored as objects with a numeric id.
 */
interface ModeAllArgs extends ForProduct, Partial<Omit<Recording['all'], 'exclude_members'>> {
  exclude_members?: string[];
}

interface RuleArgs extends ForProduct, Partial<Record<keyof RecordingRule, unknown>> {
  rule_id?: string;
  desc?: string;
}

/**
 * Missing values must become null first, because Number(undefined) is NaN and Number(null) is 0,
 * which would look like a real id.
 */
const numberOrNull = (value: unknown) => (value === null || value === undefined ? null : Number(value));
/**
 * Without the check a missing value would be stored as the word "null" or "undefined".
 */
const textOrNull = (value: unknown) => (value === null || value === undefined ? null : String(value));

/**
 * Builds a rule whole, so fields left out of an update return to their defaults. A rule is active
 * unless told false, while each direction is off unless told true.
 */
const savedRule = (id: number, rule: RuleArgs): RecordingRule => ({
  id,
  active: rule.active !== false,
  group_id: numberOrNull(rule.group_id),
  group_recording_type: textOrNull(rule.group_recording_type),
  member_id: numberOrNull(rule.member_id),
  member_number_id: numberOrNull(rule.member_number_id),
  number: textOrNull(rule.number),
  number_type: textOrNull(rule.number_type),
  email: String(rule.email ?? ''),
  desc: (rule.desc ?? '').trim(),
  incoming: rule.incoming === true,
  outgoing: rule.outgoing === true,
  internal: rule.internal === true,
});

/** Two rules for the same employee, group or number would contradict each other. */
const targetOf = ({ group_id, member_id, member_number_id, number }: RecordingRule) =>
  [group_id, member_id, member_number_id, number].join('|');

const saveRule = ({ rule_id, product_id, ...fields }: RuleArgs, context: Context) => {
  const product = productOf(context, { product_id });
  const { rules } = product.recording;
  // A new rule takes the next id from the product's counter before it is checked, so a refused one
  // leaves a gap. Converting the fields first lets a group sent as "12" match a stored 12.
  const rule = savedRule(rule_id ? Number(rule_id) : ++product.nextId, { product_id, ...fields });
  const asked = refusalIn(rule.desc);
  // The directions do not count in the comparison: a rule for group 12 gives the key 12|||, so a
  // second one is refused even if it covers other calls. The rule's own id is skipped so that it
  // can be saved again.
  if (asked || rules.some((known) => known.id !== rule.id && targetOf(known) === targetOf(rule))) {
    return refuse(asked ?? 3106, 'Такое правило уже есть');
  }
  const index = rules.findIndex(({ id }) => id === rule.id);
  // An existing rule is replaced in its place, and a new one, with index -1, goes to the end.
  rules.splice(index < 0 ? rules.length : index, 1, rule);
  return success;
};

export const recordingMutations: Resolvers = {
  callRecTariff: ({ mode, ...args }: ForProduct & { mode: string }, context: Context) => {
    const { recording, services } = productOf(context, args);
    // The comparison must come before the assignment below. Going from standart to all charges
    // 900, and choosing all again charges nothing.
    if (recording.tariff !== mode) accountOf(context).charge(prices[mode]?.price_month ?? 0);
    recording.tariff = mode;
    connect(services, ['CALLS_REC'], mode !== 'disabled');
    return success;
  },
  callRecMode: ({ mode, ...args }: ForProduct & { mode: string }, context: Context) => {
    productOf(context, args).recording.mode = mode;
    // Choosing the mode buys the service it depends on; leaving the mode does not disconnect it.
    if (mode === 'rule') buy(context, args, 'CALLS_REC_RULES');
    return success;
  },
  callRecModeAll: ({ product_id, exclude_members = [], ...directions }: ModeAllArgs, context: Context) => {
    const { recording } = productOf(context, { product_id });
    // Directions that were not sent keep their values, but the excluded employees are always
    // replaced, so leaving them out empties the list.
    recording.all = {
      ...recording.all,
      ...directions,
      exclude_members: exclude_members.map((id) => ({ id: Number(id) })),
    };
    return success;
  },
  callRecSettings: (
    { product_id, ...settings }: ForProduct & Partial<Recording['settings']>,
    context: Context,
  ) => {
    const { recording } = productOf(context, { product_id });
    // The check below looks at the merged settings, so sending only a new rec_dest passes if an
    // address was stored earlier. Nothing is saved until it passes.
    const saved = { ...recording.settings, ...settings };
    if (saved.rec_dest !== 'cloud' && !saved.rec_mail) {
      return refuse(3101, 'Не указан email для записей');
    }
    recording.settings = saved;
    // Both email and cloud_and_email need the service, so the test is for anything but cloud.
    if (saved.rec_dest !== 'cloud') buy(context, { product_id }, 'FILE_BY_EMAIL');
    return success;
  },
  callRecRuleCreate: saveRule,
  callRecRuleUpdate: saveRule,
  callRecRuleDelete: ({ rule_id, ...args }: ForProduct & { rule_id: string }, context: Context) => {
    const { recording } = productOf(context, args);
    // Stored ids are numbers, so the string has to be converted or the strict comparison would
    // remove nothing.
    recording.rules = recording.rules.filter(({ id }) => id !== Number(rule_id));
    return success;
  },
};
