// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { type CallRecRule, ECallRecNumberType, type Member } from '@/server/operations/models';
import { getEmployees } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { CallRecordEmployee } from './CallRecordEmployee';
import { CallRecordNumber } from './CallRecordNumber';

/**
 * Replaced before each test, so rules saved by one test don't reach the next.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn('recording');
  await app.chooseProduct(1);
  // The tests take employees by position, so they have to wait until the list has been loaded.
  await app.until((state) => getEmployees(state).length > 0);
});

/**
 * Reads the rules held by the simulated operator, not the store, so the assertions see what was
 * really saved.
 */
const getRules = () => app.operator.account('recording').product('423000002').recording.rules;
/**
 * Several buttons can match the same name; the last one in the document is taken.
 */
const getButton = (name: string | RegExp) =>
  screen.getAllByRole<HTMLButtonElement>('button', { name }).at(-1) as HTMLButtonElement;
const press = (name: string | RegExp) => fireEvent.click(getButton(name));

it("records one of an employee's numbers or all, and tells a double from other failures", async () => {
  const { navigated } = renderScreen(CallRecordEmployee, { store: app.store });
  const isOff = () => getButton('Добавить').getAttribute('aria-disabled') === 'true';
  // Stands in for the screen where an employee is picked: it opens the field and calls the
  // callback from the navigation params. `splice(0)` also empties the list, so the later wait for
  // `navigated` sees only the navigation after a successful save.
  const choose = (employee: Member) => {
    press(/^Сотрудник/);
    const [{ params }] = navigated.splice(0) as unknown as [
      { params: { setEmployee: (chosen: Member) => void } },
    ];
    // The callback changes state outside any Testing Library event, so it needs `act` for the
    // render to finish.
    act(() => params.setEmployee(employee));
  };
  // With no employee chosen there is nothing to add.
  expect(isOff()).toBe(true);

  const employees = getEmployees(app.getState());
  // A rule for this employee already exists, so adding it gives the message about a double.
  choose(employees[0]);
  press('Добавить');
  await screen.findByText('Такое правило уже существует');

  choose(employees[3]);
  // Fails a single request with a 500. The general message is expected here, and the next press
  // goes through.
  app.operator.faults.set({ on: 'callRecRuleCreate', answer: 500, times: 1 });
  press('Добавить');
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');

  const [number] = employees[3].numbers ?? [];
  // Limits the rule to one number; the expected rule below carries its id in `member_number_id`.
  press(/^Способ связи/);
  press(String(number.number));
  press('Готово');
  press('Добавить');
  await app.until(() => navigated.length > 0);
  expect(getRules().at(-1)).toMatchObject({
    member_id: Number(employees[3].id),
    member_number_id: Number(number.id),
    group_id: null,
    number: null,
    incoming: true,
    internal: true,
  });
});

it('sends recordings to no address that was typed wrong, and minds no stored one', async () => {
  const rule = getRules().find(({ number_type }) => number_type === 'sip') as CallRecRule;
  // The stored address is malformed on purpose: the first part has no domain.
  rule.email = 'office@, archive@example.ru';
  rule.number = 'офис@sip.example.ru';
  const { navigated } = renderScreen(CallRecordNumber, {
    store: app.store,
    params: { rule: { ...rule } },
  });
  const email = screen.getAllByLabelText('Email для отправки записей').at(-1) as HTMLElement;
  // An address that differs from the stored one is checked, and the error keeps the form from
  // being saved.
  fireEvent.change(email, { target: { value: 'director@' } });
  press('Сохранить');
  await screen.findByText('Неверный формат');

  // Back to the stored text, which is accepted although its format is just as wrong.
  fireEvent.change(email, { target: { value: rule.email } });
  press('Сохранить');
  await app.until(() => navigated.length > 0);
  // Nothing was really changed, so the saved rule must equal the original, including the odd email
  // and number.
  expect(getRules().find(({ id }) => id === rule.id)).toEqual(rule);
});

// Both inputs must end as 11 digits starting with 7. In the first, the leading 8 becomes 7 and the
// punctuation and the extension mark are dropped; in the second, 7 is put before the ten digits.
it.each([
  ['8 (495) 000-00-01 доб.', '74950000001'],
  ['916 000-00-01', '79160000001'],
])('saves the visible tab as the same rule, with the whole number for %s', async (typed, number) => {
  const rule = getRules().find(({ number_type }) => number_type === 'sip') as CallRecRule;
  const { navigated } = renderScreen(CallRecordNumber, { store: app.store, params: { rule } });
  // The form opens on the tab that matches the stored rule, here the SIP address.
  expect(screen.getByPlaceholderText<HTMLInputElement>('SIP-адрес').value).toBe(rule.number);

  fireEvent.click(screen.getByRole('tab', { name: 'Номер' }));
  fireEvent.change(screen.getByPlaceholderText('Номер'), { target: { value: typed } });
  press('Сохранить');
  await app.until(() => navigated.length > 0);
  // Looked up by the old id: the save must change this rule and its type, and leave `active` as it
  // was.
  expect(getRules().find(({ id }) => id === rule.id)).toMatchObject({
    number,
    number_type: ECallRecNumberType.number,
    active: rule.active,
  });
});
