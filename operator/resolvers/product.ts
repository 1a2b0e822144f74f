import { type Context, type ForProduct, productOf, type Resolvers, success } from './context';

const historyDays = 180;

export const productQueries: Resolvers = {
  product: (args: ForProduct, context: Context) => ({
    calls_history_period_limit_days: historyDays,
    services: productOf(context, args).services,
  }),
  roles: () => [
    { id: '1', name: 'Администратор', desc: 'Полный доступ', is_paid: false, is_available: true },
    { id: '2', name: 'Сотрудник', desc: 'Свои звонки', is_paid: false, is_available: true },
    { id: '8', name: 'Робот', desc: 'Без входа в кабинет', is_paid: false, is_available: true },
  ],
  currentVersion: ({ product_id }: ForProduct) => ({ ...success, product_id, plan_id: '400000025' }),
  getTariffInfo: () => ({
    tariff_info: {
      tariff_id: '1',
      can_show_tariff: true,
      can_switch_tariff: true,
      tariff_has_already_changed: false,
      available_tariffs: [
        { tariff_id: '1', tariff_name: 'Поминутный', calls_cost: 1.8, switch_cost: 0, subscribe_fee: 0 },
      ],
    },
  }),
  getPlanInfo: () => ({
    ...success,
    planInfo: {
      plan_id: '400000025',
      plan_name: 'Расширенная',
      abonent_fee: 990,
      can_show_plan: true,
      available_plans: [],
    },
  }),
  aniNumbers: (args: ForProduct, context: Context) => productOf(context, args).lines,
  incomingLines: (args: ForProduct, context: Context) => productOf(context, args).lines,
  melodies: () => [{ id: '1', name: 'Классика', is_system: true }],
  blackWhiteListInfo: () => ({
    active: 'BLACK',
    black: { allow_unknown_number: true, list_numbers: [] },
  }),
  callRecTariff: () => [{ mode: 'all', price_minute: 0, price_month: 300, active: true }],
  getSpeechToTextServiceState: () => ({
    ...success,
    speechAnltService: {
      SPEECH_ANLT_PAY1: { status: true, price_month: 300 },
      SPEECH_ANLT_PAY2: { status: false, price_minute: 1.5, limit_minutes: 0 },
      SPEECH_ANLT_TEXTS: { status: true, price_month: 200 },
      SPEECH_ANLT_DEMO: false,
      SPEECH_ANLT_EX: false,
      SPEECH_ANLT_IN_OUT: false,
      SPEECH_IVR_RCG: false,
      CALL_REC: true,
    },
  }),
};
