/*
 * Shows and switches what a product is subscribed to: tariff, plan, cloud space, speech services
 * and BA_LITE. The offers are fixed tables here, while the chosen ids, the services and the space
 * live in the product that productOf finds. A switch checks that it is allowed, changes the
 * product and charges the account, so later queries show the new state. Plans are tied to groups:
 * the number of existing groups limits which plans can be chosen, and the chosen plan rebuilds the
 * service that allows groups.
 */
import { keptDays } from '../data/calls';
import { paidRole, robotRole } from '../data/members';
import { connect, createServices } from '../data/services';
import type { Service } from '../model';
import { accountOf, buy, type Context, type ForProduct, productOf, type Resolvers } from './context';
import { askedRefusal, refuse, success } from './outcome';

const role = (id: string, name: string, is_paid = false) => ({
  id,
  name,
  desc: '',
  is_paid,
  is_available: true,
});

const roles = [
  role('1', 'Сотрудник'),
  role('2', 'Бухгалтер'),
  role('4', 'Старший сотрудник'),
  role('5', 'Руководитель группы'),
  role('6', 'Маркетолог'),
  role('7', 'Руководитель компании'),
  role(robotRole, 'Робот'),
  role('9', 'Администратор'),
  role(paidRole, 'Кадровая служба', true),
  role('22', 'Только звонки'),
  role('23', 'Подрядчик'),
];

/**
 * Ids are strings and are compared strictly with the tariff_id that switchTariff receives.
 */
const tariffs = [
  { tariff_id: '1', tariff_name: 'Поминутный', calls_cost: 1.8, switch_cost: 0, subscribe_fee: 0 },
  { tariff_id: '2', tariff_name: 'Пакет 300', calls_cost: 1.5, switch_cost: 100, subscribe_fee: 390 },
  { tariff_id: '3', tariff_name: 'Пакет 1000', calls_cost: 1.1, switch_cost: 100, subscribe_fee: 990 },
];

/**
 * Plans differ in name, icon, fee and groups; the rest is common. Channels follow from groups, so
 * a plan with 30 groups has 40. The reasons are empty here and are filled for a given product by
 * plansFor.
 */
const plan = (
  plan_id: string,
  plan_name: string,
  icon_name: string,
  abonent_fee: number,
  groups: number,
) => ({
  plan_id,
  plan_name,
  icon_name,
  abonent_fee,
  members_count: 3,
  additional_member_cost: 150,
  communication_channels_count: 10 + groups,
  switch_additional_services_cost: 0,
  switch_cost: 0,
  calls_unlimited_cost: 0,
  reasons: [] as string[],
  unblocking_reasons: [] as string[],
  groups,
});

const plans = [
  plan('virtual', 'Виртуальный номер', 'white_star', 190, 0),
  plan('400000024', 'Базовая', 'one_star', 490, 1),
  plan('400000025', 'Расширенная', 'two_star', 990, 10),
  plan('400000026', 'Максимальная', 'three_star', 1990, 30),
  plan('400000027', 'Партнерская', 'comet', 1490, 5),
];

/** From so many groups on a plan also records by rules. */
const extendedGroups = 5;

/** A plan that allows fewer groups than there are can't be chosen. */
const plansFor = (groupsCount: number) =>
  plans.map((offer) => ({
    ...offer,
    reasons:
      groupsCount > offer.groups
        ? [
            `Сейчас групп: ${groupsCount}, а эта версия допускает не больше ${offer.groups}`,
            'Удалите лишние группы',
          ]
        : [],
  }));

/**
 * The keys are the only values accepted as extra_space.
 */
const megabytes: Record<string, number> = { EXTRA_1_GB: 1024, EXTRA_5_GB: 5120 };

export const productQueries: Resolvers = {
  product: (args: ForProduct, context: Context) => ({
    calls_history_period_limit_days: keptDays,
    services: productOf(context, args).services,
  }),
  roles: () => roles,
  currentVersion: (args: ForProduct, context: Context) => ({
    ...success,
    product_id: args.product_id,
    plan_id: productOf(context, args).planId,
  }),
  getTariffInfo: (args: ForProduct, context: Context) => {
    const { profile, tariff } = productOf(context, args);
    // The switch is shown as denied by profile and as already used separately, while switchTariff
    // refuses on either one.
    return {
      tariff_info: {
        tariff_id: tariff.id,
        can_show_tariff: true,
        can_switch_tariff: profile.tariff !== 'denied',
        tariff_has_already_changed: tariff.hasChanged,
        available_tariffs: tariffs,
      },
    };
  },
  getPlanInfo: (args: ForProduct, context: Context) => {
    const { planId, groups } = productOf(context, args);
    // With a planId that is not in the table the name and fee come out undefined, but the query
    // still succeeds.
    const current = plans.find(({ plan_id }) => plan_id === planId);
    return {
      ...success,
      planInfo: {
        plan_id: planId,
        plan_name: current?.plan_name,
        abonent_fee: current?.abonent_fee,
        can_show_plan: true,
        available_plans: plansFor(groups.length),
      },
    };
  },
  cloudStorage: (args: ForProduct, context: Context) => {
    const { cloud, profile } = productOf(context, args);
    return { ...success, ...cloud, extra_1GB_fee: profile.cloud.fee1, extra_5GB_fee: profile.cloud.fee5 };
  },
  getSpeechToTextServiceState: (args: ForProduct, context: Context) => {
    const { speech, recording } = productOf(context, args);
    // CALL_REC comes from the recording tariff, not from the speech settings: it is true for any
    // tariff but disabled or an empty one.
    return {
      ...success,
      speechAnltService: {
        SPEECH_ANLT_PAY1: { status: speech.SPEECH_ANLT_PAY1, price_month: 300 },
        SPEECH_ANLT_PAY2: {
          status: speech.SPEECH_ANLT_PAY2,
          price_minute: 1.5,
          limit_minutes: speech.limit_minutes,
        },
        SPEECH_ANLT_TEXTS: { status: speech.SPEECH_ANLT_TEXTS, price_month: 200 },
        SPEECH_ANLT_DEMO: false,
        SPEECH_ANLT_EX: false,
        SPEECH_ANLT_IN_OUT: false,
        SPEECH_IVR_RCG: false,
        CALL_REC: recording.tariff !== 'disabled' && recording.tariff !== '',
      },
    };
  },
};

