// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { EAutoAttendantAction, getDefaultAutoAttendantRule } from '@/server/operations/models';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getSingleEmployee } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { AddMailForVoiceMail } from './AddMailForVoiceMail';
import { AttendantRulesNotifications } from './AttendantRulesNotifications';
import { AutoAttendant } from './AutoAttendant';
import { AutoAttendantRule } from './AutoAttendantRule';

type RuleParams = ParamsOf<'AutoAttendantRule'>;

/**
 * Both are set anew before each test, so the helpers below read them when called and not when
 * defined.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
});

/**
 * Reads what the simulated operator holds at the moment, not what the app's store has cached.
 */
const members = () => app.operator.account('demo').product(productId).members;

/** Opens an employee's list and presses a button there. */
async function follow(memberId: string, name: string | RegExp): Promise<RuleParams> {
  // The list is rendered afresh from the shared store, so the params it yields carry the employee
  // as the store knows him now.
  const { navigated, unmount } = renderScreen(AutoAttendant, { store: app.store });
  // The list disables its buttons while something loads or saves, and a press before that ends
  // would open nothing.
  await waitFor(() => expect(screen.getByRole('button', { name }).hasAttribute('disabled')).toBe(false));
  press(name);
  await waitFor(() => expect(navigated).toHaveLength(1));
  // The list has to go before the next screen is rendered, or queries would find the buttons of
  // both.
  unmount();
  const [{ params }] = navigated as unknown as [{ params: RuleParams }];
  expect(params.member.id).toBe(memberId);
  return params;
}
/**
 * Presses one button in the editor and waits for the single step back that follows a finished
 * save. Params from an earlier visit can be passed on purpose, as they hold the employee of that
 * time.
 */
async function finish(params: RuleParams, button: string) {
  const { navigated, unmount } = renderScreen(AutoAttendantRule, { store: app.store, params });
  press(button);
  await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]));
  unmount();
}

/** Shows the card of an employee who has no rules yet. */
async function openMember() {
  // Starting from no rules lets the tests compare whole lists of names.
  const member = members().find(({ auto_secretary }) => !auto_secretary.rules.length);
  if (!member) throw new Error('Everybody has rules');
  app.dispatch(employeesAC.getEmployee({ productId, memberId: member.id }));
  // The list screen takes its employee from this selector, so he has to be there before it is
  // rendered.
  await app.until((state) => getSingleEmployee(state)?.id === member.id);
  // Looks the employee up by id on each call, so an update that replaces his record is seen as
  // well.
  const names = () =>
    members()
      .find(({ id }) => id === member.id)
      ?.auto_secretary.rules.map(({ name }) => name);
  return { member, names };
}

it('a rule that is added right after another keeps it, and a removed one takes no other along', async () => {
  const { member, names } = await openMember();
  await finish(await follow(member.id, 'Добавить правило'), 'Добавить');
  expect(names()).toEqual(['Правило 2']);
  // The second visit must start from the list that includes the first rule, because a save sends
  // all the rules and not just the new one.
  await finish(await follow(member.id, 'Добавить правило'), 'Добавить');
  expect(names()).toEqual(['Правило 2', 'Правило 1']);
  // A pattern is needed because the row's text goes on after the name with whether the rule is on.
  // Two rules exist at this point, and with just one the editor would offer no removal.
  await finish(await follow(member.id, /^Правило 2/), 'Удалить правило');
  expect(names()).toEqual(['Правило 1']);
});

it('a rule keeps another whose editor was left while it saved', async () => {
  const { member, names } = await openMember();
  const params = await follow(member.id, 'Добавить правило');
  // The update is slowed down once, so that the editor can be closed while the save is still under
  // way.
  app.operator.faults.set({ on: 'memberUpdate', delay: 300, times: 1 });
  const { unmount } = renderScreen(AutoAttendantRule, { store: app.store, params });
  press('Добавить');
  unmount();
  // The wait for an enabled button inside follow is what is tested here: the list stays locked
  // until the save is over and the employee is known anew.
  await finish(await follow(member.id, 'Добавить правило'), 'Добавить');
  expect(names()).toEqual(['Правило 2', 'Правило 1']);
});

