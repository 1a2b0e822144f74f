/*
 * Gathers small texts that belong to no single section: tab names, dates, connection and update
 * notices, retry prompts, photo choices and the tools of test builds. Nearly all are fixed
 * strings; `datePeriod` joins two dates into a phrase, and the privacy link is taken from the
 * settings on load.
 */
import { settings } from './settings';

export const bottomTabNavigator = {
  finance: 'Финансы',
  history: 'История',
  settings: 'Еще',
  wats: 'ZEDI',
  employees: 'Сотрудники',
} as const;

export const dateFields = { date: 'Дата', time: 'Время', datetime: 'Дата и время' } as const;

/**
 * Both dates arrive as ready text, and neither their format nor their order is checked: '01.02'
 * and '05.02' give 'с 01.02 по 05.02'.
 */
export const date = { datePeriod: (first: string, last: string) => `с ${first} по ${last}` } as const;

export const internetError = {
  title: 'Нет соединения с сервером',
  description: 'Пожалуйста, проверьте ваше \nсоединение с сетью',
  button: 'Подключиться снова',
} as const;

/**
 * Only the keys 1, 2 and 0 exist, so a count such as 5 must be reduced to one of them before the
 * lookup, or the result is undefined.
 */
export const nums = {
  acceptedCalls: { 1: 'Принятый', 2: 'Принятых', 0: 'Принятых' },
  missedCalls: { 1: 'Пропущенный', 2: 'Пропущенных', 0: 'Пропущенных' },
} as const;

export const periods = {
  today: 'сегодня',
  day: 'день',
  month: 'месяц',
  week: 'неделя',
  period: 'Период',
} as const;

export const updateVersion = {
  title: 'Ваша версия устарела',
  description: 'Пожалуйста, для дальнейшей работы обновите приложение',
  update: 'Обновить',
} as const;

export const lostStorage = {
  title: 'Обновить страницу?',
  message:
    'Браузер перестал сохранять данные для входа. Несохраненные изменения на этой странице пропадут при обновлении.',
} as const;

/**
 * These are format patterns, not words to show or translate. Case matters: `MM` is the month, `mm`
 * the minutes.
 */
export const dateFormat = {
  calendar: { calendarDate: 'YYYY-MM-DD', month: 'MMMM', monthYear: 'MMMM YYYY' },
  historyFilter: { dateRange: 'YYYY-MM-DD HH:mm:ss' },
  callWidget: { hourMinutes: 'HH:mm', weekDay: 'dd', weekDayFull: 'dddd', day: 'DD.MM' },
} as const;

export const imagePicker = {
  add: 'Создать фото',
  pick: 'Добавить фото',
  delete: 'Удалить фото',
  noCamera: 'Камера недоступна. Разрешите доступ к ней в настройках телефона или добавьте готовое фото',
} as const;

export const veltoSearch = { searchEmpty: 'По запросу ничего не найдено' } as const;

export const retry = { title: 'Ошибка при получении данных.', tryAgain: 'Попробовать снова?' } as const;

export const about = {
  privacy: 'Политика конфиденциальности',
  version: 'Версия приложения: ',
  privacyUrl: settings.privacyUrl,
} as const;

/** The tools of test builds. */
export const testTools = {
  environment: 'Среда:',
  push: 'Push notification',
  pushBody: 'Тест пуш уведомления',
  icons: 'SVG Icons',
  iconsTitle: 'Иконки',
} as const;
