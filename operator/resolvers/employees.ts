/*
 * Lists, searches, creates, changes and deletes the employees of an exchange, along with their
 * phone numbers and SIP addresses. Requests look up the product and work on that object in place,
 * so what a mutation writes is what the next query reads. Mutations check everything first and
 * return a refusal before the first write. New ids for employees, numbers, rules and timetables
 * come from one counter on the product. Creating an employee, or giving one the paid role, can
 * also charge the account.
 */
import { paidRole, robotRole, sipDomain } from '../data/members';
import { isForwardTarget } from '../data/schemes';
import { digitsOf, isSipAddress, matches } from '../data/texts';
import type { AutoRule, AutoScheduleItem, Member, MemberNumber, ProductState } from '../model';
import {
  accountOf,
  buy,
  type Context,
  type ForProduct,
  type Paging,
  pageOf,
  productOf,
  type Resolvers,
} from './context';
import { askedRefusal, refuse, refuseField, success } from './outcome';

/**
 * Takes the product first and returns the function for map, since an employee doesn't hold his own
 * groups.
 */
const memberRecord =
  ({ groups }: ProductState) =>
  (member: Member) => ({
    ...member,
    // Looked up on demand from the member lists of the groups. An employee without a group gets
    // null, not an empty list.
    groups: () => {
      const own = groups.filter(({ members }) => members.some(({ id }) => id === member.id));
      return own.length > 0 ? own : null;
    },
  });

interface MembersPaging extends ForProduct, Paging {
  search_text?: string;
  sortBy?: { field?: string; direction?: string };
}

const sortKeys: Record<string, (member: Member) => string> = {
  // Ids are texts; padding them to equal length makes 9 sort before 10.
  created: ({ id }) => id.padStart(20, '0'),
  name: ({ name }) => name,
  extension: ({ extension }) => extension.padStart(20, '0'),
  subst_ani_abonent: ({ subst_ani_abonent_id }) => String(subst_ani_abonent_id ?? ''),
};

interface ForMember extends ForProduct {
  member_id: string;
}

/**
 * Unique means that nobody in the given list matches, so the caller must leave out the employee
 * being edited.
 */
const ownersOf = (members: readonly Member[], isOwner: (member: Member) => boolean) => {
  const owners = members.filter(isOwner);
  return { is_unique: owners.length === 0, members: owners };
};

/** A mobile number may begin with 7 or 8. */
const sameNumber = (one: string, other: string) => digitsOf(one).slice(-10) === digitsOf(other).slice(-10);

export const employeeQueries: Resolvers = {
  members: ({ member_id, ...args }: ForProduct & { member_id?: string }, context: Context) => {
    const product = productOf(context, args);
    return product.members.filter(({ id }) => !member_id || id === member_id).map(memberRecord(product));
  },
  membersPaginate: ({ search_text, sortBy = {}, ...args }: MembersPaging, context: Context) => {
    const product = productOf(context, args);
    // No field sorts by creation; an unknown one falls back to the plain id as text.
    const sortKey = sortKeys[sortBy.field ?? 'created'] ?? (({ id }: Member) => id);
    const turn = sortBy.direction === 'DESC' ? -1 : 1;
    // The filter makes a new list, so sorting it leaves the stored order of the employees alone.
    const found = product.members
      .filter(({ name, extension, mobile, email }) => matches(search_text, name, extension, mobile, email))
      .sort((a, b) => turn * sortKey(a).localeCompare(sortKey(b), 'ru'));
    const { page_info, items } = pageOf(found, args);
    return { page_info, members: items.map(memberRecord(product)) };
  },
  // The sip_id is the id of the number entry, the same one that sipUpdate expects. Login and
  // domain are the parts around the @ sign.
  sips: ({ member_id, ...args }: ForProduct & { member_id?: string }, context: Context) => ({
    ...success,
    sips: productOf(context, args)
      .members.filter(({ id }) => !member_id || id === member_id)
      .flatMap(({ numbers }) => numbers)
      .filter(({ number }) => isSipAddress(number))
      .map(({ id, number }) => ({ sip_id: id, login: number.split('@')[0], domain: number.split('@')[1] })),
  }),
  checkMemberContactsOnUnique: (
    { phone, email, member_id, ...args }: ForProduct & { phone?: string; email?: string; member_id?: string },
    context: Context,
  ) => {
    // An employee's own contacts don't clash with themselves. Without a member_id, as for somebody
    // new, everybody is compared.
    const others = productOf(context, args).members.filter(({ id }) => id !== member_id);
    return {
      ...success,
      member_id,
      phone: phone ? ownersOf(others, ({ mobile }) => sameNumber(mobile, phone)) : null,
      email: email
        ? ownersOf(others, (member) => member.email.toLowerCase() === email.trim().toLowerCase())
        : null,
    };
  },
};

