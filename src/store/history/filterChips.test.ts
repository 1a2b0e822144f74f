/*
 * Checks which chips a filter yields, with what texts and in what order. The table compares texts
 * alone and the last test compares a whole chip; both call the function directly, without a store.
 */
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import type { Member } from '@/server/operations/models';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { ESpeechChannel, ESpeechIsSpoken, type ListFilterChange } from './filter';
import { getHistoryFilterDataByScreen } from './filterChips';

const screen = IHistoryScreensNames.CallRecordList;
/**
 * The cast is enough, as the chips read only the id and name of a member.
 */
const member = (id: string, name: string) => ({ id, name }) as Member;
/**
 * The names lie on both sides of the cut: the second has exactly 10 letters and stays whole, the
 * third has 11 and is shortened. The fourth has no name, and id 9, used below, belongs to nobody.
 */
const members = [member('1', 'Ия'), member('2', 'Константин'), member('3', 'Александра1'), member('4', '')];
const dates = { fromDate: dayjs('2024-01-31'), toDate: dayjs('2024-02-05') };

// In the first row the dates lead despite their length, and only the rest is sorted. 90 seconds
// become 1.5 minutes, while 60 are still shown as seconds.
it.each<[string, Partial<ListFilterChange>, string[]]>([
  [
    'the picked dates, then the shortest first',
    {
      statuses: [TCallStatus.INCOMING_FAILED_NO_RECALL, TCallStatus.INCOMING_SUCCESSFUL],
      employees: ['1'],
      dateRange: { ...dates, unit: dateUnit.period },
    },
    ['с 31 января 2024 по 5 февраля 2024', 'Ия', 'Входящие', 'Пропущенные - Не перезвонили'],
  ],
  ['no dates of a week', { dateRange: { ...dates, unit: dateUnit.week } }, []],
  [
    'long names cut, unknown and nameless employees left out',
    { memberIds: ['3', '2', '4', '9'] },
    ['Константин', 'Александра...'],
  ],
  ['a length in seconds and minutes', { durationMin: 30, durationMax: 90 }, ['от 30 сек до 1.5 мин']],
  ['a minute as seconds', { durationMin: 0, durationMax: 60 }, ['до 60 сек']],
  ['one bound alone', { durationMin: 900 }, ['от 15 мин']],
  ['no length at all', { durationMin: 0, durationMax: 0 }, []],
])('shows %s', (_, filter, texts) => {
  const chips = getHistoryFilterDataByScreen(screen, filter, members);

  expect(chips.map(({ text }) => text)).toEqual(texts);
  expect(chips.every((chip) => chip.screen === screen)).toBe(true);
});

it('shows the key words beside who said them', () => {
  const tags = {
    speechText: 'цена',
    speechIsSpoken: ESpeechIsSpoken.NOT_SPOKEN,
    speechChannel: ESpeechChannel.CLIENT,
  };

  expect(getHistoryFilterDataByScreen(screen, { tags }, members)).toEqual([
    {
      id: 'tags',
      type: 'tags',
      screen,
      text: 'Только клиент: ',
      speechText: { string: 'цена', type: 'NOT_SPOKEN' },
    },
  ]);
  // Channel and kind are still set here, so it is the empty text alone that removes the chip.
  expect(getHistoryFilterDataByScreen(screen, { tags: { ...tags, speechText: '' } }, members)).toEqual([]);
});
