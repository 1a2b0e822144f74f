// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { VoiceMail } from './VoiceMail';

// Follows one address from empty to accepted: both refusals must leave `onSubmit` uncalled, and
// the accepted one must reach it once.
it('hands over nothing but a valid address', () => {
  const onSubmit = vi.fn();
  const params = { title: 'Прием факса', inputIcon: 'mail', onSubmit } as const;
  const { navigated } = renderScreen(VoiceMail, { params });
  const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  const save = () => fireEvent.click(screen.getByRole('button', { name: 'Сохранить изменения' }));

  save();
  // No error is shown yet, so typing a wrong address stays quiet until it is saved.
  type('abc');
  save();
  expect(screen.getByText('Email указан неверно')).toBeTruthy();
  // Still wrong after a refused save: the message now changes while typing.
  type('abcd');
  expect(screen.getByText('Неверный формат')).toBeTruthy();
  // The spaces are trimmed before the check, so the error goes and the bare address is handed
  // over.
  type(' office@example.ru ');
  expect(screen.queryByText('Неверный формат')).toBeNull();
  expect(onSubmit).not.toHaveBeenCalled();

  save();
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith('office@example.ru');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

// Two addresses would be refused if typed, but an unchanged default value skips the check.
it('takes the stored address as it is', () => {
  const onSubmit = vi.fn();
  const defaultValue = 'office@example.ru, archive@example.ru';
  renderScreen(VoiceMail, { params: { title: 'Прием факса', inputIcon: 'mail', defaultValue, onSubmit } });
  fireEvent.click(screen.getByRole('button', { name: 'Сохранить изменения' }));
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(defaultValue);
});
