/*
 * Joins the texts of the home screen, analytics and settings with those for balance, calls,
 * finance and missed calls into one `dashboard` object. The larger sections come from neighbouring
 * modules and keep their own structure here.
 */
import { byCode } from '../shared';
import { businessAnalytics } from './businessAnalytics';
import { home } from './home';
import { settingsTexts } from './settings';

/**
 * Five widget tags, from `CallsWidget` to `SchemesWidget`, are also the keys of `home.empty`, so a
 * renamed tag must change in both places. In `calls.periods` the week is in the accusative,
 * 'неделю', and does not fit where the plain 'неделя' is needed.
 */
export const dashboard = {
  wats: { title: 'ZEDI' },
  /** The cards of the home screen by their tags. */
  widgets: {
    Balance: 'Баланс',
    Calls: 'Отчеты',
    BusinessAnalyticsWidget: 'Бизнес-аналитика',
    CallsWidget: 'Вызовы',
    GroupsWidget: 'Группы',
    CallRecordsWidget: 'Записи',
    VoiceMailWidget: 'Голосовая почта',
    SchemesWidget: 'Схемы IVR',
  },
  // `||` replaces an empty name as well as null or undefined: id '12' with the name '' gives
  // 'Виртуальная АТС №12'. With `??` the empty name would leave just the number.
  numberedExchange: ({ id, name }: { id: string; name?: string | null }) =>
    `${name || 'Виртуальная АТС'} №${id}`,
  home,
  businessAnalytics,
  balance: { control: 'Контроль расходов' },
  calls: {
    periods: { day: 'день', month: 'месяц', week: 'неделю' },
    periodsTitle: 'Период вызовов',
    title: 'Вызовы',
    accepted: 'принятые',
    missed: 'пропущенные',
    hintText:
      'Отчёт показывает общее количество принятых и пропущенных звонков для выбранной виртуальной АТС.\nДетальные данные доступны в отчётах «Аналитика» и «Мониторинг» в Личном кабинете.',
  },
  finance: {
    title: 'Финансы',
    costs: {
      title: 'Расходы',
      tabs: { day: 'По дням', month: 'Весь месяц' },
      mobile: 'Услуги связи',
      services: 'Услуги',
      empty: 'У вас нет расходов за этот месяц',
    },
    payments: {
      title: 'Платежи',
      types: byCode({
        1: 'Банковский перевод',
        2: 'Электронный платёж',
        3: 'Банковская карта',
        4: 'Оплата наличными',
      }),
      empty: 'У вас не было платежей за этот месяц',
    },
  },
  missed: {
    countAll: 'Всего',
    failedCallbacks: 'Не дозвонились',
    noCallbacks: 'Не перезвонили',
    successCallbacks: 'Перезвонили',
    title: 'Пропущенные',
  },
  settings: settingsTexts,
} as const;
