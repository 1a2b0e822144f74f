// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, it, vi } from 'vitest';
import { getScheduleText } from '@/blocks/Timetable';
import type { TimetableRule, TimetableSchedule } from '@/server/operations/models';
import { renderScreen } from '@/testing/renderScreen';
import { press } from '@/testing/user';
import { ETimetableDays } from '@/texts/enumIndex';
import { TimetableTuneIVR } from './TimetableTuneIVR';

const rule = (day: ETimetableDays, from: string, to: string, exact_day?: string): TimetableRule => ({
  day,
  exact_day,
  from: `${from}:00`,
  to: `${to}:00`,
});
const work = rule(ETimetableDays.work, '09:00', '18:00');
const period = { from: '2024-03-05 09:00', to: '2024-03-06 18:00' };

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
  press(opener);
  fireEvent.change(screen.getByLabelText(field, { selector: 'input' }), { target: { value } });
  await act(async () => press(button));
};

it('hands back no hours that end before they begin', async () => {
  const { addSchedule, navigated } = open({ rules: [work, rule(ETimetableDays.sat, '10:00', '16:00')] });
  await answer(/^Суббота, Начало/, 'Начало', '17:00', 'Отмена');
  expect(screen.getByText('10:00')).toBeTruthy();
  await answer(/^Суббота, Начало/, 'Начало', '17:00');
  press('Сохранить');
  await screen.findByText('Укажите верный интервал работы');
  expect(addSchedule).not.toHaveBeenCalled();

  press('Удалить: Суббота');
  press('Сохранить');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  expect(addSchedule).toHaveBeenCalledExactlyOnceWith({ rules: [work] });
});

it('a period that begins later ends later', async () => {
  const { addSchedule } = open({ ...period, rules: [work] });
  const start = dayjs().add(5, 'day').startOf('minute');
  await answer(/^Начало/, 'Начало', start.format('YYYY-MM-DDTHH:mm'));
  press('Сохранить');
  const [{ from, to }] = addSchedule.mock.calls[0];
  expect([dayjs(from).diff(start), dayjs(to).diff(start, 'hour')]).toEqual([0, 24]);
});