interface SpeechSwitch extends ForProduct {
  SPEECH_ANLT_PAY1?: boolean;
  SPEECH_ANLT_PAY2?: boolean;
  SPEECH_ANLT_TEXTS?: boolean;
  limit_minutes?: number;
}

export const productMutations: Resolvers = {
  switchTariff: ({ tariff_id, ...args }: ForProduct & { tariff_id: string }, context: Context) => {
    const { tariff, profile } = productOf(context, args);
    // One change is allowed: hasChanged is set below, and no resolver here resets it.
    if (tariff.hasChanged || profile.tariff === 'denied') {
      return refuse(5005, 'Сменить тариф сейчас нельзя');
    }
    tariff.id = tariff_id;
    // Moving to tariff 2 or 3 charges 100, and moving to tariff 1 charges 0.
    accountOf(context).charge(tariffs.find((offer) => offer.tariff_id === tariff_id)?.switch_cost ?? 0);
    tariff.hasChanged = true;
    return success;
  },
  switchPlan: ({ plan_id, ...args }: ForProduct & { plan_id: string | number }, context: Context) => {
    const product = productOf(context, args);
    // The id may come as a number, while the table holds strings, so 400000025 has to be converted
    // to match.
    const wanted = plansFor(product.groups.length).find((offer) => offer.plan_id === String(plan_id));
    // The same reasons that getPlanInfo shows decide here. With 6 groups a plan for 5 is refused,
    // and with exactly 5 it is accepted. An unknown plan has no reasons, so it gets its own
    // message.
    if (!wanted || wanted.reasons.length > 0) {
      return refuse(5005, ...(wanted?.reasons ?? ['Нет такой версии']));
    }
    product.planId = wanted.plan_id;
    // The plan's whole fee is charged at the moment of the switch.
    accountOf(context).charge(wanted.abonent_fee);
    const isGroups = ({ code }: Service) => code === 'ALLOW_GROUPS';
    // Only the ALLOW_GROUPS service is made anew, with the limit of the new plan. Taking the whole
    // fresh list would lose which other services the product has connected.
    const groups = createServices({ ...product.profile, groupLimit: wanted.groups }).filter(isGroups);
    // The old entry is dropped before the new one is added, otherwise there would be two with one
    // code.
    product.services = [...product.services.filter((service) => !isGroups(service)), ...groups];
    // This has to follow the line above, as it works on the new array. A plan with 0 groups, such
    // as virtual, leaves the service off.
    connect(product.services, ['ALLOW_GROUPS'], wanted.groups > 0);
    // The plans with 5, 10 and 30 groups connect it. Moving to a smaller plan does not disconnect
    // it here.
    if (wanted.groups >= extendedGroups) connect(product.services, ['CALLS_REC_RULES']);
    // Cleared on every successful switch, whichever plan was chosen.
    for (const service of product.services) if (service.code === 'PROFILE') service.limit_quantity = null;
    return success;
  },
  cloudStorageUpgrade: ({ extra_space, ...args }: ForProduct & { extra_space: string }, context: Context) => {
    // The size is looked up before anything changes, so an unknown one adds no space and costs
    // nothing.
    const extra = megabytes[extra_space];
    if (!extra) {
      return refuse(3100, `Нет такого объема: ${extra_space}`);
    }
    const { cloud, profile } = productOf(context, args);
    // Space is counted in megabytes and adds up over purchases: 1024 with EXTRA_5_GB becomes 6144.
    cloud.available_space += extra;
    // Past the check above only two sizes are possible, so whatever is not EXTRA_1_GB is
    // EXTRA_5_GB. A profile without a fee is charged 0.
    accountOf(context).charge((extra_space === 'EXTRA_1_GB' ? profile.cloud.fee1 : profile.cloud.fee5) ?? 0);
    return success;
  },
  switchSpeechToText: ({ product_id, ...changes }: SpeechSwitch, context: Context) => {
    // product_id is kept out of the changes, or Object.assign would write it into the speech
    // settings. Fields that were not sent keep their values.
    const { speech } = productOf(context, { product_id });
    Object.assign(speech, changes);
    return { ...success, speechToTextServices: speech };
  },
  switchBALite: ({ status, ...args }: ForProduct & { status: boolean }, context: Context) => {
    // Switching on goes through buy, while switching off merely disconnects the service.
    if (status) buy(context, args, 'BA_LITE');
    else connect(productOf(context, args).services, ['BA_LITE'], false);
    return { ...success, BALiteService: { status: status ? 'ENABLED' : 'AVAILABLE' } };
  },
  bpmCreateRequest: (request: { type: string; name?: string; phone?: string }, context: Context) => {
    const asked = askedRefusal(request);
    // A request is kept only when none of its text fields asks for a refusal.
    if (!asked) {
      accountOf(context).salesRequests.push(request);
    }
    return asked ?? success;
  },
};
