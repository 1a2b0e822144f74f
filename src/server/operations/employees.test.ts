/*
 * Checks how employees are read from server answers and how their changes are written back,
 * without a server. Small builders shape an answer, mapAnswer runs it through the query options,
 * and argumentsOf takes the params out of the finished document. The saving tests compare a
 * changed member with a stored one and expect just the differences. Creation, paging and the
 * naming of rules are checked on their own.
 */
import { expect, test } from 'vitest';
import { argumentsOf } from '@/testing/argumentsOf';
import { mapAnswer } from '@/testing/mapAnswer';
import { EDialAlgorithm, EProtocol } from '@/texts/enums/dialAlgorithms';
import { ILoaderName, Loader } from '../loaders';
import {
  createEmployeeQuery,
  employeeQueryOptions,
  employeesListQuery,
  employeesQueryListOptions,
  memberChanges,
  storedMemberOptions,
  updateEmployeeQueryOption,
} from './employees';
import { EAutoAttendantAction, EAutoAttendantStatus, type Member, ruleNameGenerator } from './models';

const loader = new Loader(ILoaderName.NoLoader);

/**
 * Later fields win, so a test can replace any default through more, such as the action or the
 * missing schedule.
 */
const serverRule = (name: string, active: boolean, more: object = {}) => ({
  id: name,
  name,
  active,
  execute: { action: 'END_CALL', param: null, wait_time: 0 },
  notifications: [],
  schedule: null,
  ...more,
});

/**
 * A replacement is shallow: giving auto_secretary through more discards the rules passed as the
 * first argument.
 */
const serverMember = (rules: object[], more: object = {}) => ({
  id: '7',
  name: 'Анна',
  login: null,
  role_id: '3',
  auto_secretary: { status: 'ACTIVE', rules },
  ...more,
});

const read = (rules: object[], more?: object): Member => {
  const { memberDetail } = mapAnswer(employeeQueryOptions('1', '7'), {
    members: [serverMember(rules, more)],
  });
  return memberDetail as Member;
};

test('active rules come first, each part from the last name to the first', () => {
  // The server's order is 1, 2, 3. Rule 2 is the only active one and leads; the inactive ones
  // follow as 3, 1.
  const names = read([
    serverRule('Правило 1', false),
    serverRule('Правило 2', true),
    serverRule('Правило 3', false),
  ]).auto_secretary.rules.map(({ name }) => name);
  expect(names).toEqual(['Правило 2', 'Правило 3', 'Правило 1']);
});

test('an employee without rules gets one to start with; a robot, or who lacks a secretary, has none', () => {
  const { rules } = read([]).auto_secretary;
  expect(rules).toEqual([expect.objectContaining({ name: 'Правило 1', active: false })]);
  // Loaded rules carry the server's id, so its absence tells the starting rule from a stored one.
  expect(rules[0]).not.toHaveProperty('id');
  // The answer still says ACTIVE here, so the role has to outweigh the status that was sent.
  expect(read([], { role_id: '8' }).auto_secretary.status).toBe(EAutoAttendantStatus.NOT_AVAILABLE);
  const none = { status: EAutoAttendantStatus.NOT_AVAILABLE, rules: [] };
  // A null secretary becomes an object with an empty list, which lets readers go through the rules
  // without a null check.
  expect(read([], { auto_secretary: null }).auto_secretary).toEqual(none);
});

test('a new rule takes the smallest free number', () => {
  const named = (...names: string[]) => names.map((name) => ({ name }));
  // Number 1 is taken, and the lower-case name doesn't count as holding 2, so 2 is free. The gap
  // before 12 is filled instead of going on with 13.
  expect(ruleNameGenerator(named('Правило 1', 'Моё Правило 3', 'Правило 12', 'правило 2'))).toBe('Правило 2');
});

/** Nobody has any rules unless they are given. */
const readStored = (rules: object[] = [], more?: object) =>
  mapAnswer(storedMemberOptions('1', '7'), { members: [serverMember(rules, more)] }).memberDetail as Member;