/**
 * Serves for an extension as well as for a SIP address that somebody else has.
 */
const notUnique = 3106;
const usedByGroup = 5209;
const wrongEmail = 3112;
const noActiveNumber = 5212;
const usedInScheme = 5202;

interface MemberFields {
  name?: string;
  extension?: string;
  email?: string;
  mobile?: string;
  department?: string;
  position?: string;
  role_id?: string;
  login?: string;
  dial_algorithm?: string;
  subst_ani_abonent_id?: string | null;
}

/**
 * Returns the first refusal found. Empty or missing fields skip the checks here, so an update may
 * send just what changes.
 */
const checkMember = (product: ProductState, fields: MemberFields, memberId?: string) => {
  const { extension, email, name, mobile, department, position } = fields;
  if (extension && product.groups.some((group) => group.extension === extension)) {
    return refuseField('extension', usedByGroup);
  }
  // On an update the employee may keep his own extension; on creation memberId is undefined and
  // nobody is exempt.
  if (
    extension &&
    product.members.some(({ id, ...other }) => id !== memberId && other.extension === extension)
  ) {
    return refuseField('extension', notUnique);
  }
  // Asks for one @ sign, a dot somewhere after it and no spaces, nothing stricter.
  if (email && !/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(email)) {
    return refuseField('email', wrongEmail);
  }
  return askedRefusal({ name, mobile, email, extension, department, position });
};

/**
 * The counter holds the last id given out and goes up first: at 41 the next id is 42. It doesn't
 * go back on deletion, so ids aren't used twice.
 */
const nextId = (product: ProductState) => {
  product.nextId += 1;
  return String(product.nextId);
};

/**
 * An active number with default settings; the address alone decides between SIP and phone.
 */
const newNumber = (id: string, number: string, order: number): MemberNumber => ({
  id,
  number,
  protocol: isSipAddress(number) ? 'PROTOCOL_SIP' : 'PROTOCOL_PHONE',
  is_active: true,
  wait_time: 20,
  order,
  number_editable: true,
});

type RuleInput = Partial<Omit<AutoRule, 'schedule'>> & {
  schedule?: { id?: string; from?: string; until?: string; items?: Omit<AutoScheduleItem, 'id'>[] } | null;
};

interface MemberChanges extends MemberFields {
  password?: string;
  numbers?: Partial<MemberNumber>[];
  auto_secretary?: { rules?: RuleInput[] };
}

