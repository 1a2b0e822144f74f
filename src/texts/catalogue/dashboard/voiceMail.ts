/*
 * Holds the texts of the voice mail settings: message length, price, sending by email and what to
 * do with a message afterwards. Small functions add units to values that the caller has already
 * formatted.
 */
import type { TextValue } from '../shared';

export const voiceMail = {
  settingsTitle: 'Настройка голосовой почты',
  mailDuration: 'Длительность сообщений',
  info: 'Установите максимальную длительность сообщений голосовой почты',
  price: 'Стоимость услуги: ',
  dispatch: 'Отправка на email',
  duplicate: 'Дублировать голосовые\nсообщения на email',
  decryption: 'Прикладывать текстовую расшифровку сообщений',
  startRecording: 'Предупреждение о начале записи',
  additionally: 'Дополнительные действия',
  audioMessage: 'Звуковое сообщение',
  info2:
    'При получении голосовой почты АТС будет производить дополнительные действия. Для отправки уведомлений используются адреса, указанные в схеме переадресации.',
  share: 'Поделиться записью',
  download: 'Скачать',
  toastMessage: 'Услуга будет подключена при сохранении настроек',
  // The fee is a string so that it can be printed as it came: '0.50' stays '0.50'.
  infoText: (minutes: TextValue, monthlyFee: string) => {
    // Zero and NaN are both falsy, so '0', '0.00' and '' all read as free. The fraction needs a
    // dot, since parsing stops at a comma.
    const price = Number.parseFloat(monthlyFee)
      ? `Ежемесячный платеж составит: ${monthlyFee} руб.`
      : 'Стоимость услуги: Бесплатно';
    return `После подтверждения изменений максимальная длительность записи голосовой почты составит ${minutes} мин. ${price}`;
  },
  seconds: (count: TextValue) => `${count} c.`,
  toNumber: (number: string) => `На ${number}`,
  // This price is per minute, while `messagePrice` is per month; the two take the same argument
  // and are easy to mix up.
  payment: (fee: TextValue) => `${fee} ₽/мин`,
  messagePrice: (fee: TextValue) => `${fee} ₽/мес`,
  actions: {
    SEND_ONLY_EMAIL: 'Высылать только уведомления',
    SEND_MESSAGE_AS_ATTACHMENT: 'Высылать сообщение как вложение',
    SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE: 'Высылать сообщение как вложение и удалять из хранилища',
    DO_NOT_SEND: 'Не высылать уведомления',
  },
} as const;
