/*
 * Builds the GraphQL documents about employees and the options to run them with: reading one, all
 * or a page of them, creating, changing and deleting, and looking up SIP accounts and contacts
 * already in use. The query builders give only the document; the option builders add a loader and,
 * where an answer is to be reshaped, a mapper that turns server members into the form kept in the
 * store. An edit takes two steps: the stored member is read first, then the params found by
 * `memberChanges` are handed to the update.
 */
import type { CreateEmployeeRequest } from '@/store/employees/actions';
import type { EmployeeSort } from '@/store/employees/state';
import { toSoughtText } from '@/texts/format';
import { ILoaderName, Loader, RECORD_GONE } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, ifGiven, mutation, num, query, str, type Value, type ValueRecord, word } from './document';
import { MEMBER, type ServerMember, toMember, toStoredMember } from './memberMapping';
import { isSameRule, memberChanges, toOwnLogin, toRecallNumber } from './memberUpdate';
import type { Member, OutgoingNumber } from './models';
import { OUTCOME, OUTCOME_BY_FIELD, PAGE_INFO, pageArguments } from './selections';

export { isSameRule, memberChanges };

/**
 * The member id narrows the same `members` field to one employee, so even a single employee comes
 * back as a list and the mappers below take its first element.
 */
export const employeesQuery = (productId: string, memberId?: string) =>
  query(field('members', { product_id: productId, member_id: ifGiven(str, memberId) }, MEMBER));

export const employeeQuery = (productId: string, memberId: string) => employeesQuery(productId, memberId);

export const employeeQueryOptions = (productId: string, memberId: string): QueryOptions => ({
  query: employeeQuery(productId, memberId),
  loader: new Loader(ILoaderName.Employee),
  // An empty list means that the employee no longer exists. Throwing keeps `toMember` from being
  // given undefined and ends the load as a failure instead of an empty card.
  dataMapper: (_state, { members }) => {
    if (!members?.[0]) throw RECORD_GONE;
    return { memberDetail: toMember(members[0]) };
  },
});

/** One employee as he stands now, or nobody if he is gone: what a save is laid over. */
export const storedMemberOptions = (productId: string, memberId: string): QueryOptions => ({
  query: employeeQuery(productId, memberId),
  // Unlike `employeeQueryOptions`, an empty answer is no error here: `memberDetail` is then
  // undefined, and the caller has to expect that. The member goes through `toStoredMember`, not
  // `toMember`, so the two results are not interchangeable.
  dataMapper: (_state, { members }) => ({ memberDetail: members?.[0] && toStoredMember(members[0]) }),
});

export const employeesQueryOptions = (productId: string): QueryOptions => ({
  query: employeesQuery(productId),
  loader: new Loader(ILoaderName.EmployeesList),
  dataMapper: (_state, { members }) => ({ members: ((members ?? []) as ServerMember[]).map(toMember) }),
});

/**
 * The product id is written as a number here but as a string in `employeesQuery`. The kind is
 * chosen field by field, so arguments must not be copied from one query to another unchecked.
 */
export const employeesListQuery = (
  productId: string,
  searchPhrase: string | undefined,
  page?: number,
  sort?: EmployeeSort,
  heldRows?: number,
) => {
  const { offset, limit } = pageArguments(page, heldRows);
  return query(
    field(
      'membersPaginate',
      {
        offset,
        product_id: num(productId),
        limit,
        sortBy: sort && { field: word(sort.field), direction: word(sort.direction) },
        search_text: ifGiven((phrase: string) => str(toSoughtText(phrase)), searchPhrase),
      },
      `${PAGE_INFO} members { ${MEMBER} }`,
    ),
  );
};

export const employeesQueryListOptions = (
  productId: string,
  searchPhrase: string | undefined,
  page?: number,
  sort?: EmployeeSort,
  heldRows?: number,
): QueryOptions => ({
  query: employeesListQuery(productId, searchPhrase, page, sort, heldRows),
  loader: new Loader(ILoaderName.MembersList),
  // Page 1 replaces the list and any other page is added to its end: with 20 rows held, a page 2
  // of 20 rows leaves 40. The page is taken from the answer, not from the request. Rows are joined
  // as they come, so pages have to arrive in order.
  dataMapper: ({ graphAPI }, { membersPaginate }) => {
    const received: ServerMember[] = membersPaginate?.members ?? [];
    const info = membersPaginate?.page_info;
    const earlier = info?.page === 1 ? [] : graphAPI.data.membersList.list;
    return { membersList: { list: [...earlier, ...received.map(toMember)], page: info } };
  },
});

