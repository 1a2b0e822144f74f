/*
 * Assembles the texts of the settings section. The menu, notifications, connected numbers, support
 * mail and app rating are written here, while voice mail, call schemes, recordings, the black list
 * and the plans come from neighbouring modules and are placed under their own keys. Texts that
 * depend on the balance mode or the account are functions, called when they are shown.
 */
import { settings } from '../settings';
import type { TextValue } from '../shared';
import { blackList } from './blackList';
import { callRecordSettings, callRecords } from './callRecording';
import { ivr, ivrScheme, ivrSchemeCreate, ivrSchemeEdit } from './callSchemes';
import { plan, tariff } from './plans';
import { getSupportMailBody } from './supportMail';
import { voiceMail } from './voiceMail';

/**
 * The balance setting has two titles, one for each platform, and the caller picks between them. In
 * `rateApp`, `rate_0` is the question before a choice, and `rate_1` to `rate_5` go from worst to
 * best, so four stars read 'Хорошо!'.
 */
export const settingsTexts = {
  tariffTitle: 'Тариф',
  schemeIVAR: 'Схемы IVR',
  // True stands for the automatic mode: it gives 'Задать автоматически', and false gives 'Задать
  // вручную'. The capitalised names in `changeBalanceTitles` are separate strings, so a new
  // wording has to be made there too.
  changeLimitBalanceType: (isAutomatic: boolean) => `Задать ${isAutomatic ? 'автоматически' : 'вручную'}`,
  changeBalanceTitleIOS: 'Изменить тип расчета',
  appSettings: 'Настройка приложения',
  changeBalanceTitleAndroid: 'Расчет остатка',
  validationTextNotificationsLimitBalance: 'Необходимо ввести сумму больше 0',
  logout: 'Выйти из учетной записи',
  notifications: 'Уведомления',
  title: 'Еще',
  envPicker: 'Выберите окружение',
  feedback: 'Обратная связь',
  support: 'Поддержка',
  about: 'О приложении',
  mainScreen: 'Главный экран',
  mainScreenTitle: 'Блоки на главном экране',
  authOptions: 'Вход и авторизация',
  createShortCode: 'Создание короткого кода',
  changeShortCode: 'Смена короткого кода',
  disableShortCode: 'Отключение короткого кода',
  changeBalanceTitles: { auto: 'Автоматически', manual: 'Вручную' },
  fields: {
    notifications: 'Получать уведомления',
    onPhonesOnly: 'Уведомления приходят на телефоны и настраиваются там, в мобильном приложении',
    turnOnNotification:
      'Системные push-уведомления отключены, необходимо предоставить разрешение в настройках вашего телефона',
    notifications_account_status_change: 'Уведомлять об изменении статуса лицевого счета',
    notifications_limit_balance: 'Уведомлять о критическом остатке средств на счёте',
    // Uses the same meaning of the flag as `changeLimitBalanceType`, but describes the mode: false
    // gives 'Тип расчета остатка: вручную'.
    notifications_limit_balance_desc_title: (isAutomatic: boolean) =>
      `Тип расчета остатка: ${isAutomatic ? 'автоматически' : 'вручную'}`,
    notifications_limit_balance_desc: 'Остаток рассчитывается на основе данных за прошлую неделю',
    notifications_limit_balance_threshold: 'Критический остаток',
    notifications_missed_calls: 'Уведомлять о пропущенных вызовах',
    notifications_payments: 'Уведомлять о зачислении платежа',
    alert: {
      title: 'Пожалуйста, разрешите получение уведомлений',
      content: 'Необходимо предоставить разрешение в настройках вашего телефона',
    },
  },
  ats: { title: 'Настройки', titleBlock: 'Настройка АТС' },
  connectedNumbers: {
    title: 'Подключенные номера',
    config: 'Настройка номера',
    searchPlaceholder: 'Город или номер телефона',
    buyNumber: 'Выбрать номер на сайте',
    SIPLines: 'Номера других операторов',
    widgetLines: 'Виджеты для сайта',
    choseCity: 'Выберите город',
    number: 'Номер',
    comment: 'Комментарий',
    noResults: 'Нет номеров для выбранной виртуальной АТС. Купите номер, чтобы начать принимать звонки.',
  },
  ivr,
  ivrScheme,
  ivrSchemeEdit,
  voiceMail,
  ivrSchemeCreate,
  callRecordSettings,
  callRecords,
  blackList,
  tariff,
  email: {
    mailto: `mailto:${settings.supportEmail}`,
    // Returns plain text with spaces and Cyrillic letters, so it must be encoded before it goes
    // into the query of a mail link; the same holds for the body with its line breaks. `getBody`
    // below is passed as a function and not called here, because a call at this point would fix
    // the date in the mail at the moment of loading.
    subject: (account: TextValue) => `Мобильный Личный Кабинет - ЛС ${account}`,
    getBody: getSupportMailBody,
  },
  rateApp: {
    menuItem: 'Оценить приложение',
    controlTitle: 'Оцените наше приложение',
    buttonTitleHigh: 'Оценить',
    buttonTitleLow: 'Сообщить о проблеме',
    rate_0: 'Вам понравилось?',
    rate_1: 'Ужасно!',
    rate_2: 'Печально',
    rate_3: 'Неплохо...',
    rate_4: 'Хорошо!',
    rate_5: 'Все супер!',
  },
  plan,
} as const;
