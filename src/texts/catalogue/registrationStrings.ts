/*
 * Holds the wording for choosing, confirming and paying for a number, together with the fees shown
 * for each class of number. The fees are ready-made strings that the caller passes to the sentence
 * builders, which add the currency and the period. Nothing here calculates or formats an amount.
 * The enum is imported as a type, so this module does not load the enums when it runs.
 */
import type { ENumberType } from '../enums/numberTypes';
import type { TextValue } from './shared';

/**
 * A dash states a price, «от» makes it a lower bound.
 */
const join = (dashed: boolean) => (dashed ? '-' : 'от');

/**
 * The `Record` makes the compiler demand an entry for every number type. Fees are text with a
 * space between thousands: `Number('5 900')` is NaN, so they cannot be used for sums.
 */
const numberType: Record<ENumberType, { title: string; addingFee: string; monthlyFee: string }> = {
  general: { title: 'Обычный', addingFee: '500', monthlyFee: '200' },
  silver: { title: 'Серебряный', addingFee: '5 900', monthlyFee: '200' },
  gold: { title: 'Золотой', addingFee: '15 990', monthlyFee: '200' },
  platinum: { title: 'Платиновый', addingFee: '75 990', monthlyFee: '200' },
};

/** A new customer's way to a telephone number. */
export const registrationStrings = {
  general: {
    // The amount '500' gives «Подключение от 500 руб.», and with `dashed` set «Подключение - 500
    // руб.».
    addingFee: (amount: TextValue, dashed = false) => `Подключение ${join(dashed)} ${amount} руб.`,
    // Follows the same rule as `addingFee`: without the second argument the fee reads as a
    // minimum, «от 200 руб./мес.».
    monthlyFee: (amount: TextValue, dashed = false) =>
      `Абонентская плата ${join(dashed)} ${amount} руб./мес.`,
    selectButtonTitle: 'Выбрать',
    numberType,
  },
  intro: {
    title: 'Телефонный номер',
    textA: 'Помимо тарифа и пакета минут, для работы телефонии нужен хотя бы один телефонный номер.',
    textB:
      'Если у вас уже есть номера, вы сможете их подключить к нашей телефонии после завершения регистрации.',
    textC: 'Если вы хотите купить новый номер, вы можете выбрать его сейчас.',
    selectNumberButtonTitle: 'Выбрать номер',
    ownNumberButtonTitle: 'Использовать свой номер',
  },
  selectNumber: {
    title: 'Выберите номер',
    inputPlaceholder: 'Тип номера',
    showMore: 'Показать больше',
    seeAnotherButtonTitle: 'Посмотрите другие города и номера',
    noResult: 'Номера не найдены',
  },
  numberType: {
    title: 'Тип номера',
    headerTextA: 'Успешному бизнесу — красивый телефонный номер.',
    headerTextB:
      'В отличие от обычного номера, он содержит повторяющиеся цифры и их комбинации (12-12, 55-55), логичные последовательности (123-45-67) и рифмующиеся блоки.',
  },
  searchNumber: { title: 'Поиск', inputPlaceholder: 'Поиск по городу или префиксу' },
  numbersList: {
    title: (region: string, prefix: string) => `${region} (${prefix})`,
    inputPlaceholder: 'Поиск по номеру',
    notFound: 'Такой номер телефона не найден.\nПопробуйте снова',
  },
  numberNotSelected: { text: 'Вы хотите продолжить без выбора номера?' },
  congratulations: {
    title: 'Поздравляем',
    infoText: 'Вы успешно зарегистрировались\nв виртуальной АТС Velto Zerede',
    monthlyFee: 'Ежемесячный платеж',
    // Unlike `monthlyFee` above, which is a caption here, this is the amount itself, with neither
    // «от» nor a dash.
    monthlyFeeShort: (amount: TextValue) => `${amount} руб./мес.`,
    addingFeeShort: (amount: TextValue) => `${amount} руб.`,
    vats: (name: string) => `Виртуальная АТС: «${name}»`,
    number: (number: string) => `Номер: ${number}`,
    version: (name: string) => `Пакет минут: «${name}»`,
    adding: 'Подключение номера',
    total: 'Итого:',
    payButtonTitle: 'Оплатить',
    payLaterButtonTitle: 'Оплатить позднее',
  },
} as const;
