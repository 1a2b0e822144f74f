// @vitest-environment jsdom
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { beforeEach, expect, it } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import type { Member } from '@/server/operations/models';
import { employeesAC, IVRAC } from '@/store/actionCreatorIndex';
import { getSchemas, getSingleEmployee } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import type { ProductState } from '../../operator/model';
import { AutoAttendantRule } from './AutoAttendant/AutoAttendantRule';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';
import { TimetableTune } from './Timetable/TimetableTune';
import { TimetableTuneIVR } from './Timetable/TimetableTuneIVR';

/**
 * Stores a timetable in the test operator, edits it through the screens and checks both what the
 * operator holds afterwards and what the newly opened screen says. A timetable belongs either to a
 * rule of an employee or to a block of a scheme, and owners hides that difference behind the same
 * three functions. Saving takes two steps: the editor hands the timetable to its owner's screen,
 * and that screen sends it. The store and the product are set up again before each case.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
/**
 * The operator's own data. The tests write the stored timetable into it and read the result from
 * it, past the store.
 */
let product: ProductState;
beforeEach(async () => {
  app = await startTestStore();
  product = app.operator.account('demo').product(await openProduct(app));
});

/** Screens below stay drawn: the last one is in front. */
const press = (name: string | RegExp, role = 'button') =>
  fireEvent.click(screen.getAllByRole(role, { name }).at(-1) as HTMLElement);
/**
 * Picks a kind of day from the list and confirms it, leaving the hours as the editor sets them.
 */
const add = (day: string) => {
  press('Добавить');
  press(day, 'radio');
  press('Выбрать');
};
/** Answers the browser's dialog. */
const pick = async (opener: RegExp, field: string, value: string) => {
  // The value counts after 'Ок' is pressed. The async act lets work that this press starts finish
  // before the next step.
  press(opener);
  fireEvent.change(screen.getByLabelText(field, { selector: 'input' }), { target: { value } });
  await act(async () => press('Ок'));
};
const togglePeriod = () => press('Период', 'switch');

async function openRule() {
  const [{ id: memberId }] = product.members;
  // The rule is opened twice in a case. Without the reset the employee of the first visit would
  // still have the right id, the wait below would end at once and the old timetable would be
  // shown.
  app.dispatch(employeesAC.resetEmployee());
  app.dispatch(employeesAC.getEmployee({ productId: product.id, memberId }));
  await app.until((state) => getSingleEmployee(state)?.id === memberId);
  const member = getSingleEmployee(app.getState()) as Member;
  // The stored timetable goes into the first rule of the first employee, so the rule found by this
  // name has to be that one.
  const rule = member.auto_secretary.rules.find(({ name }) => name === 'Правило 1');
  return renderScreen(AutoAttendantRule, { store: app.store, params: { member, rule } });
}
async function openScheme() {
  // The first scheme, since the stored timetable is put into its first block.
  const [{ id }] = product.schemes;
  app.dispatch(IVRAC.getFwdSchemas(product.id));
  await app.until((state) => getSchemas(state)?.length);
  const item = getSchemas(app.getState())?.find((scheme) => scheme.id === id);
  if (!item) throw new Error('No such scheme');
  const view = renderScreen(IVRSchemeEdit, { store: app.store, params: { item } });
  // The caller looks for buttons without waiting, so the screen has to be complete when this
  // returns.
  await screen.findByLabelText('Название схемы');
  return view;
}

/** Who has a timetable: where the exchange keeps it, and the screens that show and edit it. */
const owners = {
  rule: {
    // A function, because product is assigned before each test, long after this object is built.
    keeper: () => product.members[0].auto_secretary.rules[0] as { schedule: object | null },
    open: openRule,
    edit: (params: ParamsOf<'TimetableTune'>) => renderScreen(TimetableTune, { store: app.store, params }),
  },
  block: {
    keeper: () => product.schemes[0].ivr[0] as { schedule: object | null },
    open: openScheme,
    edit: (params: ParamsOf<'TimetableTuneIVR'>) =>
      renderScreen(TimetableTuneIVR, { store: app.store, params }),
  },
};

/**
 * A day as a rule keeps it. Without times it lasts the whole day: item('WORKING_DAYS', '09:00:00')
 * runs from 09:00:00 to 23:59:59.
 */
const item = (day_type: string, valid_from_time = '00:00:00', valid_until_time = '23:59:59') => ({
  id: day_type,
  day_type,
  valid_date: null,
  valid_from_time,
  valid_until_time,
});
const work = item('WORKING_DAYS', '09:00:00', '18:00:00');
/**
 * Starts later than it ends. It has to come back unchanged when another day is edited.
 */
const night = item('SATURDAY', '18:00:00', '09:00:00');
/**
 * The same kind of entry as a block keeps it, with other names for the day and its hours.
 */
const weekdays = { day: 'WORK', exact_day: null, from: '09:00:00', to: '23:59:59' };
/**
 * Cut to the minute because the date field takes no seconds. With them the expected text would
 * differ from what is sent.
 */
const soon = dayjs().add(3, 'day').startOf('minute');
const toText = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD HH:mm:ss');
const toWords = (date: dayjs.Dayjs) => date.format('D MMMM YYYY HH:mm');

