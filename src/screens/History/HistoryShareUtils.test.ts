/*
 * Runs the whole export with saving, finding and sharing faked, then reads the table cells back
 * out of the HTML that would have been stored. Calls pass through the real formatCall first, so
 * the rows rest on the same shape that the store produces. Each test exports once and looks at the
 * first captured page.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { fileCache } from '@/platform/files/fileCache';
import { shareFile } from '@/platform/files/shareFile';
import type { CallHistoryEntry } from '@/server/operations/models';
import { formatCall } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import { CallContextType } from '@/texts/enums/callTypes';
import { shareHistoryToHTML } from './HistoryShareUtils';

// Vitest hoists this above the imports, so HistoryShareUtils already receives the fake.
vi.mock('@/platform/files/shareFile', () => ({ shareFile: vi.fn() }));

const pages: string[] = [];
beforeEach(() => {
  // Emptied in place, because the save fake and readCells both hold this same array.
  pages.length = 0;
  vi.spyOn(fileCache, 'save').mockImplementation(async (_folder, _name, content) => {
    pages.push(new TextDecoder().decode(content));
  });
  // An entry has to be found: sharePage throws without one, and shareFile would not be reached.
  vi.spyOn(fileCache, 'find').mockResolvedValue({ name: 'page', path: 'blob:page' });
});

const section = (...calls: Partial<CallHistoryEntry>[]) => {
  // The index gives each call its own context_id, as getExported keeps one call per id. The spread
  // comes last, so a test can override the defaults.
  const data = calls.map((call, index) =>
    formatCall({ context_id: `${index}`, context_start_time: '2026-06-17 09:05:00', ...call }),
  );
  return [{ data, list: data, period: '2026-06-17', formattedPeriod: 'Сегодня' }] as FormattedSection[];
};

/**
 * Matches bare tags alone: a cell written with the text class is skipped, which would shift the
 * positions of those after it.
 */
const readCells = (tag: string) =>
  [...pages[0].matchAll(new RegExp(`<${tag}>(.*?)</${tag}>`, 'g'))].map(([, text]) => text);

it('writes every loaded call, and what callers are named as text', async () => {
  const sections = section(
    {
      context_type: CallContextType.INCOMING,
      context_status: '1',
      caller_name: `<img src="x" onerror='a&b'>`,
      internal_number_desc: 'Продажи',
      context_calls: [{}, { call_abonent_info: 'Анна' }],
    },
    {
      context_type: CallContextType.OUTGOING,
      context_status: '0',
      external_number: '7900',
      caller_name: 'Петр',
    },
  );
  await shareHistoryToHTML(false, sections);

  expect(readCells('th')).toEqual([
    'Тип звонка',
    'Статус звонка',
    'Звонок на ',
    'Звонок от ',
    'Принял вызов ',
    'Дата ',
    'Время ',
  ]);
  // The first party of the answered call has no name, so the second, Анна, fills the fifth cell.
  // The missed call gets the missed label there.
  expect(readCells('td')).toEqual([
    ...['Входящий', 'Принятый', 'Продажи', '&lt;img src=&quot;x&quot; onerror=&#39;a&amp;b&#39;&gt;', 'Анна'],
    ...['17.06.2026', '09:05'],
    ...['Исходящий', 'Пропущенный', '7900', 'Петр', 'Пропущенный', '17.06.2026', '09:05'],
  ]);
});

it('names an unknown caller by his number, and both sides of an internal call', async () => {
  const missed = {
    context_type: CallContextType.INCOMING,
    context_status: '0',
    internal_number_desc: 'Продажи',
  };
  const internal = { context_type: CallContextType.INTERNAL, internal_number_desc: 'Анна 101' };
  await shareHistoryToHTML(
    false,
    section(
      {
        ...missed,
        caller_name: '',
        external_number: '79261112233',
        external_number_desc: '+7 926 111-22-33',
      },
      { ...internal, caller_name: 'Анна 101', external_number_desc: 'Петр 102' },
      { ...internal, caller_name: 'Анна 101' },
    ),
  );
  const cells = readCells('td');
  // A call fills seven cells, so the rows start at 0, 7 and 14, and the called and calling sides
  // are the third and fourth. For the second call these are cells 9 and 10.
  expect([0, 7, 14].map((row) => cells.slice(row + 2, row + 4))).toEqual([
    ['Продажи', '+7 926 111-22-33'],
    ['Петр 102', 'Анна 101'],
    ['Анна 101', 'Анна 101'],
  ]);
});

it('lets no spreadsheet calculate what a caller is named, and leaves numbers alone', async () => {
  const names = [
    '=HYPERLINK("https://x")',
    ' @SUM(1)',
    '+A1',
    '+7 (926) 111-22-33',
    '-5',
    'Анна = 1',
    '375291234567',
  ];
  await shareHistoryToHTML(
    false,
    section(...names.map((caller_name) => ({ context_type: CallContextType.INCOMING, caller_name }))),
  );
  expect(pages[0]).toContain('.text { mso-number-format: "\\@"; }');
  // Four of the seven names are marked: two by their leading sign, +A1 by the letter after its
  // plus, the last by its twelve digits. An equals sign further inside a name doesn't count.
  const marked = [...pages[0].matchAll(/<td class="text">(.*?)<\/td>/g)].map(([, text]) => text);
  expect(marked).toEqual(['=HYPERLINK(&quot;https://x&quot;)', ' @SUM(1)', '+A1', '375291234567']);
});

it('writes missed calls alone, and an empty line when there are none', async () => {
  await shareHistoryToHTML(true, section({ context_status: '1' }));
  // The only call was answered, so the filter leaves nothing and one row of seven blank cells is
  // written.
  expect(readCells('td')).toEqual(Array(7).fill(''));
  expect(shareFile).toHaveBeenCalledWith(expect.objectContaining({ path: 'blob:page', type: 'text/html' }));
});
