/*
 * Holds the texts of the form that creates or edits an employee: placeholders, results of saving
 * and reasons for refusal. Errors found by field name are built by functions, while refusals of
 * the server are looked up by number in `fieldErrors`.
 */
import { byCode } from './shared';

/** The form of an employee. */
export const employeeForm = {
  create: 'Создать сотрудника',
  edit: 'Изменить сотрудника',
  namePlaceholder: 'Введите имя',
  emailPlaceholder: 'Рабочий email',
  positionPlaceholder: 'Введите должность сотрудника',
  departmentPlaceholder: 'Введите отдел',
  noDevice: 'Не выбрано',
  noRole: 'Без роли',
  noGroup: 'Не выбрана',
  invalid: (errors: string) => `Указаны неверные параметры: ${errors}`,
  // The name of the field is inserted unchanged, here and in `wrong`, so it must read well after
  // the word 'поле'.
  notFilled: (field: string) => `Не заполнено поле ${field}`,
  wrong: (field: string) => `Ошибка в поле ${field}`,
  deviceField: 'Средства приема звонков',
  // The verb agrees with the number of owners: one gives 'использует', two give 'используют' with
  // the names joined by commas. Pass at least one owner, as an empty list leaves the sentence
  // without an end. `fields` appears twice after masculine words, which suits 'номер телефона'.
  notUnique: (fields: string, owners: readonly string[]) =>
    `Вы указали неуникальный ${fields}. Такой ${fields} ${owners.length > 1 ? 'используют' : 'использует'} ${owners.join(', ')}`,
  created: 'Сотрудник создан',
  maybePaid: 'Сотрудник не создан: возможно, он будет платным',
  notAddedToGroups: 'Сотрудник создан, но не добавлен в выбранные группы',
  groupsNotChanged: 'Группы сотрудника изменить не удалось, всё остальное сохранено',
  // `phones` is a single string, so several numbers have to be joined beforehand.
  groupRings: (group: string, phones: string) => `Звонки через группу «${group}»: ${phones}`,
  ringsFormer: (number: string) =>
    `Звонки сейчас принимаются на ${number}. Номера для приема звонков меняются в разделе «Телефония».`,
  phoneNumber: 'номер телефона',
  phoneTaken: 'Такой номер телефона уже есть',
  emailTaken: 'Такой email уже есть',
  /** Why the server refuses a field. */
  fieldErrors: byCode({
    3103: 'Поле email является обязательным',
    3104: 'Параметр передан в неправильном формате',
    3106: 'Такой номер уже используется',
    3112: 'Недопустимый адрес электронной почты. Введите его в формате имя@домен',
    3116: 'Адрес электронной почты содержит недопустимые символы',
    3117: 'Адрес электронной почты не соответствует формату',
    3118: 'Адрес электронной почты содержит недопустимое имя',
    3119: 'Адрес электронной почты превышает допустимую длину',
    5209: 'Такой номер уже используется',
  }),
} as const;
