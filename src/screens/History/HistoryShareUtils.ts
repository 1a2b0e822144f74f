import dayjs from 'dayjs';
import { ToastService } from '@/components';
import { fileCache } from '@/platform/files/fileCache';
import { shareFile } from '@/platform/files/shareFile';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { type FormattedCall, getOutsideNumber } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { CallContextType } from '@/texts/enums/callTypes';
import { exportPage, TEXT_CELL } from './exportPage';

const { columns, types, accepted, missed } = texts.historyExport;

type Column = keyof typeof columns;
type Cells = Readonly<Record<string, string>>;

const TYPES: Partial<Record<string, string>> = types;
const STATUSES: Partial<Record<string, string>> = { 0: missed, 1: accepted };

const isMissed = ({ context_status }: FormattedCall) => String(context_status) === '0';

/** What the list shows: a call that came between two pages has brought another one twice. */
export function getExported(isMissedOnly: boolean, sections: readonly FormattedSection[] = []) {
  const calls = new Map(sections.flatMap(({ data }) => data).map((call) => [call.context_id, call]));
  return [...calls.values()].filter((call) => !isMissedOnly || isMissed(call));
}

/** The first of the call's parties, or the second where the exchange doesn't name the first. */
const getAnsweredBy = ({ context_calls: [first, second] }: FormattedCall) =>
  first?.call_abonent_info || second?.call_abonent_info;

/** Who was called, and who called. */
function getParties(call: FormattedCall) {
  const { context_type, caller_name, internal_number_desc: inside, external_number_desc: other } = call;
  if (context_type === CallContextType.OUTGOING) return { to: call.external_number, from: caller_name };
  if (context_type === CallContextType.INCOMING) {
    // Who is in no address book has no name, but has to be called back all the same.
    return { to: inside, from: caller_name || getOutsideNumber(call) };
  }
  const isNamedTwice = !caller_name || caller_name === inside;
  return { to: isNamedTwice ? other || caller_name : caller_name, from: inside };
}

function toCells(call: FormattedCall, isMissedOnly: boolean): Cells {
  const { to, from } = getParties(call);
  const start = dayjs(call.context_start_time);
  const isAnswered = !isMissedOnly && String(call.context_status) === '1';
  const values: Record<Column, string | null | undefined> = {
    type: TYPES[call.context_type ?? ''],
    status: STATUSES[call.context_status ?? ''],
    to,
    from,
    answeredBy: isAnswered ? getAnsweredBy(call) : missed,
    date: start.format(DateUtil.DATE_FORMAT_SORT_YEAR),
    time: start.format(DateUtil.TIME_FORMAT),
  };
  const getTitle = (name: Column) =>
    isMissedOnly && name === 'answeredBy' ? columns.answeredBy.trim() : columns[name];
  const names = Object.keys(columns) as Column[];
  return Object.fromEntries(names.map((name) => [getTitle(name), values[name] ?? '']));
}

const noCells: Cells = Object.fromEntries(Object.values(columns).map((title) => [title, '']));

const REFERENCES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Names and comments come from callers: they must never act as markup. */
const toText = (text: string) => text.replace(/[&<>"']/g, (sign) => REFERENCES[sign]);

/**
 * What a spreadsheet would calculate, or shorten to 3,8E+11, as it does from twelve digits on. Other numbers stay
 * numbers, with their plus, too.
 */
const NOT_AS_WRITTEN = /^\s*(?:[=@]|[+-](?![\d\s().,-]*$)|\+?\d{12})/;

const toCell = (text: string) =>
  `<td${NOT_AS_WRITTEN.test(text) ? ` class="${TEXT_CELL}"` : ''}>${toText(text)}</td>`;

const toLine = (cells: readonly string[]) => `<tr>${cells.join('')}</tr>`;

/** A whole page with one table. */
export const createTable = (rows: readonly Cells[]): string => {
  const lines = [
    toLine(Object.keys(rows[0] ?? {}).map((title) => `<th>${toText(title)}</th>`)),
    ...rows.map((row) => toLine(Object.values(row).map(toCell))),
  ];
  return exportPage(lines.join('\n'));
};

const FOLDER = 'exports';
const TYPE = 'text/html';

/** The file stays until the next export or the log-off: its receiver may read it long after it was shared. */
async function sharePage(page: string) {
  const name = texts.historyExport.fileName(Date.now());
  await fileCache.clear(FOLDER);
  await fileCache.save(FOLDER, name, new TextEncoder().encode(page).buffer as ArrayBuffer, TYPE);
  const file = await fileCache.find(FOLDER, name);
  if (!file) throw new Error('The exported file is gone');
  await shareFile({ path: file.path, type: TYPE, title: texts.historyExport.title, name });
}

/** Hands the calls that the screen has loaded over as a page. */
export async function shareHistoryToHTML(isMissedOnly: boolean, sections?: readonly FormattedSection[]) {
  const rows = getExported(isMissedOnly, sections).map((call) => toCells(call, isMissedOnly));
  AnalyticsService.reportEvent('export_call_history');
  try {
    await sharePage(createTable(rows.length ? rows : [noCells]));
  } catch {
    ToastService.getInstance().showError();
  }
}
