/*
 * Loads the lines on which calls come in, the site widgets and the regions, and saves the
 * description of a number. Lines are titled, grouped by region and sorted before they reach the
 * store. Widgets are recast as lines and put into a group of the same shape, so that lists of
 * numbers can show both. The loads of lines, widgets and regions each name an action that stops
 * them.
 */
import { IVRAC } from '@/store/actionCreatorIndex';
import { IVRActions } from '@/store/actionTypeIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, mutation, query } from './document';
import { groupLines, withTitle } from './lineGroups';
import type { IncomingLine, LineGroup, SiteWidget, Widgets } from './models';
import { aniNumbersDataSort, aniNumbersSort } from './numberSorting';
import { OUTCOME } from './selections';
import type { ServerData } from './serverData';

/**
 * `SIP` and `WIDGETS` serve both as number types and as the region ids of the groups made for
 * them, so the code below can recognise such a group by its `region_id`.
 */
const { SIP, widgets: WIDGETS, authService } = texts.api;
const { connectedNumbers, ivr } = texts.dashboard.settings;

/** The screens call the numbers of other operators differently. */
const SIP_GROUP_NAMES: Partial<Record<string, string>> = {
  [IScreensNames.IncomingLines]: ivr.SIPLines,
  [IScreensNames.ConnectedNumbers]: connectedNumbers.SIPLines,
};

export const incomingLinesQuery = (productId: string) =>
  query(
    field(
      'incomingLines',
      { product_id: productId },
      `number abonent_id profile_id region_id region_name number_desc number_title number_type
      active_fwd_schema_id`,
    ),
  );

/**
 * Numbers of type `SIP` share one group whatever their region, and the others are grouped by
 * region, those without one under an empty id. Two lines of region 1, one of region 2 and three
 * SIP lines thus make three groups.
 */
const toLineGroups = (lines: readonly IncomingLine[], screen = ''): LineGroup<IncomingLine>[] => {
  // The screen affects only the caption of the SIP group; a screen without an entry in
  // `SIP_GROUP_NAMES` keeps the name that the grouping gave.
  const groups = groupLines(lines.map(withTitle), ({ number_type, region_id }) =>
    number_type === SIP ? SIP : (region_id ?? ''),
  ).map((group) =>
    group.region_id === SIP ? { ...group, region_name: SIP_GROUP_NAMES[screen] ?? group.region_name } : group,
  );
  // The SIP group is moved to the end after sorting, wherever the sort has put it. Filtering twice
  // keeps the sorted order of the rest.
  const sorted = aniNumbersSort(groups);
  const isSip = ({ region_id }: LineGroup) => region_id === SIP;
  return [...sorted.filter((group) => !isSip(group)), ...sorted.filter(isSip)];
};

export const incomingLinesQueryOptions = ({
  productId,
  screen,
}: {
  productId: string;
  screen?: string;
}): QueryOptions => ({
  query: incomingLinesQuery(productId),
  loader: new Loader(ILoaderName.IVRIncomingLines),
  takeUntil: IVRActions.StopLoadIncomeLines,
  dataMapper: (_state, { incomingLines }) => ({ incomingLines: toLineGroups(incomingLines ?? [], screen) }),
});

export const widgetsQuery = (productId: string) =>
  query(
    field(
      'widgets',
      { product_id: productId },
      'call_site { id name schema_id schema_name lines } multi_channel { id name }',
    ),
  );

/** A site widget in the form of a number, so that it can stand in the lists of numbers. */
const toLine = ({ id, name, schema_id }: SiteWidget): IncomingLine => ({
  number: name,
  abonent_id: id,
  profile_id: '1',
  region_id: '1',
  region_name: name,
  number_desc: '',
  number_title: name,
  number_type: WIDGETS,
  active_fwd_schema_id: schema_id,
});

/**
 * All site widgets go into a single group. Without any there is no group at all, rather than a
 * caption with nothing under it.
 */
const toWidgetGroups = ({ call_site }: Widgets): LineGroup<IncomingLine>[] =>
  call_site?.length
    ? [
        {
          index: 9999,
          region_id: WIDGETS,
          region_name: connectedNumbers.widgetLines,
          data: aniNumbersDataSort(call_site.map(toLine)),
        },
      ]
    : [];

export const widgetsQueryOptions = (productId: string): QueryOptions => ({
  query: widgetsQuery(productId),
  loader: new Loader(ILoaderName.Widgets),
  takeUntil: IVRActions.StopLoadWidgets,
  // The widgets are stored twice, as they came and as line groups. Only `call_site` yields lines;
  // `multi_channel` stays in the raw form. A missing answer is replaced by empty lists, so both
  // results are still set.
  dataMapper: (_state, data) => {
    const widgets: Widgets = data.widgets ?? { call_site: [], multi_channel: [] };
    return { widgets, widgetsLines: toWidgetGroups(widgets) };
  },
});

export const regionsQuery = (productId: string) =>
  query(field('regions', { product_id: productId }, 'region_id region_name'));

export const regionsQueryOptions = (productId: string): QueryOptions => ({
  query: regionsQuery(productId),
  loader: new Loader(ILoaderName.Regions),
  takeUntil: IVRActions.StopLoadRegions,
});

export const numberDescUpdateQuery = (productId: string, abonentId: string, description: string) =>
  mutation(field('numberDescUpdate', { product_id: productId, abonent_id: abonentId, description }, OUTCOME));

/**
 * `regionId` is not sent to the server; it goes only into the success action, along with the
 * number and its new text.
 */
export const numberDescUpdateQueryOptions = (
  productId: string,
  abonentId: string,
  description: string,
  regionId: string,
): QueryOptions => ({
  query: numberDescUpdateQuery(productId, abonentId, description),
  loader: new Loader(ILoaderName.NumberDescUpdate),
  // An answer can arrive and still refuse the change, so the status is compared with the success
  // code. With any other status, or none, no action is given and the description in the store is
  // not touched.
  successActionCreator: (answer: Pick<ServerData, 'numberDescUpdate'>) =>
    answer.numberDescUpdate?.status === authService.codes.success
      ? IVRAC.numberDescUpdateSuccess(abonentId, description, regionId)
      : undefined,
});
