/*
 * Holds the Russian texts around phone calls: the call list with its filters, the export of that
 * list, the details of a call, call recordings, callback orders and the error of the player. Plain
 * entries are ready strings, while entries that depend on a count, a time or a phone number are
 * functions that the caller runs when it needs the text. The links and the sample SIP address are
 * read from the settings once, when the module loads. `as const` makes the keys and strings
 * literal and readonly for the type checker alone; nothing stops a write at run time.
 */
import { getPluralForm } from '../pluralForm';
import { settings } from './settings';

/**
 * Some wordings coincide under separate keys: `incomingFailed` and `missedSection` are both
 * 'Пропущенные'. A change to one leaves the other as it was, so look at both.
 */
export const calls = {
  incoming: 'Входящие',
  incomingFailed: 'Пропущенные',
  outgoing: 'Исходящие',
  outgoingFailed: 'Исходящие без ответа',
  internal: 'Внутренние',
  missed: 'Пропустили',
  missedSection: 'Пропущенные',
  recalled: 'Перезвонили',
  notRecalled: 'Не перезвонили',
  notPhoned: 'Не дозвонились',
} as const;

/**
 * `searchByTelAndName` and `searchByTel` show the same words but stay separate keys, so each
 * search mode can be reworded alone. A `\n` inside a text is a real line break and needs a view
 * that keeps it.
 */
export const history = {
  all: 'Все',
  title: 'История вызовов',
  search: 'Поиск',
  searchByTelAndName: 'Номер телефона',
  searchByTel: 'Номер телефона',
  filtration: 'Фильтрация',
  period: 'Период',
  periodStart: 'Начало',
  periodEnd: 'Конец',
  chosen: 'Выбрано',
  allPeriod: 'За все время',
  employees: 'Сотрудники',
  allEmployees: 'Все сотрудники',
  any: 'Любая',
  callTime: 'Время звонка',
  callStatus: 'Вызовы',
  allCalls: 'Все вызовы',
  employeesPlaceholder: 'Фамилия или имя сотрудника',
  subscribe: 'Подключить',
  duration: 'Длительность звонка',
  cost: 'Стоимость',
  showDetail: 'Показать всю историю вызовов',
  callRecord: 'Запись разговоров',
  callRecordDescription: 'Хотите прослушать этот звонок?\nПодключите запись разговоров',
  speechAnalytics: 'Речевая аналитика',
  speechAnalyticsDescription: 'Анализирует звонки за вас, повышая прибыль компании',
  autoRecall: 'Автоматический перезвон',
  autoRecallDescription: 'Умеет контролировать пропущенные и перезванивать по ним',
  reason: 'Причина',
  recall: 'Перезвонить с мобильного',
  recallFromVParlon: 'Перезвонить через V.Parlon',
  copy: 'Скопировать номер',
  copied: 'Скопировано в буфер',
  transferGroup: 'Переведён на группу',
  transferNumber: 'Переведён на сотрудника',
  member: 'Участник',
  audioConference: 'Аудиоконференция',
  calendarMax: 'максимально',
  // The three forms go in the order one, few, many: 1 gives '1 день', 3 gives '3 дня' and 11 gives
  // '11 дней'. Swapping them would still compile, as all three are strings.
  calendarMaxPeriod: (days: number) =>
    `Максимальный период: ${days} ${getPluralForm(days, 'день', 'дня', 'дней')}`,
  configure: 'Настроить',
  of: 'из',
  toManyEmployeesMessage: {
    title: 'Превышено количество',
    content: 'Вы можете выбрать не более 10-ти сотрудников',
  },
  filterHide: 'Скрыть',
  // The count is in brackets, so no plural form is needed. Zero is not special: it gives 'Еще
  // (0)', and hiding the button then is up to the caller.
  filterShow: (hiddenCount: number) => `Еще (${hiddenCount})`,
  // The number goes into the link exactly as passed, so its format is settled by the caller; '100'
  // ends the link with `callto=100`.
  vParlonCallTo: (number: string) => `vparlon://call?callto=${number}`,
  vParlonIOS: settings.iosMessengerUrl,
  vParlonAndroid: settings.androidMessengerUrl,
} as const;

/**
 * The keys of `types` are upper-case codes and must match the call type letter for letter,
 * otherwise the lookup gives undefined. Several column labels end in a space that belongs to the
 * text.
 */
