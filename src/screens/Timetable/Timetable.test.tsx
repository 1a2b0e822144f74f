// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { getScheduleText } from '@/blocks/Timetable';
import type { TimetableRule, TimetableSchedule } from '@/server/operations/models';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/user';
import { ETimetableDays } from '@/texts/enumIndex';
import { TimetableTuneIVR } from './TimetableTuneIVR';

/**
 * Takes hours as they are shown and stores them with seconds: '09:00' becomes '09:00:00'.
 */
const rule = (day: ETimetableDays, from: string, to: string, exact_day?: string): TimetableRule => ({
  day,
  exact_day,
  from: `${from}:00`,
  to: `${to}:00`,
});
const work = rule(ETimetableDays.work, '09:00', '18:00');
const period = { from: '2024-03-05 09:00', to: '2024-03-06 18:00' };

// The end of a period may stand under "to" or under "until", and both read the same. A period with
// one bound is told with "с" or "по" alone, a rule whose start is null reads as 00:00, and a
// schedule with neither period nor rules gives undefined. The texts hold no-break spaces, which
// are replaced before comparing.
it.each<[TimetableSchedule, string | undefined]>([
  [
    { ...period, rules: [work] },
    'Период: 5 марта 2024 09:00 - 6 марта 2024 18:00\nРабочие дни 09:00 — 18:00',
  ],
  [
    { from: period.from, until: '2024-03-06T18:00', rules: [] },
    'Период: 5 марта 2024 09:00 - 6 марта 2024 18:00',
  ],
  [{ from: period.from, rules: [work] }, 'Период: с 5 марта 2024 09:00\nРабочие дни 09:00 — 18:00'],
  [{ until: period.to, rules: [] }, 'Период: по 6 марта 2024 18:00'],
  [{ rules: [rule(ETimetableDays.direct, '00:00', '23:59', '2024-03-05')] }, '5 марта 2024 00:00 — 23:59'],
  [{ rules: [{ day: ETimetableDays.work, from: null, to: '18:00' }] }, 'Рабочие дни 00:00 — 18:00'],
  [{ rules: [] }, undefined],
])('tells %j in words', (schedule, text) =>
  expect(getScheduleText(schedule)?.replaceAll('\u00a0', ' ')).toBe(text),
);

const open = (schedule: TimetableSchedule) => {
  const addSchedule = vi.fn<(schedule: TimetableSchedule) => void>();
  return { addSchedule, ...renderScreen(TimetableTuneIVR, { params: { schedule, addSchedule } }) };
};
/** Answers the browser's dialog. */
const answer = async (opener: RegExp, field: string, value: string, button = 'Ок') => {
  // The dialog has to be open before its field can be found. The last press runs inside an awaited
  // act because the row goes on after its own await, and the new time must be rendered before the
  // next step looks for it.
  press(opener);
  fireEvent.change(screen.getByLabelText(field, { selector: 'input' }), { target: { value } });
  await act(async () => press(button));
};

it('hands back no hours that end before they begin', async () => {
  const { addSchedule, navigated } = open({ rules: [work, rule(ETimetableDays.sat, '10:00', '16:00')] });
  // Cancelling must leave the stored 10:00, although 17:00 was already typed into the field.
  await answer(/^Суббота, Начало/, 'Начало', '17:00', 'Отмена');
  expect(screen.getByText('10:00')).toBeTruthy();
  // Now the start is 17:00 against an end of 16:00, and the changed rule no longer equals the one
  // that came in, so saving is refused.
  await answer(/^Суббота, Начало/, 'Начало', '17:00');
  press('Сохранить');
  await screen.findByText('Укажите верный интервал работы');
  expect(addSchedule).not.toHaveBeenCalled();

  press('Удалить: Суббота');
  press('Сохранить');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  // Exactly one call also proves that the first press on save handed nothing back.
  expect(addSchedule).toHaveBeenCalledExactlyOnceWith({ rules: [work] });
});

it('keeps each end of a period as it was picked or left, and hands back none that ends before it begins', async () => {
  const { addSchedule } = open({ ...period, rules: [work] });
  // Off and on again: the period must return with its former bounds and not with the default ones,
  // as the labels looked for below confirm.
  press('Период', 'switch');
  press('Период', 'switch');
  const noon = (day: number) => `2024-03-${String(day).padStart(2, '0')}T12:00`;
  // Confirms the start that is already stored, which must not rewrite it.
  await answer(/^Начало: 05.03.2024/, 'Начало', '2024-03-05T09:00');
  // Noon of 1 March lies before the start on 5 March. The row is named "Конец" and the field in
  // its dialog "Окончание", since the two take different texts.
  await answer(/^Конец: 06.03.2024/, 'Окончание', noon(1));
  press('Сохранить');
  await screen.findByText('Укажите верный интервал работы');
  expect(addSchedule).not.toHaveBeenCalled();

  await answer(/^Конец: 01.03.2024/, 'Окончание', noon(7));
  press('Сохранить');
  // The new end replaces "to", the key that a scheme's block uses, and is written without seconds.
  expect(addSchedule).toHaveBeenCalledExactlyOnceWith({ ...period, to: '2024-03-07 12:00', rules: [work] });
});

it('leaves "any other time" without hours of its own', () => {
  open({ rules: [rule(ETimetableDays.another, '00:00', '23:59')] });
  // The box has no onPress for such a rule, so pressing it opens no dialog.
  press(/^В любое другое время, Начало/);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

it('makes no other day of one that is over', async () => {
  open({ rules: [] });
  press('Добавить');
  press('Конкретная дата', 'radio');
  const field = screen.getByLabelText('Выберите дату', { selector: 'input' });
  fireEvent.change(field, { target: { value: '2024-03-05' } });
  await act(async () => press('Ок'));
  // The row is marked only after the dialog hands a date back, so an unchecked radio shows that
  // the past date wasn't taken.
  expect(screen.getByRole('radio', { name: 'Конкретная дата' }).getAttribute('aria-checked')).toBe('false');
});