/** The days of a timetable come without their ids: each keeps that of the one that stood in its place. */
const savedRule = (product: ProductState, rule: RuleInput, former?: AutoRule): AutoRule => {
  const { schedule } = rule;
  // Matched by position: with two days saved and three sent, the first two keep their ids and the
  // third gets a new one.
  const days = former?.schedule?.items ?? [];
  // A field left out takes the default below, not the value of the former rule, which lends
  // nothing but the ids of its days.
  return {
    id: rule.id ?? nextId(product),
    active: rule.active ?? false,
    wait_time: rule.wait_time ?? 0,
    name: rule.name ?? '',
    call_internal: rule.call_internal ?? false,
    call_incoming: rule.call_incoming ?? false,
    voice_message_id: rule.voice_message_id ?? null,
    execute: { action: 'END_CALL', param: null, wait_time: null, ...rule.execute },
    notifications: rule.notifications ?? [],
    schedule: schedule
      ? {
          id: schedule.id ?? nextId(product),
          from: schedule.from ?? null,
          until: schedule.until ?? null,
          items: (schedule.items ?? []).map((item, index) => ({
            ...item,
            id: days[index]?.id ?? nextId(product),
          })),
        }
      : null,
  };
};

/** A login belongs to one exchange, whose id stands in front of it. */
const plainChanges = ({ id }: ProductState, { subst_ani_abonent_id, login, ...fields }: MemberFields) => ({
  ...fields,
  ...(login ? { login: `${id}/${login}` } : {}),
  ...(subst_ani_abonent_id === undefined
    ? {}
    : { subst_ani_abonent_id: subst_ani_abonent_id === null ? null : Number(subst_ani_abonent_id) }),
});

/** The reason why an employee stays; one called "Иван занят 5204" stays for the reason 5204. */
const deleteRefusal = ({ schemes }: ProductState, { id, name }: Member) =>
  isForwardTarget(schemes, 'member', id) ? usedInScheme : Number(/занят (\d{4})/i.exec(name)?.[1] ?? 0);

/**
 * The service entry that carries both the number of included employees and the fee for one more.
 */
const seatsOf = ({ services }: ProductState) => services.find(({ code }) => code === 'PROFILE');

/** Whether one more employee is beyond those that the plan includes. */
const isSeatPaid = (product: ProductState) =>
  product.members.length >= (seatsOf(product)?.quantity_free ?? Number.POSITIVE_INFINITY);

