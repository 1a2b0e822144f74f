import type { Group, Member, ProductState } from '../model';
import { type Context, type ForProduct, productOf, type Resolvers } from './context';

interface Paging {
  offset?: number;
  limit?: number;
}

/** Pages count from 1. */
export const pageOf = <Item>(items: readonly Item[], { offset = 0, limit = 20 }: Paging) => ({
  page_info: {
    offset,
    limit,
    page: Math.floor(offset / limit) + 1,
    pages: Math.ceil(items.length / limit),
    total: items.length,
  },
  items: items.slice(offset, offset + limit),
});

const memberRecord =
  ({ groups }: ProductState) =>
  (member: Member) => ({
    ...member,
    groups: groups.filter(({ members }) => members.some(({ id }) => id === member.id)),
  });

const groupRecord =
  ({ members }: ProductState) =>
  (group: Group) => ({
    ...group,
    members: group.members.map((entry, order) => ({
      ...entry,
      order,
      name: members.find(({ id }) => id === entry.id)?.name ?? '',
    })),
  });

const includes = (search: string, ...texts: string[]) =>
  texts.some((text) => text.toLowerCase().includes(search.trim().toLowerCase()));

interface MembersPaging extends ForProduct, Paging {
  search_text?: string;
  sortBy?: { field: string; direction: string };
}

const sortKeys: Record<string, (member: Member) => string> = {
  created: ({ id }) => id,
  name: ({ name }) => name,
  extension: ({ extension }) => extension.padStart(10, '0'),
  subst_ani_abonent: ({ subst_ani_abonent_id }) => String(subst_ani_abonent_id ?? ''),
};

export const employeeQueries: Resolvers = {
  members: ({ member_id, ...args }: ForProduct & { member_id?: string }, context: Context) => {
    const product = productOf(context, args);
    return product.members
      .filter(({ id }) => !member_id || id === String(member_id))
      .map(memberRecord(product));
  },
  membersPaginate: ({ search_text = '', sortBy, ...args }: MembersPaging, context: Context) => {
    const product = productOf(context, args);
    const sortKey = sortKeys[sortBy?.field ?? 'created'] ?? (({ id }: Member) => id);
    const turn = sortBy?.direction === 'DESC' ? -1 : 1;
    const found = product.members
      .filter(({ name, extension, mobile, email }) => includes(search_text, name, extension, mobile, email))
      .sort((a, b) => turn * sortKey(a).localeCompare(sortKey(b), 'ru'));
    const { page_info, items } = pageOf(found, args);
    return { page_info, members: items.map(memberRecord(product)) };
  },
  groups: ({ search_text = '', ...args }: ForProduct & { search_text?: string }, context: Context) => {
    const product = productOf(context, args);
    return product.groups.filter(({ name }) => includes(search_text, name)).map(groupRecord(product));
  },
  groupsPaginate: (
    { search_text = '', ...args }: ForProduct & Paging & { search_text?: string },
    context: Context,
  ) => {
    const product = productOf(context, args);
    const { page_info, items } = pageOf(
      product.groups.filter(({ name }) => includes(search_text, name)),
      args,
    );
    return { page_info, groups: items.map(groupRecord(product)) };
  },
};
