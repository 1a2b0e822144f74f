/*
 * Checks the mappers behind the outgoing-number, incoming-line, widget and black-list queries.
 * Each test hands mapAnswer a query's options and a made-up answer, then compares the groups or
 * records that come out. The number tests share one list of lines, so a change to it touches
 * several expectations.
 */
import { expect, test } from 'vitest';
import { mapAnswer } from '@/testing/mapAnswer';
import { IScreensNames } from '@/texts/enumIndex';
import { ILoaderName, Loader } from '../loaders';
import { loadBlackListQueryOptions } from './blackList';
import { incomingLinesQueryOptions, widgetsQueryOptions } from './incomingLines';
import type { LineGroup } from './models';
import { aniNumbersQueryOptions } from './outgoingNumbers';

/**
 * The number doubles as subscriber id and title; `more` is spread last, so it can override either.
 */
const line = (number: string, region_id: string, region_name: string, more: object = {}) => ({
  number,
  region_id,
  region_name,
  abonent_id: number,
  number_title: number,
  ...more,
});

/**
 * Leaves region_id out, so a test that cares about it has to check it separately.
 */
const outline = (groups: LineGroup[]) =>
  groups.map(({ index, region_name, data }) => [
    index,
    region_name,
    data.map(({ number_title }) => number_title),
  ]);

/**
 * The blank title of '3' must come out as the number itself, and the null abonent_id of '0'
 * decides whether that line is grouped.
 */
const lines = [
  line('3', '77', 'Москва', { number_title: '  ' }),
  line('5', '6', 'Прочие регионы'),
  line('b@sip', '77', 'Москва', { number_type: 'SIP' }),
  line('2', '77', 'Москва', { number_desc: ' склад ' }),
  line('4', '23', 'Анапа'),
  line('1', '96', 'Другой оператор'),
  line('0', '23', 'Анапа', { abonent_id: null, number_title: null }),
];

test('outgoing numbers: regions by name, then the other regions, SIP lines last', () => {
  const { aniNumbers, outgoingNumbers } = mapAnswer(aniNumbersQueryOptions('1'), { aniNumbers: lines });
  // Line '0' has no abonent_id and appears in no group, while '1' of another operator joins the
  // SIP lines.
  expect(outline(aniNumbers)).toEqual([
    [0, 'Анапа', ['4']],
    [1, 'Москва', ['2', '3']],
    [1, 'Прочие регионы', ['5']],
    [99999, 'SIP-линии', ['1', 'b@sip']],
  ]);
  // The flat list keeps every line in the order of the answer; toBe demands the very same object
  // for the last one.
  expect(outgoingNumbers).toHaveLength(lines.length);
  expect(outgoingNumbers[3]?.number_desc).toBe('склад');
  expect(outgoingNumbers.at(-1)).toBe(lines.at(-1));
});

test.each([
  [IScreensNames.IncomingLines, 'SIP-линии'],
  [IScreensNames.ConnectedNumbers, 'Номера других операторов'],
  [undefined, 'Москва'],
])('incoming lines on %s end with the group "%s"', (screen, name) => {
  // The first five lines leave 'b@sip' alone in the last group, so without a screen the heading is
  // that line's own region, 'Москва'.
  const { incomingLines } = mapAnswer(incomingLinesQueryOptions({ productId: '1', screen }), {
    incomingLines: lines.slice(0, 5),
  });
  expect(incomingLines.map(({ region_name }) => region_name)).toEqual([
    'Анапа',
    'Москва',
    'Прочие регионы',
    name,
  ]);
  // The id stays 'SIP' whichever heading is shown.
  expect(incomingLines.at(-1)?.region_id).toBe('SIP');
});

test('site widgets stand among the numbers under their names', () => {
  const call_site = [
    { id: '2', name: 'чат', schema_id: '8' },
    { id: '1', name: 'Звонок', schema_id: null },
  ];
  const { widgetsLines } = mapAnswer(widgetsQueryOptions('1'), { widgets: { call_site } });
  expect(outline(widgetsLines)).toEqual([[9999, 'Виджеты для сайта', ['Звонок', 'чат']]]);
  // Without widgets there is no group at all, not an empty one.
  expect(mapAnswer(widgetsQueryOptions('1'), { widgets: { call_site: [] } }).widgetsLines).toEqual([]);
});

test('black-list entries are found by their digits, SIP addresses as they are', () => {
  const list_numbers = [
    { number_id: '1', number_type: 'tel', number: '8 (912) 000-00-01' },
    { number_id: '2', number_type: 'sip', number: '101@example.ru' },
    { number_id: '3', number_type: 'tel', number: null },
  ];
  const options = loadBlackListQueryOptions({
    productId: '1',
    loader: new Loader(ILoaderName.LoadBlackList),
  });
  const { blackWhiteListInfo } = mapAnswer(options, { blackWhiteListInfo: { black: { list_numbers } } });
  expect(blackWhiteListInfo?.black?.list_numbers).toHaveLength(3);
  // The leading 8 becomes 7 in the key; the entry without a number stays in the list but gets no
  // key.
  expect(blackWhiteListInfo?.black?.objectNumbers).toEqual({
    '79120000001': list_numbers[0],
    '101@example.ru': list_numbers[1],
  });
});
