/*
 * Loads the outgoing numbers of a product and makes two views of the one answer: a flat list, and
 * groups by region for the pickers. The mapper tidies the lines before it groups them, so both
 * views hold the same line objects. It then leaves out lines without an abonent_id, sets the SIP
 * numbers apart and sorts the rest by region.
 */
import { AniNumbers } from '@/store/actionTypeIndex';
import texts from '@/texts/catalogue';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, query } from './document';
import { groupLines, withTitle } from './lineGroups';
import type { LineGroup, OutgoingNumber } from './models';
import { aniNumbersDataSort, aniNumbersSort } from './numberSorting';

const SIP_REGION = '96';
const OTHER_REGIONS = '6';
/**
 * Far above the indexes that aniNumbersSort hands out from 0, so the SIP group doesn't share one
 * with a sorted region.
 */
const LAST_INDEX = 99999;

const { otherRegions, SIPLines } = texts.dashboard.settings.ivr;

export const aniNumbersQuery = (productId: string) =>
  query(
    field(
      'aniNumbers',
      { product_id: productId },
      'number abonent_id region_id region_name number_desc number_title number_type',
    ),
  );

/**
 * Trims the comment only if it is a text; null and undefined stay as they are.
 */
const tidy = (line: OutgoingNumber): OutgoingNumber => {
  const titled = withTitle(line);
  return typeof titled.number_desc === 'string'
    ? { ...titled, number_desc: titled.number_desc.trim() }
    : titled;
};

/**
 * Either sign is enough: the type of the number or the region set aside for SIP.
 */
const isSip = ({ number_type, region_id }: OutgoingNumber) =>
  number_type === texts.api.SIP || region_id === SIP_REGION;

/**
 * Matches the id as well as the caption, since either may stand in region_id.
 */
const isOtherRegions = ({ region_id }: LineGroup) =>
  region_id === OTHER_REGIONS || region_id === otherRegions;

/** The regions by name, behind them the other regions and last the numbers of other operators. */
const groupByRegion = (lines: readonly OutgoingNumber[]): LineGroup[] => {
  // Lines without a region share the empty key and so fall into one group.
  const groups = groupLines(lines, ({ region_id }) => region_id ?? '');
  const others = groups.find(isOtherRegions);
  // Regions B, other and A come out as A, B, other. Without a group of other regions, `others` is
  // undefined, the filter drops nothing and the second spread adds nothing.
  return [
    ...aniNumbersSort(groups.filter((group) => group !== others)),
    ...(others ? [{ ...others, data: aniNumbersDataSort(others.data) }] : []),
  ];
};

export const aniNumbersQueryOptions = (productId: string): QueryOptions => ({
  query: aniNumbersQuery(productId),
  loader: new Loader(ILoaderName.AniNumbers),
  takeUntil: AniNumbers.StopLoadAniNumbers,
  dataMapper: (_state, data): { aniNumbers: LineGroup[]; outgoingNumbers: OutgoingNumber[] } => {
    const received: OutgoingNumber[] = data.aniNumbers ?? [];
    // A line without an abonent_id stays in the flat list untouched; the next step keeps it out of
    // the groups.
    const outgoingNumbers = received.map((line) => (line.abonent_id ? tidy(line) : line));
    const usable = outgoingNumbers.filter(({ abonent_id }) => Boolean(abonent_id));
    const sipLines = usable.filter(isSip);
    const aniNumbers = groupByRegion(usable.filter((line) => !isSip(line)));
    // Added after the sorting, so that the group stays last whatever its caption; without SIP
    // numbers there is no empty group.
    if (sipLines.length > 0) {
      aniNumbers.push({
        index: LAST_INDEX,
        region_id: SIP_REGION,
        region_name: SIPLines,
        data: aniNumbersDataSort(sipLines),
      });
    }
    return { aniNumbers, outgoingNumbers };
  },
});
