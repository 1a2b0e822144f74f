/*
 * Supplies the texts of registration, from the welcome page through the customer's details,
 * tariff, passport and addresses to the contracts. Screens read them as constants; just the
 * consent to a contract is built by a function. The support phone and the link to the product are
 * taken from `settings` when the module loads, so they stay fixed while the application runs.
 */
import { settings } from './settings';
import { byCode, type TextValue } from './shared';

/**
 * Both lists depend on their order: `steps` tells one sequence, and `footer` opens with the
 * question that its other lines answer.
 */
export const signUpWelcomeScreen = {
  title: 'VELTO ZEREDE',
  description: 'Виртуальная АТС VELTO ZEREDE - это телефонная связь для бизнеса, которая работает в облаке.',
  steps: [
    'Вы приобретаете телефонные номера',
    'Размещаете их на сайте',
    'Клиенты звонят на эти номера, а вы принимаете звонки в приложении или на своем мобильном.',
  ],
  footer: [
    'Чем это лучше, чем вести бизнес с мобильного номера?',
    'Клиенты больше доверяют бизнесу, у которого номер солидный, городской.',
    'Виртуальная АТС имеет множество функций: запись разговоров, автоперезвон по пропущенным, аналитика звонков и т.д. Продаж становится больше!',
  ],
  submit: 'Подключить Виртуальную АТС',
} as const;

/** Their free numbers are offered first. */
export const mainRegions = {
  moscow: 'Москва',
  petersburg: 'Санкт-Петербург',
  country: 'Россия',
} as const;

/**
 * The name has two error texts because individuals give a full name («ФИО») and entities just a
 * name; the caller picks by the kind of customer.
 */
export const signUpInitScreen = {
  title: 'Регистрация',
  individuals: 'Физ.лицо/ИП',
  entities: 'Юр. лицо (ООО)',
  companyName: 'Название организации',
  continue: 'Далее',
  lostAnswer: 'Ответ не получен. Запросите код еще раз.',
  nameValidateMessagePhys: 'Вы некорректно ввели ФИО',
  nameValidateMessageJur: 'Вы некорректно ввели имя',
  companyValidateMessage: 'Вы не ввели название организации',
  mobileValidateMessage: 'Вы ввели некорректный телефон',
  emailValidateMessage: 'Email указан неверно',
} as const;

/**
 * The non-breaking spaces in `linkText` keep the link from being split between lines. Ordinary
 * spaces would look the same here but let it wrap.
 */
export const signUpBpmSuccessScreen = {
  title: 'Заявка отправлена!',
  description: 'Заявка на регистрацию отправлена, в ближайшее время с вами свяжутся наши специалисты',
  footerText: 'Пока вы ждете звонка от специалиста, узнайте больше о возможностях',
  linkText: 'Виртуальной\u00a0АТС\u00a0Velto\u00a0Zerede',
  linkUrl: settings.virtualPbxUrl,
} as const;

/**
 * The numbers of the steps are part of the strings, so moving or inserting a step means
 * renumbering the others by hand.
 */
export const signUpTariffScreen = {
  title: 'Ваш тариф',
  headerText: {
    title: 'Чтобы работала связь, нужно:',
    steps: ['1. Выбрать тариф Виртуальной АТС', '2. Добавить пакет минут для связи', '3. Подключить номер'],
  },
  tariff: 'Тариф Виртуальной АТС',
  plan: 'Пакет минут для связи',
  added: 'Добавлено',
} as const;

export const passport = {
  title: 'Скан паспорта',
  description: 'Сфотографируйте ваш паспорт, чтобы мы могли подтвердить ваши паспортные данные',
  photo: 'Сфотографируйте полностью разворот паспорта с фотографией и датой выдачи',
  address: 'Сфотографируйте полностью лист с адресом регистрации',
} as const;

/**
 * Having a text in `passportError` does not mean failure: 1000 stands for success, so check the
 * code before showing it. An unlisted code gives `undefined`. The text for 3255 turns the leading
 * 8 of the support phone into +7, as in «8 (800)» to «+7 (800)»; a phone that does not start with
 * 8 stays as it is. The formats named in `errorFields` are the ones that `getDate` and `getPostal`
 * produce while typing: 31.12.2024 and 123-456.
 */
export const checkPassport = {
  title: 'Проверьте данные',
  description: ' Укажите паспортные данные',
  fields: {
    passSerial: 'Серия паспорта',
    passNumber: 'Номер паспорта',
    date: 'Дата выдачи паспорта',
    issued: 'Кем выдан',
    code: 'Код подразделения',
  },
  passportError: byCode({
    1000: 'успешное выполнение',
    3100: 'ошибка в параметрах запроса',
    3254: 'некорректные паспортные данные',
    3255: `На данный паспорт уже зарегистрирована Виртуальная АТС VELTO ZEREDE, обратитесь в службу поддержки ${settings.supportPhone.replace(/^8/, '+7')}`,
    3256: 'паспорт в черном списке',
    3257: 'неправильный формат даты',
    5200: 'ошибка при выполнении запроса',
    5249: 'паспортные данные не обновлены',
  }),
  correctError: 'Некорректные данные паспорта',
  errorFields: {
    passSerial: 'Введите 4 цифры серии паспорта',
    passNumber: 'Введите 6 цифр номера паспорта',
    date: 'Введите дату выдачи паспорта в формате DD.MM.YYYY',
    issued: 'Введите, кем выдан паспорт',
    code: 'Введите код подразделения в формате XXX-XXX',
  },
} as const;

export const address = {
  title: 'Адрес регистрации',
  description: 'Пожалуйста, укажите ваш адрес регистрации.',
  fields: {
    index: 'Индекс',
    region: 'Область',
    city: 'Город',
    street: 'Улица',
    house: 'Дом',
    structure: 'Корп./стр.',
    apartment: 'Квартира/Офис',
  },
} as const;

/**
 * `check` labels the choice that makes this address the same as the one from the `address` texts.
 */
export const checkAddress = {
  title: 'Почтовый адрес',
  description: 'Укажите ваш почтовый адрес, на который мы сможем отправлять бумажные документы',
  check: 'Совпадает с адресом регистрации',
} as const;

/**
 * `codes` is a plain object, not a `byCode` table: a code without its own key is not led to
 * `another` by itself, the caller has to choose it.
 */
export const contracts = {
  title: 'Договоры',
  description: [
    'Для корректного оказания услуг необходимо подтвердить принятие соответствующих договоров-оферт',
    'До этого момента получение и совершение звонков может быть ограничено',
    'Копию договора мы отправим вам по почтовому адресу',
  ],
  list: 'Договоры:',
  readContract: 'Смотреть договор',
  start: 'Начать пользоваться',
  contractError: 'Что-то пошло не так, договор не загрузился',
  codes: {
    // The agreement is inserted unchanged, whether it is a string or a number.
    TERRA_LINIYA: (agreement: TextValue) =>
      `Подтверждаю согласие с офертой на программный продукт VELTO ZEREDE по договору ${agreement}`,
    another: (agreement: TextValue) => `Подтверждаю согласие с условиями по договору ${agreement}`,
  },
} as const;
