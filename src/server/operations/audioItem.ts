/*
 * Turns the server's audio records into what the lists and the player show, and groups them by
 * period. describeAudio builds the fields common to the records, while a caller of joinRecords
 * supplies toItem, which makes the whole item. Each page goes through toItem, and its entries then
 * extend a stored section or become a new one through toSection.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { ConfigService } from '@/services/ConfigService';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { getPlayerDateFormatted } from '@/texts/format';
import { formatHistoryPeriod } from './formatHistoryPeriod';
import type { AudioItem, RecordSection } from './models';

export interface ServerAudio {
  record_id: string;
  blob_id: string;
  duration?: number | null;
  size: number;
  /** "YYYY-MM-DD HH:mm:ss" */
  created_at: string;
}

export interface ServerAudioSection<T> {
  period: string;
  total_count?: number | null;
  total_duration?: number | null;
  list?: T[] | null;
}

const KILOBYTES_IN_MEGABYTE = 1024;

/**
 * The comparison is strict, so 1024 is still shown in kilobytes, while 1536 is divided to 1.5 and
 * rounded to 2 megabytes.
 */
const formatSize = (kilobytes: number) =>
  kilobytes > KILOBYTES_IN_MEGABYTE
    ? `${Math.round(kilobytes / KILOBYTES_IN_MEGABYTE)} ${texts.global.mb}`
    : `${kilobytes} ${texts.global.kb}`;

/**
 * The blob id, not the record id, fills the record_id segment. Encoding keeps a slash or similar
 * character in either id from splitting the path.
 */
const getRecordUrl = (productId: string, blobId: string) =>
  `${ConfigService.getEnvConfig().GRAPHQL_URL}/blob/play-call-record/product_id/${encodeURIComponent(
    productId,
  )}/record_id/${encodeURIComponent(blobId)}`;

type Described = Pick<
  AudioItem,
  'duration' | 'created_at' | 'mediaTitle' | 'time' | 'recordUrl' | 'sizeFormatted' | 'playerDateFormatted'
>;

/** What the lists and the player show of every record, whatever its kind. */
export const describeAudio = (
  { duration, created_at, blob_id, size }: ServerAudio,
  productId: string,
): Described => {
  const date: Dayjs = dayjs(created_at);
  return {
    duration: duration ?? 0,
    created_at: date,
    mediaTitle: `${texts.dashboard.settings.callRecords.trackTitle} ${date.format('DD.MM.YYYY HH:mm:ss')}`,
    time: date.format(DateUtil.TIME_FORMAT),
    recordUrl: getRecordUrl(productId, blob_id),
    sizeFormatted: formatSize(size),
    playerDateFormatted: getPlayerDateFormatted(date),
  };
};

const toSection = <S, T extends AudioItem>(
  { period, total_count, total_duration }: ServerAudioSection<S>,
  data: T[],
): RecordSection<T> => {
  // A missing total counts as 0. For example, 125 seconds give 2 whole minutes and 5 seconds.
  const seconds = total_duration ?? 0;
  return {
    period,
    total_duration: seconds,
    total_count: total_count ?? 0,
    data,
    formattedPeriod: formatHistoryPeriod(period),
    formattedTotalCallDurationMin: Math.floor(seconds / 60),
    formattedTotalCallDurationSec: Math.floor(seconds % 60),
  };
};

/** Adds a page to the days that are there already; a day cut by the end of a page goes on. */
export const joinRecords = <S, T extends AudioItem>(
  stored: readonly RecordSection<T>[],
  page: readonly ServerAudioSection<S>[],
  toItem: (record: S) => T,
): RecordSection<T>[] => {
  // A Map keeps insertion order and leaves a reset key in its place, so a continued period stays
  // where it was and new ones follow at the end.
  const sections = new Map(stored.map((section) => [section.period, section]));
  for (const entry of page) {
    const items = (entry.list ?? []).map(toItem);
    const earlier = sections.get(entry.period);
    // A continued section keeps its stored totals and captions and gets a new data array, which
    // leaves the stored section unchanged.
    sections.set(
      entry.period,
      earlier ? { ...earlier, data: [...earlier.data, ...items] } : toSection(entry, items),
    );
  }
  return [...sections.values()];
};
