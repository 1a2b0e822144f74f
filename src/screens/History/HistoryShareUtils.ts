import dayjs from 'dayjs';
import { ToastService } from '@/components';
import { fileCache } from '@/platform/files/fileCache';
import { shareFile } from '@/platform/files/shareFile';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import type { FormattedCall } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { CallContextType } from '@/texts/enums/callTypes';
import { exportPage } from './exportPage';

type Cells = Readonly<Record<string, string>>;

const { columns, types, accepted, missed } = texts.historyExport;

const TYPES: Partial<Record<string, string>> = types;
const STATUSES: Partial<Record<string, string>> = { 0: missed, 1: accepted };

export const isMissed = ({ context_status }: FormattedCall) => String(context_status) === '0';

/** The first of the call's parties, or the second where the exchange doesn't name the first. */
const getAnsweredBy = ({ context_calls: [first, second] }: FormattedCall) =>
  first?.call_abonent_info || second?.call_abonent_info;

function toCells(call: FormattedCall, isMissedOnly: boolean): Cells {
  const { context_type, caller_name, internal_number_desc, external_number } = call;
  const isOutgoing = context_type === CallContextType.OUTGOING;
  const isIncoming = context_type === CallContextType.INCOMING;
  const start = dayjs(call.context_start_time);
  const isAnswered = !isMissedOnly && String(call.context_status) === '1';
  const values = {
    [columns.type]: TYPES[context_type ?? ''],
    [columns.status]: STATUSES[call.context_status ?? ''],
    [columns.to]: isOutgoing ? external_number : isIncoming ? internal_number_desc : caller_name,
    [columns.from]: isOutgoing || isIncoming ? caller_name : internal_number_desc,
    [isMissedOnly ? columns.answeredBy.trim() : columns.answeredBy]: isAnswered
      ? getAnsweredBy(call)
      : missed,
    [columns.date]: start.format(DateUtil.DATE_FORMAT_SORT_YEAR),
    [columns.time]: start.format(DateUtil.TIME_FORMAT),
  };
  return Object.fromEntries(Object.entries(values).map(([title, value]) => [title, value ?? '']));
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

const toLine = (tag: 'th' | 'td', cells: readonly string[]) =>
  `<tr>${cells.map((cell) => `<${tag}>${toText(cell)}</${tag}>`).join('')}</tr>`;

/** A whole page with one table. */
export const createTable = (rows: readonly Cells[]): string => {
  const lines = [
    toLine('th', Object.keys(rows[0] ?? {})),
    ...rows.map((row) => toLine('td', Object.values(row))),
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
export async function shareHistoryToHTML(isMissedOnly: boolean, sections: readonly FormattedSection[] = []) {
  const calls = sections.flatMap(({ data }) => data).filter((call) => !isMissedOnly || isMissed(call));
  const rows = calls.map((call) => toCells(call, isMissedOnly));
  AnalyticsService.reportEvent('export_call_history');
  try {
    await sharePage(createTable(rows.length ? rows : [noCells]));
  } catch {
    ToastService.getInstance().showError();
  }
}
