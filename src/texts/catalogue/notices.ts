/** As Android calls them in its settings. */
export const pushChannels = { withSound: 'Уведомления', silent: 'Уведомления без звука' } as const;

/**
 * Branches of the same name do not have the same fields. `promisePaymentNotAvailable` holds just a
 * title under `criticalBalance` and just a description under `insufficientFunds`, so code that
 * serves both has to cope with either one being absent. The description of `promisePaymentMessage`
 * is an object with the keys 0 and 1, not an array: it has no `length` or `map`. Its first half
 * ends with a space and its second begins with a comma, so a value fits between them with no extra
 * signs: «Погасите долг 500 руб., или ваш счет будет заблокирован».
 */
export const inAppNotification = {
  promisePaymentMessage: {
    title: 'Обещанный платеж',
    description: { 0: 'Погасите долг ', 1: ', или ваш счет будет заблокирован' },
  },
  criticalBalance: {
    promisePaymentAvailable: {
      title: 'Рекомендуем пополнить счет',
      description: 'Или оформить обещанный платеж, чтобы избежать блокировки',
    },
    promisePaymentNotAvailable: { title: 'Критический остаток средств' },
  },
  insufficientFunds: {
    promisePaymentAvailable: {
      title: 'Ваш счет заблокирован',
      description: 'Недостаточно средств, пополните счет или оформите обещанный платеж',
    },
    promisePaymentNotAvailable: { description: 'Недостаточно средств, пополните счет' },
  },
  accountClosed: {
    title: 'Настройки и данные Виртуальной АТС архивированы',
    subHead: 'Внешние линии отключены. Спасибо, что воспользовались нашим сервисом!',
    text1: 'Для восстановления услуг, пожалуйста, обратитесь в отдел по работе с клиентами по телефону',
    text2: 'Или напишите на',
  },
  accountBlocked: {
    title: 'Ваш лицевой счет заблокирован',
    text1: 'Для просмотра истории вызовов, пожалуйста, пополните свой счет',
    text2: 'Телефон службы поддержки',
    text3: 'Также вы можете написать нам на',
    text4: 'Для внесения изменений, пожалуйста, пополните свой счет',
    text5: 'Для редактирования списка сотрудников/групп, пожалуйста, пополните свой счет',
  },
  promisedPayment: {
    promisedPaymentTitle: 'Обещанный платеж',
    promisedPaymentDescription:
      'Если ваш баланс близок к нулю, а возможности пополнить счет в данный момент нет, воспользуйтесь услугой «Обещанный платеж»',
    sum: 'Сумма обещанного платежа:',
    price: 'Стоимость услуги:',
    expirationDate: 'Срок предоставления:',
    warningMessage: 'Погасите долг до указанной даты, или ваш счет будет заблокирован.',
  },
} as const;
