// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { Member, MemberNumber } from '@/server/operations/models';
import { EmployeesActions } from '@/store/actionTypeIndex';
import { renderScreen } from '@/testing/renderScreen';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { EditEmployeeTelephony } from './EditEmployeeTelephony';
import { MeansReceivingCalls } from './MeansReceivingCalls';

const number = (id: string, wait_time: number): MemberNumber => ({
  id,
  number: '79035550000',
  protocol: EProtocol.PROTOCOL_PHONE,
  is_active: true,
  wait_time,
  order: 1,
});
const abroad = { ...number('', 40), number: '8613800138000' };
/** The same number twice, and two entries that aren't saved yet. */
const numbers = [number('1', 10), number('2', 20), number('', 30), abroad];
const member = { id: '7', name: 'Анна', numbers } as Member;

it('changes the entry that was opened, though another has the same number', () => {
  const onEditChanges = vi.fn();
  renderScreen(MeansReceivingCalls, { params: { member, number: numbers[1], onEditChanges } });
  const wait = screen.getByLabelText<HTMLInputElement>(/секунды/);
  fireEvent.change(wait, { target: { value: '' } });
  for (const key of '250') fireEvent.change(wait, { target: { value: wait.value + key } });
  expect(wait.value).toBe('250');
  fireEvent.click(screen.getByRole('switch'));
  fireEvent.click(screen.getByRole('button', { name: 'Назад' }));
  const changed = { ...numbers[1], wait_time: 200, is_active: false };
  expect(onEditChanges).toHaveBeenCalledExactlyOnceWith([numbers[0], changed, numbers[2], numbers[3]]);
});

it('removes the entry that was swiped, and saves the others once a press', () => {
  const { getActions } = renderScreen(EditEmployeeTelephony, { params: { member } });
  expect(screen.getByText(abroad.number)).toBeTruthy();
  fireEvent.click(screen.getAllByRole('button', { name: 'Удалить' })[2]);
  const save = screen.getByRole('button', { name: 'Готово' });
  fireEvent.click(save);
  fireEvent.click(save);
  const updates = getActions().filter(({ type }) => type === EmployeesActions.UpdateEmployee);
  expect(updates.map(({ payload }) => payload.member.numbers)).toEqual([
    [numbers[0], numbers[1], numbers[3]],
  ]);
});
