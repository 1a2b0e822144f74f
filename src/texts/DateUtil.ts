import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import ru from 'dayjs/locale/ru';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

const locale = { ...ru, invalidDate: '—' };
dayjs.locale(locale);

/** The units of dates, most of them known to the date library too, and the periods of filters. */
export const dateUnit = {
  day: 'day',
  yesterday: 'yesterday',
  week: 'week',
  twoWeek: 'twoWeek',
  month: 'month',
  year: 'year',
  hour: 'hour',
  period: 'period',
  millisecond: 'millisecond',
  second: 'second',
} as const;
export type dateUnit = (typeof dateUnit)[keyof typeof dateUnit];

export const datePlural = { days: 'days' } as const;

const API_DATE_FORMAT = 'DD.MM.YYYY';
const DATE_FORMAT = 'D MMMM YYYY';

export interface FilterPeriodParams {
  startDate: string;
  endDate: string;
  /** How the server groups a report's rows. */
  periodGroup: 'HOUR' | 'DAY';
}

/** How many days each period counts, today among them. */
const PERIOD_DAYS: Partial<Record<dateUnit, number>> = { day: 1, week: 7, twoWeek: 14, month: 30 };

export const DateUtil = {
  DEFAULT_FILTER_UNIT: dateUnit.day,

  // What the servers read and write.
  API_DATE_FORMAT,
  BACK_FULL_DATE_FORMAT: 'YYYY-MM-DD',
  BACK_FULL_DATE_TIME_FORMAT: 'YYYY-MM-DD HH:mm',
  BACK_FULL_DATE_TIME_FORMAT_S: 'YYYY-MM-DD HH:mm:ss',
  BACK_FULL_TIME_FORMAT: 'HH:mm:ss',

  // What the user sees.
  ONLY_YEAR_FORMAT: 'YYYY',
  DAY_YEAR_FORMAT: 'DD MMMM',
  DAY_MONTH_YEAR_FORMAT: 'DD MMMM YYYY',
  ONLY_MONTH_FORMAT: 'MMMM',
  FULL_DAY_AND_MONTH_FORMAT: 'D MMMM',
  FULL_MONTH_AND_YEAR_FORMAT: 'MMMM YYYY',
  SHORT_YEAR_AND_MONTH_FORMAT: 'MM.YYYY',
  DATEPICKER_FORMAT: 'DD.MM.YYYY',
  DATETIME_FORMAT: 'dd DD MMMM HH:mm',
  DATETIME_FORMAT_SEC: 'dd DD MMMM HH:mm:ss',
  TIME_FORMAT: 'HH:mm',
  TIME_FORMAT_SEC: 'HH:mm:ss',
  DATE_FORMAT,
  DATE_FORMAT_SORT_YEAR: 'DD.MM.YYYY',
  DATE_FORMAT_SORT_MONTH: 'D MMM YYYY',

  defaultLocale: 'ru',
  /** The names that the month calendar shows. */
  localeRuConfig: {
    monthNames: [
      'Январь',
      'Февраль',
      'Март',
      'Апрель',
      'Май',
      'Июнь',
      'Июль',
      'Август',
      'Сентябрь',
      'Октябрь',
      'Ноябрь',
      'Декабрь',
    ],
    monthNamesShort: ['Янв', 'Фев', 'Мар', 'Апр', 'Май', 'Июн', 'Июл', 'Авг', 'Сен', 'Окт', 'Ноя', 'Дек'],
    dayNames: ['Воскресенье', 'Понедельник', 'Вторник', 'Среда', 'Четверг', 'Пятница', 'Суббота'],
    dayNamesShort: ['Вс', 'Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб'],
    today: 'Сегодня',
  },

  /** The dates of a filter's period for a report; nothing for a period that the user chose himself. */
  getParamsByFilterPeriod: (unit: dateUnit, format = API_DATE_FORMAT): FilterPeriodParams | undefined => {
    const days = PERIOD_DAYS[unit];
    if (!days) return undefined;
    const now = dayjs();
    const endDate = now.startOf('day').format(format);
    return days === 1
      ? { startDate: endDate, endDate, periodGroup: 'HOUR' }
      : { startDate: now.subtract(days - 1, 'day').format(format), endDate, periodGroup: 'DAY' };
  },

  getFullDate: (date: Dayjs): string => date.format(DATE_FORMAT),

  getNow: (): Dayjs => dayjs(),

  /** Today at a time such as "09:00". */
  getTime: (time: string): Dayjs => {
    const [hours, minutes = 0] = time.split(':').map(Number);
    return dayjs().startOf('day').hour(hours).minute(minutes);
  },

  /** The day that a text such as "31.12.2024" names. */
  getDate: (text: string): Dayjs => dayjs(text, API_DATE_FORMAT),

  /** Such as "5 Янв 2024". */
  getDateStringShortMonth: (date: ConfigType): string =>
    dayjs(date)
      .format('D MMM YYYY')
      .replace(/ (\S)/, (letter) => letter.toUpperCase())
      .replace('.', ''),
};