/** What goes along under its own name. */
type SentField = Exclude<
  keyof CreateEmployeeRequest,
  | 'productId'
  | 'roleId'
  | 'deviceForCreateEmployee'
  // They have requests of their own.
  | 'groups'
  | 'isFeeAccepted'
  | 'loader'
>;

/** @param line is what his own calls go out by. */
export const createEmployeeQuery = (request: CreateEmployeeRequest, line?: OutgoingNumber) => {
  // The chosen device is not sent as a whole: its dial algorithm and its wish for a SIP account
  // become two separate params, and both are left out when no device is chosen.
  const { productId, deviceForCreateEmployee: device } = request;
  // The `-?` makes each name in `SentField` obligatory here. A field added to
  // `CreateEmployeeRequest` therefore fails to compile until it is either sent or excluded above,
  // and cannot be dropped silently.
  const params: ValueRecord & { [Name in SentField]-?: Value } = {
    name: request.name,
    mobile: request.mobile,
    role_id: request.roleId,
    extension: request.extension,
    login: ifGiven((login: string) => toOwnLogin(login, productId), request.login),
    password: ifGiven(str, request.password),
    position: ifGiven(str, request.position),
    department: ifGiven(str, request.department),
    email: ifGiven(str, request.email),
    subst_ani_abonent_id: line && toRecallNumber(line.abonent_id),
    dial_algorithm: device && word(device.dialAlgorithm),
    auto_generate_sip: device?.needCreateSip || undefined,
  };
  // The id of the new employee is known only from this answer, and requests that follow, such as
  // the one that puts him into groups, need it. That is why the member is selected along with the
  // outcome.
  return mutation(
    field(
      'memberCreate',
      { product_id: productId, params },
      `${OUTCOME_BY_FIELD} member { id name numbers { id protocol number number_editable wait_time is_active } }`,
    ),
  );
};

/**
 * Passes no `line`, so `subst_ani_abonent_id` is left out. Whoever has a line for his outgoing
 * calls must call `createEmployeeQuery` with it.
 */
export const createEmployeeQueryOption = (request: CreateEmployeeRequest): QueryOptions => ({
  query: createEmployeeQuery(request),
  loader: request.loader,
});

/** Saves what `memberChanges` has found. */
export const updateEmployeeQueryOption = (
  memberId: string,
  changes: ValueRecord,
  productId: string,
): QueryOptions => ({
  query: mutation(
    field(
      'memberUpdate',
      { product_id: num(productId), member_id: num(memberId), params: changes },
      `${OUTCOME_BY_FIELD} member { id }`,
    ),
  ),
  resultKey: 'memberUpdate',
});

export const deleteEmployeeQuery = (member: Pick<Member, 'id'>, productId: string) =>
  mutation(
    field('memberDelete', { product_id: num(productId), member_id: num(member.id) }, OUTCOME_BY_FIELD),
  );

export const deleteEmployeeQueryOption = (
  member: Pick<Member, 'id'>,
  productId: string,
  loader: Loader,
): QueryOptions => ({
  query: deleteEmployeeQuery(member, productId),
  resultKey: 'memberDelete',
  loader,
});

/**
 * The field wraps its list beside the outcome, so the accounts stand at `sips.sips` in the answer.
 */
export const getEmployeesSipsQueryOption = ({ id }: Pick<Member, 'id'>, productId: string): QueryOptions => ({
  query: query(
    field('sips', { product_id: productId, member_id: id }, `${OUTCOME} sips { sip_id domain login }`),
  ),
});

/**
 * `sip_id` says which account is changed, while `member_id` stands inside the params and is thus
 * part of what is written.
 */
export const updateSipQuery = (
  productId: string,
  sipId: string,
  memberId: string,
  login: string,
  domain: string,
) =>
  mutation(
    field(
      'sipUpdate',
      {
        product_id: num(productId),
        sip_id: num(sipId),
        params: { member_id: num(memberId), login, domain },
      },
      `sip_id ${OUTCOME_BY_FIELD}`,
    ),
  );

/**
 * Number and address are both optional, so either can be checked alone; the one not given is left
 * out of the query.
 */
interface MemberContacts {
  product_id: string;
  /** The employee being edited, whose own contacts don't count. */
  member_id?: string;
  email?: string;
  /** Digits. */
  phone?: string;
}

/** Asks whether another employee has this number or address. */
export const checkMemberContactsOnUniqueQuery = ({ product_id, phone, email, member_id }: MemberContacts) =>
  query(
    field(
      'checkMemberContactsOnUnique',
      {
        product_id,
        phone: ifGiven(str, phone),
        email: ifGiven(str, email),
        member_id: ifGiven(num, member_id),
      },
      `member_id email { is_unique members { id name } } phone { is_unique members { id name } }
      ${OUTCOME_BY_FIELD}`,
    ),
  );