it('a rule keeps another that could not be read again', async () => {
  const { member, names } = await openMember();
  const params = await follow(member.id, 'Добавить правило');
  app.operator.faults.set({ on: 'memberUpdate', delay: 300, times: 1 });
  // The save isn't awaited yet, so that reading can be made to fail after the operator has taken
  // the rule.
  const saved = finish(params, 'Добавить');
  await waitFor(() => expect(names()).toEqual(['Правило 2']));
  app.operator.faults.set({ on: 'members', answer: 500 });
  // The editor still goes back, since the save itself succeeded and only reading the employee
  // again fails.
  await saved;
  const { unmount } = renderScreen(AutoAttendant, { store: app.store });
  const retry = await screen.findByText(/Попробовать снова/);
  // The fault is lifted before the press, or the new attempt would fail like the last one.
  app.operator.faults.clear();
  fireEvent.click(retry);
  // The name on the screen shows that the rule has been read. Adding another before that would
  // start from the old list.
  await screen.findByText('Правило 2');
  unmount();
  await finish(await follow(member.id, 'Добавить правило'), 'Добавить');
  expect(names()).toEqual(['Правило 2', 'Правило 1']);
});

it('a rule needs a name, which can be given to one that is off, too', async () => {
  const { member, names } = await openMember();
  const params = await follow(member.id, 'Добавить правило');
  const { navigated } = renderScreen(AutoAttendantRule, { store: app.store, params });
  press('Включено', 'switch');
  // A lone blank counts as no name, since the editor trims a changed name before it looks whether
  // something is left.
  type('Название', ' ');
  // The second press puts the switch back where it began.
  press('Включено', 'switch');
  press('Добавить');
  await screen.findByText('Поле обязательно для заполнения');
  // After the refusal the field can be edited whatever the switch says. The blank at the end is
  // trimmed on saving, so the name expected below has none.
  type('Название', 'Ночь ');
  press('Добавить');
  await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]));
  expect(names()).toEqual(['Ночь']);
});

it('names whom a rule forwards to, and asks for another once he is gone', async () => {
  const { member } = await openMember();
  // Renders the editor for a handmade rule, without going through the list, so the action can
  // point at whatever a step needs.
  const show = (action: EAutoAttendantAction, param: string) => {
    const rule = { ...getDefaultAutoAttendantRule('Ночь'), execute: { action, param } };
    return renderScreen(AutoAttendantRule, { store: app.store, params: { member, rule } as RuleParams });
  };
  const [group] = app.operator.account('demo').product(productId).groups;
  const { unmount } = show(EAutoAttendantAction.REDIRECT_GROUP, group.id);
  await screen.findByText(`Переадресовать на группу: ${group.name}`);
  // Without this check the test would also pass if the note stood there from the start.
  expect(screen.queryByText('В группе нет активных сотрудников')).toBeNull();
  // Emptying the group at the operator isn't enough: the screen learns of it when the groups are
  // requested again.
  group.members = [];
  app.dispatch(employeesAC.getGroups({ productId }));
  await screen.findByText('В группе нет активных сотрудников');
  unmount();
  // This id stands for an employee who is gone, so the editor names the kind of action without a
  // person and asks for a choice.
  show(EAutoAttendantAction.REDIRECT_MEMBER, '1');
  await screen.findByText('Переадресовать на сотрудника');
  await screen.findByText('Выберите действие');
});

describe('who is told', () => {
  // The number has 13 digits, more than the 11 that can be typed, so it tests that stored values
  // get past the rules for typed ones.
  const stored = { sms: '8613800138000', email: 'дежурный@склад' };

  it('stays as it was stored, whatever the checks know', () => {
    const [setSms, setEmail, onSubmit] = [vi.fn(), vi.fn(), vi.fn()];
    const params = { ...stored, setSms, setEmail, handleSetMissedNotification: () => {} };
    const { unmount } = renderScreen(AttendantRulesNotifications, { params });
    press('Готово');
    unmount();
    renderScreen(AddMailForVoiceMail, { params: { title: '', defaultValue: stored.email, onSubmit } });
    press('Готово');
    // Whole call lists are compared, so a callback that is called twice or gets reformatted text
    // fails the test as well.
    expect([setSms, setEmail, onSubmit].map(({ mock }) => mock.calls)).toEqual([
      [[stored.sms]],
      [[stored.email]],
      [[stored.email]],
    ]);
  });

  // The number is how often the address is handed over: once if it is accepted, and not at all if
  // it is cut short or empty.
  it.each([
    ['ivan+work@firma.online', 1],
    ['director@', 0],
    ['', 0],
  ])('gets voice messages at %j: %i', (address, times) => {
    const onSubmit = vi.fn();
    renderScreen(AddMailForVoiceMail, { params: { title: '', defaultValue: stored.email, onSubmit } });
    type('Email', address);
    press('Готово');
    expect(onSubmit).toHaveBeenCalledTimes(times);
  });
});