/**
 * The changes are laid over the same stored member that they are then compared with, so whatever a
 * test doesn't mention counts as unchanged. Only the params are returned, without the ids of
 * member and product.
 */
const update = (changes: Partial<Member>, stored = readStored()) =>
  argumentsOf(updateEmployeeQueryOption('7', memberChanges({ ...stored, ...changes }, stored), '400').query)
    .params;

test('a loaded rule goes back as it came, its forward number with the extension', () => {
  // The items cover a fixed date, a day type without a date, and one without times either, so that
  // nulls inside items are tried too.
  const schedule = {
    id: '5',
    from: '2024-01-01 00:00:00',
    until: null,
    items: [
      {
        id: '1',
        day_type: 'SPECIFIC_DATE',
        valid_date: '2024-05-09',
        valid_from_time: '09:00:00',
        valid_until_time: '18:30:00',
      },
      {
        id: '2',
        day_type: 'HOLIDAYS',
        valid_date: null,
        valid_from_time: '00:00:00',
        valid_until_time: '23:59:59',
      },
      { id: '3', day_type: 'SHORT_DAYS', valid_date: null, valid_from_time: null, valid_until_time: null },
    ],
  };
  const execute = { action: 'REDIRECT_EXT_NUMBER', param: '79161234567,123', wait_time: 15 };
  const member = read([serverRule('Правило "1"', true, { id: '4', execute, schedule })]);
  // Reading spaces the number out for display and leaves the extension behind the comma alone.
  // Saving has to undo exactly that, which the next expectation checks.
  expect(member.auto_secretary.rules[0]?.execute?.param).toBe('7 916 123-45-67,123');
  // The ids of rule and schedule return as numbers, while items lose theirs. The open end of the
  // schedule is left out, yet nulls inside the items are kept. The rule's own wait_time of 0 is
  // separate from the 15 of its action.
  expect(update({ auto_secretary: member.auto_secretary })).toEqual({
    auto_secretary: {
      rules: [
        {
          id: 4,
          name: 'Правило "1"',
          active: true,
          wait_time: 0,
          execute,
          schedule: { id: 5, from: schedule.from, items: schedule.items.map(({ id, ...item }) => item) },
        },
      ],
    },
  });
});

test('a rule that only plays a message stays without an action', () => {
  const { auto_secretary } = read([serverRule('Правило 1', true, { id: '4', execute: null })]);
  // The null has to be sent, not left out: toEqual would tell a missing execute from a null one.
  expect(update({ auto_secretary })).toEqual({
    auto_secretary: { rules: [{ id: 4, name: 'Правило 1', active: true, wait_time: 0, execute: null }] },
  });
});

test.each([
  ['84957776655,102', '74957776655,102'],
  ['8613812345678', '8613812345678'],
  ['7916123,45', '7916123,45'],
  ['74957776655.102', '74957776655.102'],
  ['495.777.66.55', '4957776655'],
  ['office@sip.example.ru', 'office@sip.example.ru'],
])('a save keeps the forward number %s', (param, saved) => {
  const execute = { action: 'REDIRECT_EXT_NUMBER', param, wait_time: 15 };
  const { auto_secretary } = read([serverRule('Правило 1', true, { id: '4', execute })]);
  expect(update({ auto_secretary })).toMatchObject({
    auto_secretary: { rules: [{ execute: { param: saved } }] },
  });
});