export const historyExport = {
  all: 'Экспорт всех вызовов',
  missedOnly: 'Экспорт пропущенных вызовов',
  submit: 'Экспорт',
  attention: 'Обратите внимание',
  // The number stands after a colon, which spares the sentence a plural form: 50 reads 'список
  // звонков: 50.' Pass the count of calls loaded so far, since the text says that it grows with
  // scrolling.
  warning: (count: number) =>
    `Будет выгружен отображаемый на экране список звонков: ${count}. При прокрутке экрана и подгрузке новых записей количество выгружаемых записей соответственно растет (срабатывает пагинация).`,
  title: 'Список вызовов',
  // The time is inserted as a bare number, so two exports with the same value get the same name.
  // The extension promises HTML, and the content written under this name has to match it.
  fileName: (time: number) => `Список_звонков_${time}.html`,
  columns: {
    type: 'Тип звонка',
    status: 'Статус звонка',
    to: 'Звонок на ',
    from: 'Звонок от ',
    answeredBy: 'Принял вызов ',
    date: 'Дата ',
    time: 'Время ',
  },
  types: { INCOMING: 'Входящий', OUTGOING: 'Исходящий', INTERNAL: 'Внутренний' },
  accepted: 'Принятый',
  missed: 'Пропущенный',
} as const;

/**
 * `lostAnswer` is for a request whose outcome is unknown: the order may have gone through, so the
 * text asks to wait for the call and not to repeat it at once.
 */
export const requestCallBack = {
  title: 'Заказ обратного звонка',
  description: 'Заказать звонок на номер или SIP-адрес',
  receiveCallToNumber: 'Принять звонок на номер или SIP-адрес',
  buttonTitle: 'Заказать обратный звонок',
  saveNumber: 'Запомнить введенный номер для функции «Обратный звонок»',
  successMessage: 'Запрос успешно отправлен',
  lostAnswer: 'Ответ не получен. Дождитесь звонка, прежде чем заказывать его снова.',
  hint: `Укажите телефонный номер в международном формате +7 (123) 456-78-90 или SIP-адрес в формате ${settings.sampleSipAddress}`,
} as const;

/**
 * `green_up` and `red_up` read the same, while the `down` pair differs: 'Принял вызов' against
 * 'Пропущен'. Only `red_up` has a header text of its own.
 */
export const historyDetail = {
  title: 'Детали вызова',
  callRecord: 'Запись разговора',
  callDescription: {
    green_up: 'Совершил вызов',
    red_up: 'Совершил вызов',
    red_up_header: 'Набранный номер',
    green_down: 'Принял вызов',
    red_down: 'Пропущен',
  },
} as const;

/**
 * The words for "from" and "to" exist in two cases, one to open a phrase and one for use inside
 * it. The tariff labels end in a colon and a space, and `extraSpace.extraSpace` starts with a
 * space, because other text is joined to them directly.
 */
export const callRecord = {
  global: {
    fromPhraseUppercase: 'От',
    toPhraseUppercase: 'До',
    fromPhraseLowercase: 'от',
    toPhraseLowercase: 'до',
    less30sec: 'Меньше 30 сек',
    less1min: 'Меньше 1 мин',
    less1min30sec: 'Меньше 1,5 мин',
    more15min: 'Больше 15 мин.',
    more20min: 'Больше 20 мин.',
    more30min: 'Больше 30 мин.',
    anyDuration: 'Другое',
  },
  title: 'Запись разговоров',
  filters: {
    tagFilterTitle: 'Ключевые слова',
    sheetTitle: 'Теги',
    speechIsSpoken: 'Произносили',
    notSpoken: 'Не произносили',
    whoSpoken: 'Кто произносил:',
    clientAndEmployer: 'Клиент и сотрудник',
    clientOnly: 'Только клиент',
    employerOnly: 'Только сотрудник',
  },
  descriptions: [
    'Улучшайте качество обслуживания',
    'Решайте спорные ситуации',
    'Контролируйте воронку продаж',
    'Узнайте, как сотрудники общаются с клиентами',
  ],
  upSale: {
    titleUnlimited: 'Безлимитная запись разговоров',
    titleStandart: 'Поминутная запись разговоров',
    unlimited: 'Тарификация (Безлимитная): ',
    standart: 'Тарификация (Поминутная): ',
  },
  extraSpace: {
    recommendedAdding: 'Рекомендуем добавить',
    space1gb: '1 GB',
    space4gb: '4 GB',
    space5gb: '5 GB',
    description: 'Дополнительного места\nв облачном хранилище',
    extraSpace: ' дополнительного места:',
  },
} as const;

export const trackPlayer = { errors: { notFile: 'Нет загруженного аудио файла' } } as const;
