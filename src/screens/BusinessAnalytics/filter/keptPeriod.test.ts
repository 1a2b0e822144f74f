/*
 * Checks that a stored range is read back as the same calendar days although its times were saved
 * under another clock.
 */
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { readPeriod } from './keptPeriod';

it.each([-10, 10])('keeps the chosen days where clocks differ by %i hours', async (hours) => {
  const choose = (day: string) => dayjs(day).add(hours, 'hour').toISOString();
  // With -10 the first day is stored as 14:00 on 29 February; twelve hours more make 02:00 on 1
  // March, whose midnight is the expected day.
  const range = { fromDate: choose('2024-03-01'), toDate: choose('2024-12-31') };
  await LocalStore.storeData('BA_PERIOD_RANGE', JSON.stringify(range));
  const { dateRange } = await readPeriod();
  expect(dateRange?.fromDate?.format('DD.MM.YYYY')).toBe('01.03.2024');
  expect(dateRange?.toDate?.format('DD.MM.YYYY')).toBe('31.12.2024');
});