it.each<{
  what: string;
  owner?: keyof typeof owners;
  /** As the exchange holds it, also when only the web cabinet could make it so. */
  stored: object;
  /**
   * Left out when the timetable is saved without a change.
   */
  set?: () => unknown;
  /**
   * May name just some fields, as the rest isn't compared. Lists have to agree in length.
   */
  sent: object;
  says: string;
}>([
  {
    what: 'a period that is switched off',
    stored: { from: '2026-12-25 00:00:00', until: '2027-01-08 23:59:59', items: [work] },
    set: togglePeriod,
    sent: { from: null, until: null, items: [work] },
    says: 'Рабочие дни 09:00 — 18:00',
  },
  {
    what: 'a start without an end that is switched off',
    owner: 'block',
    stored: { from: '2026-12-25 00:00', to: null, rules: [weekdays] },
    set: togglePeriod,
    sent: { from: null, to: null, rules: [weekdays] },
    says: 'Рабочие дни 09:00 — 23:59',
  },
  {
    what: 'a period whose last day is deleted',
    stored: { from: '2026-12-25 00:00:00', until: '2027-01-08 23:59:59', items: [work] },
    // Deleting the only day ends the period as well, so both bounds are expected to be null.
    set: () => press('Удалить: Рабочие дни'),
    sent: { from: null, until: null, items: [] },
    says: 'В любое время',
  },
  {
    what: 'a period without days that nobody touches',
    stored: { from: '2026-12-25 00:00:00', until: null, items: [] },
    sent: { from: '2026-12-25 00:00:00', until: null, items: [] },
    says: 'Период: с 25 декабря 2026 00:00',
  },
  {
    what: 'a period that is moved to another year',
    stored: { from: '2026-01-01 00:00:00', until: '2026-01-08 23:59:59', items: [work] },
    set: async () => {
      // The start is moved first, so until the second pick it may lie after the old end.
      await pick(/^Начало/, 'Начало', soon.format('YYYY-MM-DDTHH:mm'));
      await pick(/^Конец/, 'Окончание', soon.add(1, 'day').format('YYYY-MM-DDTHH:mm'));
    },
    sent: { from: toText(soon), until: toText(soon.add(1, 'day')), items: [work] },
    says: `Период: ${toWords(soon)} - ${toWords(soon.add(1, 'day'))}\nРабочие дни 09:00 — 18:00`,
  },
  {
    what: "the day's last minute, and stored hours that no form would take",
    stored: { from: null, until: null, items: [work, night] },
    // The field gives 23:59, while 23:59:59 is expected to be stored, so that the last minute
    // belongs to the day.
    set: () => pick(/^Рабочие дни, Окончание/, 'Окончание', '23:59'),
    sent: { items: [item('WORKING_DAYS', '09:00:00'), night] },
    says: 'Рабочие дни 09:00 — 23:59\nСуббота 18:00 — 09:00',
  },
  {
    what: 'times that are only looked at',
    owner: 'block',
    stored: {
      from: '2026-12-25 00:00:30',
      to: '2027-01-08 11:59:59',
      rules: [{ ...weekdays, to: '12:59:59' }],
    },
    // Picks the minutes that are already shown. The stored 12:59:59 and 11:59:59 have to keep
    // their seconds, and the start its 30.
    set: async () => {
      await pick(/^Рабочие дни, Окончание/, 'Окончание', '12:59');
      await pick(/^Конец/, 'Окончание', '2027-01-08T11:59');
      add('Суббота');
    },
    sent: {
      from: '2026-12-25 00:00:30',
      to: '2027-01-08 11:59:59',
      rules: [
        { ...weekdays, to: '12:59:59' },
        { day: 'SAT', exact_day: null, from: '00:00:00', to: '23:59:59' },
      ],
    },
    says: 'Период: 25 декабря 2026 00:00 - 8 января 2027 11:59\nРабочие дни 09:00 — 12:59\nСуббота 00:00 — 23:59',
  },
  {
    what: 'the first day of a period',
    owner: 'block',
    stored: { from: null, to: '2027-01-08 12:00', rules: [] },
    // The period has an end but no days yet. Adding one must leave that end as it is.
    set: () => add('Суббота'),
    sent: {
      from: null,
      to: '2027-01-08 12:00',
      rules: [{ day: 'SAT', exact_day: null, from: '00:00:00', to: '23:59:59' }],
    },
    says: 'Период: по 8 января 2027 12:00\nСуббота 00:00 — 23:59',
  },
])('sends and shows $what as it was set', async ({ owner = 'rule', stored, set, sent, says }) => {
  const { keeper, open, edit } = owners[owner];
  // Written before the screen is opened, which then reads it from the operator like any other
  // timetable.
  keeper().schedule = { id: '1', ...stored };
  const { navigated } = await open();
  fireEvent.click(screen.getAllByRole('button', { name: /Период|Рабочие дни/ })[0]);
  // The editor isn't opened by the navigation itself. Its parameters are taken from the record and
  // given to edit, which draws it over the owner's screen.
  const [{ params }] = navigated as unknown as [{ params: ParamsOf<'TimetableTune'> }];
  const { navigated: left, unmount } = edit(params);
  await set?.();
  press('Сохранить');
  // With the editor gone, the next 'Сохранить' is the one of the owner's screen, which sends the
  // timetable.
  unmount();
  press('Сохранить');
  // Both saves have to be through before the operator's data are compared.
  await waitFor(() => expect(left).toHaveLength(2));
  expect(keeper().schedule).toMatchObject(sent);

  // Starts over from what the operator now holds, so the text can't come from the state of the
  // screens before.
  cleanup();
  await open();
  // Dates and times may be joined by non-breaking spaces, while the expected texts use plain ones.
  const shown = (text: string) => text.replaceAll('\u00a0', ' ') === says;
  // The element's own text is compared because the string passed first has its line breaks
  // collapsed. Elements with children are ignored, or a parent with the same text would match too.
  expect(
    screen.getByText((_, element) => shown(element?.textContent ?? ''), { ignore: ':has(*)' }),
  ).toBeTruthy();
});
