/*
 * Keeps the texts for entering the application: login, confirmation by code, password recovery,
 * and the short code or biometrics. Most are constants; the functions insert a waiting time or the
 * number of tries left, and the screen supplies both. Server errors are looked up by number
 * through `byCode`, with a general text beside them for the rest. Addresses come from `settings`
 * and are read once, when the module loads.
 */
import { getPluralForm } from '../pluralForm';
import { settings } from './settings';
import { byCode, failureMessage } from './shared';

/**
 * Whole sentences are passed, not just the noun, because the verb changes too: «осталась 1
 * попытка», but «осталось 3 попытки» and «осталось 5 попыток». The order of the forms matters:
 * after one, after two to four, after five and more.
 */
const describeTries = (left: number) =>
  getPluralForm(
    left,
    `У вас осталась ${left} попытка`,
    `У вас осталось ${left} попытки`,
    `У вас осталось ${left} попыток`,
  );

/**
 * The second part of `policy` brings its own leading space, so the two are joined without a
 * separator.
 */
export const welcomeScreen = {
  title: 'Добро пожаловать',
  signUp: 'Зарегистрироваться',
  policy: ['Используя приложение, вы соглашаетесь с', ' Политикой обработки персональных данных'],
} as const;

/**
 * `promoText.link` already ends with the query `?from=mobile-app`; a further parameter has to be
 * added with `&`.
 */
export const login = {
  // The time comes ready for reading, with its units if it needs them; nothing is added after it.
  delay: (time: string) => `Попробуйте войти через ${time}`,
  loginHint: [
    'Где найти Логин/пароль?',
    'Используйте логин и пароль от личного кабинета Velto Zerede.',
    'Где найти номер счета?',
    'Номер лицевого счета указан в вашем договоре, а также в email при регистрации.',
  ],
  promoText: { link: settings.pricesUrl },
  promoTitle: 'Стать клиентом',
  title: 'Вход',
  touchIdLocked:
    'Превышено количество неверных попыток ввода TouchID. Для входа в приложение используйте код.',
} as const;

/**
 * A code without an entry gives `undefined`, so the reader has to fall back on `errors.other`
 * itself. The type argument makes `message` optional for all entries: 1105 and 1118 have a title
 * alone, as does `other`.
 */
export const auth = {
  title: 'Авторизация',
  toCabinet: 'Личный кабинет',
  errors: {
    ...byCode<{ title: string; message?: string }>({
      1111: {
        title: 'Мобильный телефон указан неверно',
        message: 'Укажите полный телефонный номер в международном формате +7 (495) 123-45-67',
      },
      1105: { title: 'Превышена частота запросов' },
      1108: {
        title: 'Мобильный телефон не привязан к аккаунту',
        message:
          'Введенный телефон не был привязан к аккаунту, попробуйте другой телефон или используйте лицевой счет/SIP-адрес и пароль для авторизации',
      },
      1109: {
        title: 'Мобильный телефон привязан к двум аккаунтам',
        message:
          'Введенный телефон привязан к двум аккаунтам используйте лицевой счет/SIP-адрес и пароль для авторизации',
      },
      1118: { title: 'Превышение длины device_id' },
    }),
    other: { title: failureMessage },
  },
} as const;

/**
 * `yourNumber` ends with a line break, which puts the number appended to it on a line of its own.
 */
export const verification = {
  title: 'Подтвердите номер',
  yourNumber: 'Код отправлен на номер\n',
  retry: 'Выслать повторно',
  errorCode: 'Вы ввели неверный код',
  waitCodeTime: (time: string) => `Выслать повторно код через ${time}`,
} as const;

export const logout = {
  btn: 'Выйти',
  content: 'Вы уверены, что хотите выйти из приложения?',
  title: 'Выход',
} as const;

/**
 * `forgotEmailText` is built around two contacts: the email follows `part1` and the phone follows
 * `part2`. The spaces around them belong to the parts, and trimming these would glue the words
 * together.
 */
