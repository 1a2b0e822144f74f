/*
 * Holds the texts for changing the call tariff and the product version, from the costs and terms
 * to the result. Amounts, dates and names are not part of them: the screens join these fragments
 * with their own values. The two document links are read from the settings when the module loads.
 */
import { settings } from '../settings';
import type { TextValue } from '../shared';

/**
 * The details of `denied` and `monthly` end in a colon and expect a phone number after them; those
 * of `success` end in 'на' and expect the new tariff. `lostAnswer` covers an unknown outcome,
 * where the change may already have been made.
 */
export const tariff = {
  title: 'Тариф на связь',
  callCost: 'Стоимость звонков:',
  minPayment: 'Минимальный платеж:',
  changeCost: 'Стоимость перехода:',
  changeDate: 'Дата перехода:',
  now: 'немедленно',
  from: 'от',
  rubles: 'руб.',
  perMinute: 'руб./мин.',
  perMonth: 'руб./мес.',
  details: 'Подробнее о тарифах на сайте',
  detailsDetails: 'Нажимая кнопку «Изменить тариф», вы соглашаетесь с условиями изменения тарифа на связь',
  onceMonthly: 'Тариф на связь можно менять один раз в месяц',
  submit: 'Подключить',
  submitDetails: 'Изменить тариф',
  lostAnswer: 'Ответ не получен. Проверьте, какой тариф подключен, прежде чем менять его снова.',
  detailsUrl: settings.tariffsUrl,
  // Starts with `&`, so it only fits an address that already has a query: 7 gives '&productId=7'.
  // The id is inserted without encoding.
  detailsUrlQueries: (productId: TextValue) => `&productId=${productId}`,
  info: {
    denied: {
      title: 'Обратитесь к вашему\nменеджеру ',
      details:
        'Для вашей версии Виртуальной АТС недоступно изменение тарифа на связь.\nДля смены тарифа на связь необходимо обратиться к вашему менеджеру по телефону:',
    },
    monthly: {
      title: 'Вы уже меняли тариф на связь',
      details:
        'Тариф на связь можно менять один раз в месяц.\nВы можете поменять тариф в следующем месяце или обратитесь к вашему менеджеру по телефону:',
    },
    success: { title: 'Тариф изменен', details: 'Вы успешно изменили тариф на связь на' },
  },
} as const;

/**
 * In `planItemData` the `icon` values are names of pictures and must not be translated; only
 * `text` is shown. The keys are the four version codes, and another code finds no entry.
 * `success.details` ends in 'на', so the name of the version has to follow.
 */
export const plan = {
  title: 'Версия продукта',
  currentPlan: 'Текущая версия продукта:',
  abonentFee: 'Абонентская плата:',
  abonentFeeMonth: 'Абонентская плата в месяц:',
  rubles: 'руб.',
  planItemData: {
    white_star: { icon: 'ic_plan_0', text: 'до 10 функций' },
    one_star: { icon: 'ic_plan_1', text: 'до 50 функций' },
    two_star: { icon: 'ic_plan_2', text: 'до 120 функций' },
    three_star: { icon: 'ic_plan_3', text: 'до 200 функций' },
  },
  more: 'Подробнее',
  aboutEmployees: 'В стоимость каждой из новых версий включены 3 сотрудника',
  aboutPlans: 'Подробнее о версиях (1.1 МБ)',
  aboutPlansUrl: settings.plansDocumentUrl,
  changeCost: 'Стоимость перехода:',
  changeDate: 'Дата перехода:',
  now: 'немедленно',
  employeesCount: 'Включено сотрудников:',
  extraEmployeeCost: 'Дополнительный сотрудник:',
  unlimited: 'безлимитно',
  channelsCount: 'Количество каналов:',
  extraServicesCost: 'Стоимость доп. услуг:',
  submit: 'Подключить',
  restrictions: 'Ограничения по переходу на данную версию продукта',
  cannotChange: 'Версия продукта не может быть изменена в настоящий момент',
  reasons: 'Причины:',
  lostAnswer: 'Ответ не получен. Проверьте, какая версия подключена, прежде чем менять ее снова.',
  success: { title: 'Версия продукта изменена', details: 'Вы успешно изменили версию продукта на' },
} as const;
