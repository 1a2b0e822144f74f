/*
 * Holds the texts of the call analytics reports: lost calls by time of day, call quality,
 * callbacks and reasons for missed calls, together with the settings of the service and the filter
 * by numbers and groups. The outer title and description depend on whether the service is
 * connected, while the report texts sit under `businessAnalyticsMain`. The functions only put a
 * title, a duration, a fee or a count into a phrase; they keep no state and do not check their
 * input.
 */
import { getPluralForm } from '../../pluralForm';
import type { TextValue } from '../shared';

/**
 * `min` and `sec` start with a space, so they are appended straight to a number: 5 and ' мин' make
 * '5 мин'.
 */
export const businessAnalytics = {
  // Give this and `description` the same flag, or the heading and the text under it will speak of
  // different states.
  title: (isConnected: boolean) => (isConnected ? 'Другие отчеты' : 'Бизнес-аналитика'),
  // Without the service the text is an offer; with it, a list of what the reports cover.
  description: (isConnected: boolean) =>
    isConnected
      ? 'Качественные звонки, время потери звонков, причины пропущенных'
      : 'Вы теряете до 40% звонков. Узнайте когда и почему теряются звонки.',
  report: 'Отчет',
  missedCall: 'Пропущенный вызов',
  min: ' мин',
  sec: ' сек',
  businessAnalyticsMain: {
    title: 'Бизнес-аналитика',
    // The trailing space separates the title from whatever is placed after it on the same line.
    titleOfcalls: (title: string) => `${title} `,
    lostCallsTimeReport: {
      title: 'Время потери звонков',
      totalLostTitle: 'Всего потерянных',
      totalLostText: 'Учитывать звонки, пропущенные в голосовом меню',
      hintText:
        'Отчет предназначен для отслеживания распределения доли пропущенных вызовов в течение суток, что поможет выявить часы, в течение которых пропускается больше всего вызовов.',
      missed: 'Потеряно',
    },
    qualityCallsReport: {
      sortBy: { name: 'По фамилии (А→Я)', minCall: 'По убыванию', maxCall: 'По возрастанию' },
      title: 'Качественные звонки',
      qualityCalls: 'Качественные',
      lowQualityCalls: 'Некачественные',
      notRingedUpCalls: 'Не дозвонились',
      qualityCallsDetails: {
        // The duration comes as finished text with its unit, since nothing is added after it.
        duration: (duration: string) => `Длительность ${duration}`,
        unique: 'Только уникальные номера',
        conversations: { title: 'Разговоры сотрудников' },
        info: {
          title: 'Качественные звонки',
          text1:
            'Отчет предназначен для анализа «качественных» разговоров, когда продавец смог найти точку контакта с клиентом и проговорить с ним достаточное для продажи время.',
          button: 'Понятно',
        },
      },
      moreLarge: 'Длиннее',
      sortTitle: 'Сортировка',
    },
    incomingRecallReport: { title: 'Перезвонили по пропущенным' },
    missedCallsReasonsReport: {
      title: 'Причины пропущенных',
      total: 'Всего',
      totalLarge: 'Всего пропущенных',
      info: {
        title: 'Причины пропущенных',
        text1:
          'Отчет предназначен для выяснения  причин потери звонков: на каких стадиях дозвона и по каким причинам.',
        text2:
          'Устранив эти причины, вы, тем самым, оптимизируете процесс приема звонков клиентов и уменьшите число пропущенных.',
        button: 'Понятно',
      },
      reasons: {
        dial: 'Дозвон на номер',
        ivr: 'Голосовое меню',
        group: 'Ожидание в группе',
        member: 'Ожидание сотрудника',
      },
      reportDetail: {
        missed: 'Пропущен группой',
        income: 'Вызов поступил',
        end: 'Вызов завершен',
        delay: 'Ожидание',
        reason: 'Причина',
      },
    },
    settings: {
      title: 'Управление услугой\nБизнес-аналитика Lite',
      text1:
        'Все самые важные отчеты и метрики на одном экране: Качественные звонки, Пропущенные звонки, В какое время теряются звонки, Причины пропущенных звонков. ',
      // The default stands in for undefined alone, so `price()` gives 'Стоимость 0 ₽/месяц', while
      // an empty string would leave a gap where the sum belongs.
      price: (fee: TextValue = 0) => `Стоимость ${fee} ₽/месяц`,
      button: 'Отключить',
    },
    filter: {
      // Zero is caught first because an empty choice reads 'Не выбрано' and not '0 номеров'. Other
      // counts pick a form: 1 номер, 3 номера, 11 номеров.
      calcNumbers: (count: number) =>
        count === 0 ? 'Не выбрано' : `${count} ${getPluralForm(count, 'номер', 'номера', 'номеров')}`,
      // Follows the same rule with feminine forms: 1 группа, 2 группы, 5 групп. The zero text is
      // repeated here, so change it in both functions.
      calcGroups: (count: number) =>
        count === 0 ? 'Не выбрано' : `${count} ${getPluralForm(count, 'группа', 'группы', 'групп')}`,
      allNumbers: 'Все номера',
      allGroups: 'Все группы',
    },
    selectAllText: 'Выбрать все',
    capNumbers: 'Номера',
    capGroups: 'Группы',
  },
} as const;
