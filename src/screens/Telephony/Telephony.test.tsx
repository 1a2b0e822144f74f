// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { describe, expect, it, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { pressBackButton } from '@/platform/presses/backButton.web';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Member, MemberNumber } from '@/server/operations/models';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { EmployeesActions } from '@/store/actionTypeIndex';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/user';
import { EDialAlgorithm, EProtocol } from '@/texts/enums/dialAlgorithms';
import { EditEmployeeTelephony } from './EditEmployeeTelephony';
import { MeansReceivingCalls } from './MeansReceivingCalls';

/**
 * Every entry gets the same phone number, so a test that passes can't have told entries apart by
 * it.
 */
const number = (id: string, wait_time: number): MemberNumber => ({
  id,
  number: '79035550000',
  protocol: EProtocol.PROTOCOL_PHONE,
  is_active: true,
  wait_time,
  order: 1,
});
/**
 * Has an empty id like the third entry, but a number of its own by which it can be found on the
 * screen.
 */
const abroad = { ...number('', 40), number: '8613800138000' };
/** The same number twice, and two entries that aren't saved yet. */
const numbers = [number('1', 10), number('2', 20), number('', 30), abroad];
const member = { id: '7', name: 'Анна', numbers } as Member;

// Goes through both ways out of the screen: the system's button asks and applies nothing, the
// arrow in the header applies the changes.
it('changes the entry that was opened, though another has the same number', async () => {
  const onEditChanges = vi.fn();
  renderScreen(MeansReceivingCalls, { params: { member, number: numbers[1], onEditChanges } });
  const wait = screen.getByLabelText<HTMLInputElement>(/секунды/);
  // Emptying the field stores '0', so the first key makes '02'. The expected '250' means that the
  // leading zero must be gone from what is shown.
  fireEvent.change(wait, { target: { value: '' } });
  // Each key is added to what the field shows at that moment, so its handling of the key before
  // counts too.
  for (const key of '250') fireEvent.change(wait, { target: { value: wait.value + key } });
  expect(wait.value).toBe('250');
  fireEvent.click(screen.getByRole('switch'));
  act(() => void pressBackButton());
  // Cancelling keeps the screen with its edits, which the arrow then applies.
  fireEvent.click(await screen.findByText('Отмена'));
  expect(onEditChanges).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Назад' }));
  // The field still shows 250; the limit of 200 is applied only on leaving, by Math.min in apply.
  const changed = { ...numbers[1], wait_time: 200, is_active: false };
  expect(onEditChanges).toHaveBeenCalledExactlyOnceWith([numbers[0], changed, numbers[2], numbers[3]]);
});

it('removes the entry that was swiped, and saves the others once a press', () => {
  const { getActions } = renderScreen(EditEmployeeTelephony, { params: { member } });
  expect(screen.getByText(abroad.number)).toBeTruthy();
  // The third entry has an empty id, and so has the fourth: removing by id would take both, while
  // the expected list still holds the fourth.
  fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[2]);
  const save = screen.getByRole('button', { name: 'Готово' });
  fireEvent.click(save);
  // The second press comes while the first update is still under way and must not send another.
  fireEvent.click(save);
  const updates = getActions().filter(({ type }) => type === EmployeesActions.UpdateEmployee);
  expect(updates.map(({ payload }) => payload.member.numbers)).toEqual([
    [numbers[0], numbers[1], numbers[3]],
  ]);
});

describe('who is called on his main number alone', () => {
  // Its id is the member's default_number_id, and its wait of 0 has to read as no limit, not as '0
  // сек.'.
  const main = { ...number('1', 0), number: '79035551001' };
  const called = {
    ...member,
    dial_algorithm: EDialAlgorithm.DEFAULT_NUMBER,
    default_number_id: '1',
    numbers: [main, { ...number('2', 20), wait_time: null }],
  } as Member;
  const open = () => {
    const view = renderScreen(EditEmployeeTelephony, { params: { member: called } });
    // A function and not a list, so that each call sees the actions sent up to then.
    const getSaved = () => view.getActions().filter(({ type }) => type === EmployeesActions.UpdateEmployee);
    return { ...view, getSaved };
  };

  it('is saved without it only after a question', async () => {
    const { getSaved } = open();
    expect(screen.getByRole('button', { name: /555-10-01.*Основной номер.*Без ограничения/ })).toBeTruthy();
    expect(screen.queryByText('0 сек.')).toBeNull();
    // Takes away the main number. The draft is then silent though the stored member wasn't, which
    // is the case that asks before saving.
    fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[0]);
    press('Готово');
    fireEvent.click(await screen.findByText('Отмена'));
    expect(getSaved()).toEqual([]);
    press('Готово');
    fireEvent.click(await screen.findByText('Сохранить'));
    expect(getSaved()).toHaveLength(1);
  });

  it('has it back, and nothing changed, when it is deleted by mistake and added again', () => {
    const { navigated } = open();
    fireEvent.click(screen.getAllByRole('button', { name: /^Удалить/ })[0]);
    press('Добавить номер или SIP');
    // Popping the record of this navigation also leaves the list empty, so the last check sees
    // only what comes after.
    const { params } = navigated.pop() as unknown as { params: ParamsOf<'AddNumber'> };
    // Differs in the leading 8, the missing id and the wait of 120. putBack matches it by address
    // alone and returns the stored entry, so the draft equals the member again.
    const again = { ...main, id: '', number: '89035551001', wait_time: 120 };
    act(() => params.changeMemberProperties('numbers')([...(params.member.numbers ?? []), again]));
    press('Назад');
    // Going back without a question is the proof that no change was seen.
    expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  });
});

it('says that an employee has no outgoing line only once the lines are read', () => {
  // No line in the store has the id 99, so only the end of the load can settle what is shown.
  const params = { member: { ...member, subst_ani_abonent_id: 99 } };
  const { dispatch } = renderScreen(EditEmployeeTelephony, { params });
  expect(screen.queryByText('Нет исходящей связи')).toBeNull();
  // Reports success without delivering any lines: the text has to follow from the finished load,
  // not from a list that was filled.
  dispatch(graphAPIAC.loaderSuccess({ loader: new Loader(ILoaderName.AniNumbers) }));
  expect(screen.getByText('Нет исходящей связи')).toBeTruthy();
});
