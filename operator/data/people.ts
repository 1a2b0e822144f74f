/** Sample employees in the order in which a company gets them. */
export const people = [
  { name: 'Анна Соколова', position: 'Руководитель', department: 'Администрация' },
  { name: 'Пётр Ким', position: 'Менеджер', department: 'Продажи' },
  { name: 'Екатерина Воскресенская', position: 'Старший менеджер', department: 'Продажи' },
  { name: 'Олег Белов', position: 'Менеджер', department: 'Продажи' },
  { name: 'Мария Лисицына', position: 'Бухгалтер', department: 'Бухгалтерия' },
  { name: 'Илья Громов', position: 'Инженер', department: 'Поддержка' },
  { name: 'Софья Орлова', position: 'Инженер', department: 'Поддержка' },
  { name: 'Ян Цой', position: '', department: '' },
  { name: 'Дарья Котова', position: 'Секретарь', department: 'Администрация' },
  { name: 'Тимур Ахметов', position: 'Логист', department: 'Склад' },
  { name: 'Вера Зимина', position: 'Кадровик', department: 'Администрация' },
  { name: 'Голосовой помощник', position: 'Робот', department: '' },
] as const;

/** People and companies who call the company from outside. */
export const customers = [
  { number: '79161234567', name: 'Ольга Титова' },
  { number: '74951234567', name: 'ООО «Берег»' },
  { number: '79037654321', name: '' },
  { number: '78123334455', name: 'Типография «Литера»' },
  { number: '79219876543', name: 'Сергей <b>&" Власов' },
  { number: '74957778899', name: 'Кафе «У моста»' },
  { number: '79261112233', name: '' },
  { number: '78432221100', name: 'Завод «Импульс»' },
  { number: '79055556677', name: 'Наталья Шубина' },
  { number: '74862445566', name: '' },
] as const;

/**
 * The first five also occur as departments of the employees above, so a renamed department should
 * be changed in both places. `createGroups` reads a list of its own, whose fifth name differs; an
 * edit here leaves its groups as they are.
 */
export const groupNames = [
  'Продажи',
  'Поддержка',
  'Бухгалтерия',
  'Администрация',
  'Склад',
  'Дежурные',
] as const;

/**
 * `as const` makes this a read-only tuple of literal types, so adding to it or assigning an entry
 * does not compile. There are six names, at places 0 to 5; a read at place 6 gives undefined, so
 * code that goes through more schemes than that needs a name to fall back on.
 */
export const schemeNames = [
  'Основная схема',
  'Выходные дни',
  'Праздники',
  'Ночная смена',
  'Реклама',
  'Запасная',
] as const;
