/*
 * Builds the requests that read, save and delete groups, and the options to run most of them with.
 * Answers pass through `groupMapper`, which adds the blocks of members by priority. A save of
 * settings also confirms paid options: the codes that follow from the settings and the current
 * product are joined with the caller's, each code once. Membership is changed from two sides,
 * either by sending a group its ordered members or by sending an employee his groups.
 */
import { getHiddenServicesList } from '@/store/product/groupServices';
import { UpSaleService } from '@/store/product/UpSaleService';
import { ILoaderName, Loader, optimisticLoader, pagedGroupsLoader, widgetGroupsLoader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import {
  field,
  ifGiven,
  listOf,
  literal,
  mutation,
  num,
  query,
  selectionOf,
  str,
  type Value,
  word,
  yesNo,
} from './document';
import { groupMapper, toSavedMembers } from './groupMapper';
import type { Group, GroupMember, GroupSettings, PaidServiceEntry, ServerGroup } from './models';
import { OUTCOME, OUTCOME_BY_FIELD, PAGE_INFO, pageArguments } from './selections';

/**
 * `satisfies` ties the selection to the type: a field added to `GroupMember` does not compile
 * until it is asked for here, and `extension` is the one exception.
 */
const MEMBER = selectionOf({
  id: '',
  name: '',
  order: '',
  priority: '',
  active: '',
} satisfies Record<keyof Omit<GroupMember, 'extension'>, string>);

/**
 * Tied to `ServerGroup` in the same way, with the members as a nested selection. Both group lists
 * use it, so their rows have the same shape.
 */
const GROUP = selectionOf({
  id: '',
  name: '',
  desc: '',
  extension: '',
  dial_alg_group: '',
  dial_alg_users: '',
  auto_redirect: '',
  auto_dial: '',
  auto_dial_abonent_id: '',
  use_dynamic_ivr: '',
  use_dynamic_seq_num: '',
  melody_id: '',
  members: MEMBER,
} satisfies Record<keyof ServerGroup, string>);

export const groupsQueryOptions = (productId: string, searchText?: string): QueryOptions => ({
  query: query(field('groups', { product_id: productId, search_text: ifGiven(str, searchText) }, GROUP)),
  loader: new Loader(ILoaderName.GroupList),
  dataMapper: (_state, { groups }) => ({ groups: groupMapper(groups ?? []) }),
});

/**
 * The widget and the full list page through the same field but must not mix. The flag therefore
 * switches the place, the loader and the store key, and these three have to stay in step.
 */
export const groupsListQueryOptions = (
  productId: string,
  searchText?: string,
  page?: number,
  isWidget = false,
  heldRows?: number,
): QueryOptions => ({
  query: query(
    field(
      'groupsPaginate',
      {
        product_id: productId,
        search_text: ifGiven(str, searchText),
        ...pageArguments(page, heldRows),
      },
      `${PAGE_INFO} groups { ${GROUP} }`,
    ),
  ),
  place: isWidget ? 'widget' : undefined,
  loader: isWidget ? widgetGroupsLoader : pagedGroupsLoader,
  // A first page replaces what is held, a later one is added to it. The list may not be in the
  // store yet, in which case the later page is added to an empty one.
  dataMapper: ({ graphAPI }, { groupsPaginate }) => {
    const key = isWidget ? 'widgetsWATSGroups' : 'groupsList';
    const info = groupsPaginate?.page_info;
    const earlier = info?.page === 1 ? [] : (graphAPI.data[key]?.list ?? []);
    return {
      [key]: { list: [...earlier, ...groupMapper(groupsPaginate?.groups ?? [])], page: info },
    };
  },
});

/**
 * Settings arrive as plain values, and each has to be written in the kind the server takes: true
 * becomes `yes`, a mode becomes a bare word, and the id `'42'` becomes the number 42.
 */
const toSetting = (name: string, value: GroupSettings[keyof GroupSettings]): Value => {
  if (typeof value === 'boolean') {
    return yesNo(value);
  }
  // Name and extension are free text and must stay strings even when they look like something
  // else: the extension `'105'` would otherwise go out as a number. Undefined is passed on, so
  // that the setting is left out, whereas null is written and clears nothing by omission.
  const isText = typeof value === 'string' && (name === 'name' || name === 'extension');
  return value === undefined || isText ? value : literal(value);
};

/** Creates a group or, with the update flag, changes one. */
export const createGroupQuery = (
  productId: string,
  settings: GroupSettings,
  paidServices: readonly Pick<PaidServiceEntry, 'code'>[] = [],
  isUpdate = false,
  groupId?: string,
) =>
  mutation(
    field(
      isUpdate ? 'groupUpdate' : 'groupCreate',
      {
        product_id: productId,
        group_id: ifGiven(num, groupId),
        params: Object.fromEntries(
          Object.entries(settings).map(([name, value]) => [name, toSetting(name, value)]),
        ),
        paid_services_confirmation: listOf(word, [
          ...new Set([
            ...getHiddenServicesList(settings, UpSaleService.getInfo()),
            ...paidServices.map(({ code }) => code),
          ]),
        ]),
      },
      OUTCOME,
    ),
  );

/**
 * Both ids go as strings here, while `createGroupQuery` writes the group id as a number.
 */
export const createDeleteQuery = (productId: string, groupId: string) =>
  mutation(field('groupDelete', { product_id: productId, group_id: groupId }, OUTCOME));

/** Saves the members of a group with their order. */
export const groupsUpdateQueryOptions = (
  productId: string,
  groupId: string,
  group: Pick<Group, 'members'>,
  loader: Loader = optimisticLoader,
): QueryOptions => ({
  query: mutation(
    field(
      'groupUpdate',
      {
        product_id: productId,
        group_id: groupId,
        params: { members: toSavedMembers(group.members ?? []) },
      },
      OUTCOME,
    ),
  ),
  resultKey: 'groupUpdate',
  loader,
  // The answer holds only the outcome and no members, so there is nothing to map into the store.
  dataMapper: () => ({}),
});

/** Puts an employee into further groups or, with the reset flag, into exactly these. */
export const groupsMoveToNewGroupQueryOptions = (
  productId: string,
  memberId: string,
  groupIds: readonly string[] = [],
  isResetGroups = false,
): QueryOptions => ({
  query: mutation(
    field(
      'memberUpdateGroups',
      {
        product_id: num(productId),
        member_id: num(memberId),
        group_ids: listOf(num, groupIds),
        is_reset_groups: isResetGroups,
      },
      `${OUTCOME_BY_FIELD} member { id name }`,
    ),
  ),
  resultKey: 'memberUpdateGroups',
  loader: optimisticLoader,
  // The answer names the employee but not his groups, so here too nothing is mapped.
  dataMapper: () => ({}),
});