export const employeeMutations: Resolvers = {
  memberCreate: (
    {
      params,
      ...args
    }: ForProduct & { params: MemberFields & { password?: string; auto_generate_sip?: boolean } },
    context: Context,
  ) => {
    const product = productOf(context, args);
    const refused = checkMember(product, params);
    if (refused) {
      return { ...refused, member: null };
    }
    // The password is dropped here and isn't stored with the employee.
    const { auto_generate_sip, password: _, ...fields } = params;
    // Drawn before the login, because the default login is built from it: id 57 gives user57.
    const id = nextId(product);
    const login = fields.login || `user${id}`;
    // The order counts: the mobile number comes first and the SIP address last, which the choice
    // of the main number below relies on.
    const addresses = [
      ...(fields.mobile ? [digitsOf(fields.mobile)] : []),
      ...(auto_generate_sip ? [`${login}@${sipDomain}`] : []),
    ];
    const numbers = addresses.map((address, order) => newNumber(nextId(product), address, order));
    // Who is to be called on one phone, and gets a SIP account for it, has that as his main one.
    const isSipMain = auto_generate_sip && fields.dial_algorithm === 'DEFAULT_NUMBER';
    // Defaults come first, then what was sent, then the fields that a request may not set, such as
    // the id. Without any number the main one is null.
    const member: Member = {
      name: '',
      extension: '',
      email: '',
      mobile: '',
      department: '',
      position: '',
      login: '',
      role_id: '1',
      dial_algorithm: 'DEFAULT_NUMBER',
      subst_ani_abonent_id: null,
      ...plainChanges(product, { ...fields, login }),
      id,
      sip_access: auto_generate_sip ?? false,
      default_number_id: numbers.at(isSipMain ? -1 : 0)?.id ?? null,
      numbers,
      auto_secretary: { status: fields.role_id === robotRole ? 'NOT_AVAILABLE' : 'NOT_SET', rules: [] },
    };
    // Must run before the employee is added. With 5 included and 5 present, the sixth is charged;
    // counting after the push would already charge the fifth.
    if (isSeatPaid(product)) accountOf(context).charge(seatsOf(product)?.service_fee ?? 0);
    if (fields.role_id === paidRole) buy(context, args, 'ROLES_EXTEND');
    product.members.push(member);
    return { ...success, member };
  },
  memberUpdate: ({ member_id, params, ...args }: ForMember & { params: MemberChanges }, context: Context) => {
    const product = productOf(context, args);
    // The stored object itself, so the assignments below change the product.
    const member = product.members.find(({ id }) => id === member_id);
    if (!member) {
      return refuse(3100, 'Нет такого сотрудника');
    }
    // Numbers and the secretary's rules need ids and defaults, so they are kept out of the plain
    // assignment; the password is ignored.
    const { numbers, auto_secretary, password: _, ...fields } = params;
    const refused = checkMember(product, fields, member_id);
    if (refused) {
      return refused;
    }
    // A number counts as active unless it says otherwise. An empty list is refused too, as it
    // leaves nothing to call, while a missing list means no change.
    if (numbers && !numbers.some(({ is_active }) => is_active !== false)) {
      return refuseField('numbers', noActiveNumber);
    }
    // Fields that weren't sent keep their values.
    Object.assign(member, plainChanges(product, fields));
    if (fields.role_id === paidRole) buy(context, args, 'ROLES_EXTEND');
    if (numbers) {
      // The list sent replaces the old one, so a number left out of it is gone. Its position gives
      // the order unless the entry brings its own, since sent values are spread last.
      member.numbers = numbers.map((number, order) => ({
        ...newNumber(number.id ?? nextId(product), number.number ?? '', order),
        ...number,
      }));
    }
    if (auto_secretary) {
      const former = member.auto_secretary.rules;
      // The rules are replaced as a whole as well. A rule with a known id finds its predecessor,
      // so that its days keep their ids; one without an id starts afresh.
      const rules = (auto_secretary.rules ?? []).map((rule) =>
        savedRule(
          product,
          rule,
          former.find(({ id }) => id === rule.id),
        ),
      );
      // A single active rule makes the whole secretary active; an empty list makes it inactive.
      member.auto_secretary = { status: rules.some(({ active }) => active) ? 'ACTIVE' : 'INACTIVE', rules };
    }
    return { ...success, member };
  },
  memberDelete: ({ member_id, ...args }: ForMember, context: Context) => {
    const product = productOf(context, args);
    const member = product.members.find(({ id }) => id === member_id);
    // Undefined for an unknown employee and 0 for one who may go; both let the deletion proceed,
    // so deleting an unknown id succeeds without effect.
    const reason = member && deleteRefusal(product, member);
    if (reason) {
      return refuseField('member_id', reason);
    }
    product.members = product.members.filter(({ id }) => id !== member_id);
    // Groups keep member lists of their own, which would otherwise still name the deleted
    // employee.
    for (const group of product.groups) {
      group.members = group.members.filter(({ id }) => id !== member_id);
    }
    return success;
  },
  sipUpdate: (
    { sip_id, params, ...args }: ForProduct & { sip_id: string; params: { login: string; domain: string } },
    context: Context,
  ) => {
    // These are the stored number objects, not copies, so setting an address below changes the
    // employee's entry.
    const numbers = productOf(context, args).members.flatMap((member) => member.numbers);
    const address = `${params.login}@${params.domain}`;
    // Keeping the present address is no clash, as the entry with this sip_id is left out.
    if (numbers.some(({ id, number }) => id !== sip_id && number === address)) {
      return { ...refuseField('login', notUnique), sip_id: null };
    }
    // An id that matches no number changes nothing and still counts as success.
    for (const number of numbers.filter(({ id }) => id === sip_id)) {
      number.number = address;
    }
    return { ...success, sip_id };
  },
};