export const passwordRecovery = {
  delay: (time: string) => `Попробуйте через ${time}`,
  description: 'Введите номер лицевого счета и адрес электронной почты, которые указаны в вашем договоре.',
  error: 'Введен неверный проверочный код',
  forgotEmail: 'Забыли email?',
  forgotEmailText: {
    part1:
      'Адрес электронной почты указан в договоре об оказании услуг связи. Не смогли найти договор? Напишите нам на ',
    part2: ' или позвоните ',
  },
  recoveryButton: 'Восстановить пароль',
  title: 'Забыли пароль?',
} as const;

/**
 * The customer's email goes between `part1` and `part2`, and the remaining time after
 * `footerTimer`; the spaces they need are inside the strings.
 */
export const passwordRecoveryCode = {
  description: {
    mail: 'mail@example.com',
    part1: 'На email ',
    part2: ' отправлено письмо с кодом подтверждения.',
  },
  footerTimer: 'Отправить код еще раз через ',
  recoveryButton: 'Восстановить пароль',
  resendButton: 'Отправить код еще раз',
  title: 'Введите код',
} as const;

/**
 * The limits of 10 and 20 characters are plain words here and check nothing. A new minimum has to
 * be written both in `description` and in `passwordLengthMin`, and must agree with the check that
 * picks the error.
 */
export const passwordRecoveryNewPassword = {
  description:
    'Пожалуйста, придумайте новый пароль. Пароль должен быть не менее 10 символов, содержать цифры и буквы',
  errors: {
    email: 'Введен невалидный email',
    passwordLengthMax: 'Пароль должен быть не более 20 символов',
    passwordLengthMin: 'Пароль должен быть не менее 10 символов',
    passwordMustContainLetters: 'Пароль должен содержать буквы',
    passwordMustContainNumbers: 'Пароль должен содержать цифры',
    passwordsNotEqual: 'Пароли не совпадают',
  },
  successTitle: 'Новый пароль сохранен',
  title: 'Создание пароля',
} as const;

/**
 * Under `verifyDialog`, `touchId` has texts for both platforms, while `faceId` has them for iOS
 * alone, so an Android screen finds no description or button there. Line breaks inside the strings
 * are part of the layout.
 */
export const extensionAuth = {
  settings: {
    title: 'Дополнительная авторизация',
    shortCode: 'Вход с помощью короткого кода',
    changeShortCode: 'Сменить короткий код',
    touchId: 'Вход с помощью Touch ID',
    faceId: 'Вход с помощью Face ID',
    fingerPrint: 'Вход по отпечатку пальца',
    touchDescription: 'Можно установить вместе с коротким кодом',
  },
  create: {
    title: 'Придумайте 4-х значный код',
    description: 'В дальнейшем он будет использоваться для входа в приложение',
    fingerprint: 'Приложите палец, чтобы настроить вход в приложение по отпечатку',
    retry: 'Придумать код заново',
    skip: 'Пропустить',
  },
  verify: { title: 'Повторите ранее введенный код' },
  auth: { title: 'Введите код', fingerprint: 'Приложите палец, чтобы войти в приложение' },
  verifyDialog: {
    touchId: {
      title: 'Вход по отпечатку пальца',
      descriptionIOS: 'Вместо пароля для входа в приложение вы\nможете использовать свой Touch ID',
      descriptionAndroid: 'Вместо пароля для входа в приложение вы\nможете использовать отпечаток пальца',
      fingerprintIOS: 'Использовать Touch ID',
      fingerprintAndroid: 'Использовать отпечаток пальца',
    },
    faceId: {
      title: 'Вход с помощью Face ID',
      descriptionIOS: 'Вместо пароля для входа в приложение\nвы можете использовать Face ID',
      buttonTextIOS: 'Использовать Face ID',
    },
    applyCode: 'Использовать пароль',
  },
  error: {
    notEqual: 'Введенные значения не совпадают,\nпопробуйте еще раз',
    notSaved: 'Не удалось сохранить данные',
    notGetBiometric: 'Не удалось получить данные биометрии',
    // Pass the tries that remain after the failed one: 2 gives «У вас осталось 2 попытки» on the
    // second line.
    notCodeVerify: (triesLeft: number) =>
      `Введен неверный код, попробуйте еще раз.\n${describeTries(triesLeft)}`,
    notFingerprintVerify: (triesLeft: number) =>
      `Отпечаток не распознан, попробуйте еще раз.\n${describeTries(triesLeft)}`,
  },
  enterOldCode: 'Введите старый код',
} as const;
