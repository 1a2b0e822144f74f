/*
 * Builds the employees of an exchange with their numbers and forwarding rules. `personAt` gives
 * the person for a place, from the table or generated, and `createMembers` turns it into a full
 * record with the help of `createNumbers` and `createRules`. Ids, logins, extensions and mobiles
 * all follow from the place, so the same profile and year give the same employees.
 * `callingMembers` reads the same places to share out the calls.
 */
import type { AutoRule, Member, MemberNumber, ProductProfile } from '../model';
import { lineIds, memberIds } from './ids';

export const sipDomain = 'sip.example.ru';
export const robotRole = '8';
/**
 * The table of people holds this value as a plain `'21'`, so the two must change together.
 */
export const paidRole = '21';
const noAccessRole = '3';

interface Person {
  name: string;
  position: string;
  department: string;
  role: string;
  /** Share of the company's calls. */
  calls: number;
  /** Place of the line that others see when this employee calls; a line can be gone. */
  line?: number;
  /**
   * If left out, extension, mobile and email are generated from the place. An empty string is kept
   * as it is, because `??` replaces only null and undefined, and so makes an employee without one.
   */
  extension?: string;
  mobile?: string;
  email?: string;
  /**
   * Without a kind an employee has a SIP number and a mobile one.
   */
  numbers?: 'sip' | 'phone' | 'many';
  /**
   * How many of the five sample rules the employee gets, counted from the first; none if left out.
   */
  rules?: number;
}

/** The first employees of every company; each shows something of its own. */
const people: readonly Person[] = [
  {
    name: 'Анна Соколова',
    position: 'Руководитель',
    department: 'Администрация',
    role: '7',
    calls: 2,
    rules: 5,
  },
  { name: 'Петр Ким', position: 'Менеджер', department: 'Продажи', role: '1', calls: 12, numbers: 'many' },
  {
    name: 'Екатерина Воскресенская',
    position: 'Старший менеджер',
    department: 'Продажи',
    role: '4',
    line: 1,
    calls: 8,
  },
  {
    name: 'Олег Белов',
    position: 'Менеджер',
    department: 'Продажи',
    role: '1',
    calls: 6,
    mobile: '89035551003',
    line: 99,
  },
  {
    name: 'Мария Лисицына',
    position: 'Бухгалтер',
    department: 'Бухгалтерия',
    role: '2',
    calls: 1,
    numbers: 'phone',
  },
  { name: 'Илья Громов', position: 'Инженер', department: 'Поддержка', role: '5', calls: 6, rules: 1 },
  { name: 'Софья Орлова', position: 'Инженер', department: 'Поддержка', role: '1', calls: 5 },
  {
    name: 'Ян Цой',
    position: '',
    department: '',
    role: '1',
    calls: 1,
    mobile: '',
    email: '',
    numbers: 'sip',
  },
  { name: 'Дарья Котова', position: 'Секретарь', department: 'Администрация', role: noAccessRole, calls: 4 },
  { name: 'Денис Лаптев', position: 'Стажер', department: 'Продажи', role: '1', calls: 0, extension: '' },
  { name: 'Вера Зимина', position: 'Кадровик', department: 'Администрация', role: '21', calls: 1 },
  {
    name: 'Голосовой помощник',
    position: 'Робот',
    department: '',
    role: robotRole,
    calls: 0,
    mobile: '',
    email: '',
    numbers: 'sip',
  },
];

const firstNames = [
  'Алексей',
  'Борис',
  'Виктор',
  'Глеб',
  'Денис',
  'Егор',
  'Захар',
  'Игорь',
  'Кирилл',
  'Лев',
  'Максим',
];
/**
 * Seven last names against eleven first names: the lengths share no factor, so a full name comes
 * back only after 77 places. Keep it so when adding names.
 */
const lastNames = ['Абрамов', 'Быков', 'Власов', 'Горин', 'Дроздов', 'Ершов', 'Жилин'];

/**
 * Places past the table get a shop assistant: index 13 is `Виктор Жилин` of `Магазин 5` with 13 %
 * 4 = 1 share of the calls.
 */
const personAt = (index: number): Person => {
  const known = people[index];
  if (known) {
    return known;
  }
  const name = `${firstNames[index % firstNames.length]} ${lastNames[index % lastNames.length]}`;
  return {
    name,
    position: 'Продавец',
    department: `Магазин ${(index % 9) + 1}`,
    role: '1',
    calls: index % 4,
  };
};

/** Who takes and makes the calls: the busier an employee, the more often their id is in the list. */
export const callingMembers = (profile: ProductProfile) =>
  memberIds(profile).flatMap((id, index) => Array.from({ length: personAt(index).calls }, () => id));

/**
 * The protocol follows from the `@` in the number. `more` is spread last, so it can override any
 * default.
 */
const memberNumber = (id: string, number: string, more: Partial<MemberNumber>): MemberNumber => ({
  id,
  number,
  protocol: number.includes('@') ? 'PROTOCOL_SIP' : 'PROTOCOL_PHONE',
  is_active: true,
  wait_time: 20,
  order: 0,
  number_editable: true,
  ...more,
});

