/** Where an employee receives calls. */
export const memberNumbers = {
  add: 'Добавить номер или SIP',
  main: 'Основной номер',
  // The flag only picks a word: `true` gives «а он удален», `false` gives «а он выключен». It does
  // not tell whether the main number is off at all, so the caller decides that before showing the
  // text.
  mainIsOff: (isDeleted: boolean) =>
    `Звонки принимаются только на основной номер, а он ${isDeleted ? 'удален' : 'выключен'}. До сотрудника могут не дозвониться.`,
  // Two numbers, 101 and 102, read «до 101, 102:». An empty list would leave «до :», so pass at
  // least one.
  unreached: (numbers: readonly string[]) =>
    `Звонки не дойдут до ${numbers.join(', ')}: раньше звонит номер с ожиданием «Без ограничения».`,
  // The number goes in exactly as passed; format it beforehand.
  ruleEnds: (number: string) => `Правило записи разговоров для ${number} перестанет действовать.`,
  noActive: 'Нет активных номеров. Укажите хотя бы один активный номер.',
  failed: 'Возникла ошибка при выполнении',
  waitTime: 'Время ожидания (секунды)',
  waitTimeNote: 'Максимальное время ожидания ответа в секундах (0 — безлимитное)',
  phone: 'Номер телефона',
  sip: 'SIP-аккаунт',
  newPhone: 'Новый телефон',
  phonePlaceholder: 'Введите телефон',
  phoneNote: 'Добавьте номер телефона, чтобы принимать входящие звонки',
  newSip: 'Новый SIP',
  sipTitle: 'name@server',
  sipPlaceholder: 'SIP-адрес',
  sipNote: 'Добавьте SIP-адрес, чтобы принимать входящие звонки',
  wrongSip: 'Проверьте введенный SIP',
} as const;