test('only what changed is saved', () => {
  expect(update({})).toEqual({});
  // An emptied email is sent as empty text, whereas an emptied name isn't sent at all. The mobile
  // number is reduced to its digits.
  expect(update({ name: '', email: '', mobile: '+7 (912) 000-00-01' })).toEqual({
    email: '',
    mobile: '79120000001',
  });
  // One number has an id and an explicit null wait_time, the other has neither; the last
  // expectation depends on this difference.
  const numbers = [
    {
      id: '1',
      number: '+7.912.000-00-01',
      protocol: EProtocol.PROTOCOL_PHONE,
      is_active: true,
      wait_time: null,
    },
    { number: 'anna@example.ru', protocol: EProtocol.PROTOCOL_SIP, is_active: false },
  ];
  const old = readStored([], { numbers, subst_ani_abonent_id: 42 });
  // Clearing the value needs an explicit null, since a field left out means that nothing changed.
  expect(update({ subst_ani_abonent_id: null }, old)).toEqual({ subst_ani_abonent_id: null });
  // The numbers are fresh copies, so they must be compared by content; comparing references would
  // report a change here.
  expect(update({ subst_ani_abonent_id: 42, numbers: numbers.map((n) => ({ ...n })) }, old)).toEqual({});
  // One changed entry sends the whole list, including the untouched second number. That one goes
  // out with a wait_time of 20 and an order of 0, while the explicit null of the first stays null.
  expect(update({ numbers: [{ ...numbers[0], is_active: false }, ...numbers.slice(1)] }, old)).toEqual({
    numbers: [
      { id: 1, number: '79120000001', protocol: 'PROTOCOL_PHONE', is_active: false, wait_time: null },
      { number: 'anna@example.ru', protocol: 'PROTOCOL_SIP', is_active: false, wait_time: 20, order: 0 },
    ],
  });
});

test('a new employee is sent without the fields left empty', () => {
  const request = { productId: '400', name: 'Анна', mobile: '7912', roleId: '3', extension: '101', loader };
  const device = { dialAlgorithm: EDialAlgorithm.DEFAULT_NUMBER, needCreateSip: true };
  const sent = { name: 'Анна', mobile: '7912', role_id: '3', extension: '101' };
  // Empty fields are dropped on creation, unlike in an update, where an empty email is sent to
  // clear it.
  expect(argumentsOf(createEmployeeQuery({ ...request, email: '', login: '' })).params).toEqual(sent);
  // The login loses the product id before the slash, so '400/anna' is sent as 'anna'. The device's
  // two settings land directly among the params under the server's names.
  expect(
    argumentsOf(createEmployeeQuery({ ...request, login: '400/anna', deviceForCreateEmployee: device }))
      .params,
  ).toEqual({ ...sent, login: 'anna', dial_algorithm: 'DEFAULT_NUMBER', auto_generate_sip: true });
});

test('the first page of employees replaces the list, a later one follows it', () => {
  const membersList = { list: [read([])] };
  const answer = (page: number) => ({
    membersPaginate: { page_info: { page }, members: [serverMember([])] },
  });
  const options = employeesQueryListOptions('1', '', 1);
  // Both checks use the same options and differ only in the page that the answer reports, so that
  // page decides: 2 adds to the one employee already listed, 1 replaces it.
  expect(mapAnswer(options, answer(2), { membersList }).membersList.list).toHaveLength(2);
  expect(mapAnswer(options, answer(1), { membersList }).membersList.list).toHaveLength(1);
  // The offset is the page times the limit, 3 × 20 = 60, so the page passed here is the number of
  // full pages to skip.
  expect(argumentsOf(employeesListQuery('1', '', 3))).toEqual({ offset: 60, product_id: 1, limit: 20 });
});

test('a voice-mail address is no number', () => {
  const rule = { ...read([]).auto_secretary.rules[0], id: undefined };
  // The address holds a dot and a digit, which the clean-up of phone numbers could alter; it has
  // to come through unchanged.
  const execute = { action: EAutoAttendantAction.VOICE_MAIL, param: 'a.1@example.ru', wait_time: 0 };
  const { status } = read([]).auto_secretary;
  const params = update({ auto_secretary: { status, rules: [{ ...rule, execute } as never] } });
  // A voice-mail rule sends null for its waiting time although 0 was set, unlike the forwarding
  // rules above, which keep their 15.
  expect(params).toMatchObject({
    auto_secretary: {
      rules: [{ execute: { action: 'VOICE_MAIL', param: 'a.1@example.ru', wait_time: null } }],
    },
  });
});