const createNumbers = (
  id: string,
  login: string,
  mobile: string,
  kind: Person['numbers'],
): MemberNumber[] => {
  const sip = memberNumber(`${id}1`, `${login}@${sipDomain}`, {});
  const phone = memberNumber(`${id}2`, mobile, { order: 1, wait_time: kind === 'many' ? null : 30 });
  const old = memberNumber(`${id}3`, '74957776655', { order: 2, is_active: false, wait_time: 15 });
  // Checked before the other kinds, so a person without a mobile never gets an empty phone number.
  // The list thus has at least one entry, and `createMembers` takes the first as the default
  // number.
  if (kind === 'sip' || !mobile) {
    return [sip];
  }
  return kind === 'phone' ? [phone] : kind === 'many' ? [sip, phone, old] : [sip, phone];
};

/**
 * Spread this before a time or date of your own; put after them it would overwrite them.
 */
const allDay = { valid_from_time: '00:00:00', valid_until_time: '23:59:59', valid_date: null };

/**
 * `more` replaces whole fields, so a rule with its own `schedule` must give all of it. Ids grow by
 * suffix: rule `X2` has schedule `X29` with items `X291` and `X292`.
 */
const rule = (id: string, number: number, more: Partial<AutoRule>): AutoRule => ({
  id,
  active: false,
  wait_time: 15,
  name: `Правило ${number}`,
  call_internal: true,
  call_incoming: true,
  voice_message_id: null,
  execute: { action: 'END_CALL', param: null, wait_time: null },
  notifications: [],
  schedule: {
    id: `${id}9`,
    from: null,
    until: null,
    items: [{ id: `${id}91`, day_type: 'ALL_DAYS', ...allDay }],
  },
  ...more,
});

/**
 * All five rules are built and then cut to `amount`, so their order decides who has which. Only
 * the first is active. The third forwards to the next employee, or to null for the last one.
 */
const createRules = (id: string, colleagueId: string | undefined, year: number, amount: number): AutoRule[] =>
  [
    rule(`${id}1`, 1, {
      active: true,
      voice_message_id: '1',
      execute: { action: 'VOICE_MAIL', param: 'office@example.ru', wait_time: null },
      notifications: [
        { action: 'SEND_SMS_EXT_NUMBER', param: '79035551000' },
        { action: 'SEND_EMAIL', param: 'office@example.ru' },
      ],
    }),
    rule(`${id}2`, 2, {
      call_internal: false,
      execute: { action: 'REDIRECT_EXT_NUMBER', param: '84957776655,102', wait_time: 30 },
      schedule: {
        id: `${id}29`,
        from: `${year}-01-01 00:00:00`,
        until: null,
        items: [
          { id: `${id}291`, day_type: 'WORKING_DAYS', ...allDay, valid_from_time: '18:00:00' },
          { id: `${id}292`, day_type: 'SPECIFIC_DATE', ...allDay, valid_date: `${year}-12-31` },
        ],
      },
    }),
    rule(`${id}3`, 3, {
      execute: { action: 'REDIRECT_MEMBER', param: colleagueId ?? null, wait_time: null },
      schedule: null,
    }),
    rule(`${id}4`, 4, { call_incoming: false, wait_time: 0 }),
    rule(`${id}5`, 5, {}),
  ].slice(0, amount);

export const createMembers = (profile: ProductProfile, year: number): Member[] => {
  const ids = memberIds(profile);
  return ids.map((id, index) => {
    const person = personAt(index);
    const login = `user${101 + index}`;
    // Index 1 gives 79035551001, next to login `user102` and extension 102.
    const mobile = person.mobile ?? `7903555${1000 + index}`;
    const numbers = createNumbers(id, login, mobile, person.numbers);
    const rules = createRules(id, ids[index + 1], year, person.rules ?? 0);
    // `line` counts from one, hence the `- 1` for the index. Place 99 in a company with fewer
    // lines falls back to 1, an id that belongs to no line. The secretary's status tests the robot
    // role first and then counts rules, active or not.
    return {
      id,
      name: person.name,
      extension: person.extension ?? String(101 + index),
      email: person.email ?? `${login}@example.ru`,
      mobile,
      department: person.department,
      position: person.position,
      dial_algorithm: person.numbers === 'many' ? 'ALL_NUMBERS_SERIAL' : 'DEFAULT_NUMBER',
      role_id: person.role,
      sip_access: true,
      subst_ani_abonent_id: person.line ? Number(lineIds(profile)[person.line - 1] ?? 1) : null,
      default_number_id: numbers[0]?.id ?? null,
      login: `${profile.id}/${login}`,
      numbers,
      auto_secretary: {
        status: person.role === robotRole ? 'NOT_AVAILABLE' : rules.length > 0 ? 'ACTIVE' : 'NOT_SET',
        rules,
      },
    };
  });
};
