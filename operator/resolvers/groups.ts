/*
 * Searches a product's ACD groups and creates, changes and deletes them, and sets which groups an
 * employee belongs to. Everything works on the product that productOf finds, changing its groups
 * array directly. A stored group keeps only the ids and settings of its members; names and
 * positions are worked out anew for each query. Creating and updating follow one order: refusals
 * first, then the changes, then the paid services the caller confirmed, so a refused request
 * changes and buys nothing.
 */
import { emptyGroup } from '../data/groups';
import { isForwardTarget } from '../data/schemes';
import { matches } from '../data/texts';
import type { Group, GroupMember, ProductState } from '../model';
import {
  buy,
  type Context,
  type ForProduct,
  type Paging,
  pageOf,
  productOf,
  type Resolvers,
} from './context';
import { refusalIn, refuse, success } from './outcome';

/**
 * Takes the product first so that the result can be handed straight to map. The order is the
 * position in the stored array counted from 1, and a member whose id matches no employee gets an
 * empty name.
 */
const groupRecord =
  ({ members }: ProductState) =>
  (group: Group) => ({
    ...group,
    members: group.members.map((entry, index) => ({
      ...entry,
      order: index + 1,
      name: members.find(({ id }) => id === entry.id)?.name ?? '',
    })),
  });

interface GroupSearch extends ForProduct, Paging {
  search_text?: string;
}

const findGroups = (product: ProductState, search: string | undefined) =>
  product.groups.filter(({ name, extension }) => matches(search, name, extension));

export const groupQueries: Resolvers = {
  groups: ({ search_text, ...args }: GroupSearch, context: Context) => {
    const product = productOf(context, args);
    return findGroups(product, search_text).map(groupRecord(product));
  },
  groupsPaginate: ({ search_text, ...args }: GroupSearch, context: Context) => {
    const product = productOf(context, args);
    // The page is cut from the groups already filtered, and names are looked up only for the
    // groups on it.
    const { page_info, items } = pageOf(findGroups(product, search_text), args);
    return { page_info, groups: items.map(groupRecord(product)) };
  },
};

/**
 * What a caller may send differs from the stored group: auto_dial is a text, and a member may come
 * with just an id.
 */
interface GroupChanges extends Partial<Omit<Group, 'id' | 'auto_dial' | 'members'>> {
  auto_dial?: string;
  members?: { id: string; priority?: number; active?: boolean }[];
}

interface SaveGroup extends ForProduct {
  group_id?: string;
  params: GroupChanges;
  paid_services_confirmation?: string[];
}

const numberTaken = () => refuse(6000, '{"transfer_number":1005}');

/**
 * Employees and groups share one set of extensions. An empty or missing one is never taken, so
 * several groups can do without. Passing groupId lets a group keep its own number: group 12 with
 * extension 701 can be saved with 701 again, while any other group is refused it.
 */
const isTaken = ({ members, groups }: ProductState, extension: string | undefined, groupId?: string) =>
  !!extension &&
  (members.some((member) => member.extension === extension) ||
    groups.some((group) => group.id !== groupId && group.extension === extension));

const savedMembers = (members: NonNullable<GroupChanges['members']>): GroupMember[] =>
  members.map(({ id, priority = 1, active = true }) => ({ id, priority, active }));

/**
 * Changes only what was sent. auto_dial and members are taken out first because their sent form
 * differs from the stored one, and Object.assign would copy them raw.
 */
const apply = (group: Group, { auto_dial, members, ...fields }: GroupChanges) => {
  Object.assign(group, fields);
  // Without this check, an update that only renames a group would also turn auto_dial off.
  if (auto_dial !== undefined) {
    group.auto_dial = auto_dial === 'yes';
  }
  // The sent list replaces the former one whole, so an empty array removes all members.
  if (members) {
    group.members = savedMembers(members);
  }
};

/** The three reasons for which a group stays. */
const deleteRefusal = (product: ProductState, group: Group | undefined) => {
  // The first reason that fits is the one reported, and undefined means the group may go.
  if (!group) {
    return 'ACD group not found';
  }
  if (isForwardTarget(product.schemes, 'acd', group.id)) {
    return 'ACD group is a forward target';
  }
  return group.dial_alg_group === 'same_employee' ? 'ACD group is an ANI-route target' : undefined;
};

export const groupMutations: Resolvers = {
  groupCreate: ({ params, paid_services_confirmation = [], ...args }: SaveGroup, context: Context) => {
    const product = productOf(context, args);
    const asked = refusalIn(params.name);
    if (asked) {
      return refuse(asked);
    }
    if (isTaken(product, params.extension)) {
      return numberTaken();
    }
    // The counter also numbers other things in the product, such as recording rules. It moves only
    // after the checks, so a refused group uses up no id: from 40 the new group gets "41".
    product.nextId += 1;
    const group: Group = { ...emptyGroup, id: String(product.nextId) };
    apply(group, params);
    product.groups.push(group);
    buy(context, args, ...paid_services_confirmation);
    return success;
  },
  groupUpdate: (
    { group_id, params, paid_services_confirmation = [], ...args }: SaveGroup,
    context: Context,
  ) => {
    const product = productOf(context, args);
    const group = product.groups.find(({ id }) => id === group_id);
    const asked = refusalIn(params.name);
    // A code asked for in the name wins over 3100, even when the group does not exist.
    if (!group || asked) {
      return refuse(asked ?? 3100);
    }
    if (isTaken(product, params.extension, group_id)) {
      return numberTaken();
    }
    apply(group, params);
    buy(context, args, ...paid_services_confirmation);
    return success;
  },
  groupDelete: ({ group_id, ...args }: ForProduct & { group_id: string }, context: Context) => {
    const product = productOf(context, args);
    const reason = deleteRefusal(
      product,
      product.groups.find(({ id }) => id === group_id),
    );
    if (reason) {
      return refuse(5005, reason);
    }
    product.groups = product.groups.filter(({ id }) => id !== group_id);
    return success;
  },
  memberUpdateGroups: (
    {
      member_id,
      group_ids = [],
      is_reset_groups = false,
      ...args
    }: ForProduct & { member_id: string; group_ids?: string[]; is_reset_groups?: boolean },
    context: Context,
  ) => {
    const product = productOf(context, args);
    for (const group of product.groups) {
      // By default the call only adds. With an employee in groups 1 and 2 and group_ids of 2 and
      // 3, group 3 gains them and group 2 keeps their priority as it is; group 1 loses them only
      // if is_reset_groups is set.
      const isWanted = group_ids.includes(group.id);
      const isIn = group.members.some(({ id }) => id === member_id);
      if (isWanted && !isIn) {
        // A new array is made instead of pushing, because a group created without members still
        // holds the array of emptyGroup, and a push would show up in other such groups.
        group.members = [...group.members, { id: member_id, priority: 1, active: true }];
      } else if (isIn && !isWanted && is_reset_groups) {
        group.members = group.members.filter(({ id }) => id !== member_id);
      }
    }
    return { ...success, member: product.members.find(({ id }) => id === member_id) };
  },
};
