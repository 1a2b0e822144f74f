import { changedFields, isSame } from '@/store/requests/layOver';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { toOnlyDigits, toSeven } from '@/texts/format';
import { ifGiven, num, orNull, str, type Value, type ValueRecord, word } from './document';
import {
  type AutoAttendantExecute,
  type AutoAttendantRule,
  EAutoAttendantAction,
  type Member,
  type MemberNumber,
  noRecallNumberAbonentId,
} from './models';
import { buildScheduleQuery } from './schedule';

/** The login without the product in front of it, which the server adds itself. */
export const toOwnLogin = (login: string, productId: string) => login.replaceAll(`${productId}/`, '');

/** The chosen outgoing number, or null for none. */
export const toRecallNumber = (abonentId?: string | null) =>
  abonentId === noRecallNumberAbonentId ? null : num(abonentId);

const WITH_EXTENSION = /^((?:[^\d,|]*\d){10,}?[^\d.,|]*(?=\.)|[^,|]*(?=[,|]))(.)(.*)$/;

/** The digits to dial; an extension stays apart behind its separator. Dots between groups mean nothing. */
const toDialled = (number: string): string => {
  const [, main = number, separator = '', rest = ''] = WITH_EXTENSION.exec(number) ?? [];
  const extension = toOnlyDigits(rest);
  return toOnlyDigits(main) + (extension && separator + extension);
};

const toNumber = ({ id, number, protocol, is_active, wait_time, order }: MemberNumber): ValueRecord => ({
  id: ifGiven(num, id),
  number: ifGiven((text: string) => (protocol === EProtocol.PROTOCOL_PHONE ? toDialled(text) : text), number),
  protocol: ifGiven(word, protocol),
  is_active: is_active ?? undefined,
  // A stored number goes back as it came.
  wait_time: id ? wait_time : (wait_time ?? 20),
  order: id ? order : (order ?? 0),
});

/** An e-mail or SIP address goes as it stands, a number or an id as its digits. */
const toParam = (action: EAutoAttendantAction, param: string) => {
  if (action === EAutoAttendantAction.VOICE_MAIL || param.includes('@')) return param;
  action satisfies
    | EAutoAttendantAction.REDIRECT_EXT_NUMBER
    | EAutoAttendantAction.REDIRECT_GROUP
    | EAutoAttendantAction.REDIRECT_MEMBER
    | EAutoAttendantAction.END_CALL;
  return toDialled(param);
};

const toExecute = ({ action, param, wait_time }: AutoAttendantExecute): ValueRecord => ({
  action: word(action),
  param: orNull((text: string) => str(toParam(action, text)), param),
  wait_time: orNull(num, wait_time),
});

const toRule = (rule: AutoAttendantRule): ValueRecord => ({
  id: ifGiven(num, rule.id),
  active: Boolean(rule.active),
  wait_time: rule.wait_time ?? 0,
  name: rule.name,
  call_internal: rule.call_internal,
  call_incoming: rule.call_incoming,
  voice_message_id: ifGiven(str, rule.voice_message_id),
  execute: rule.execute ? toExecute(rule.execute) : null,
  schedule: buildScheduleQuery(rule.schedule),
  notifications: rule.notifications?.length
    ? rule.notifications.map(({ action, param }) => ({ action: word(action), param }))
    : undefined,
});

/** Whether two rules do the same, whatever the server calls them. */
export const isSameRule = (one: AutoAttendantRule, other: AutoAttendantRule): boolean => {
  const toDeeds = ({ id: _, schedule, ...rule }: AutoAttendantRule) =>
    toRule({ ...rule, schedule: schedule && { ...schedule, id: undefined } });
  return isSame(toDeeds(one), toDeeds(other));
};

/** What the form of an employee can change. His groups are saved by a request of their own, his sign-in nowhere. */
type SavedField = Exclude<
  keyof Member,
  'id' | 'groups' | 'login' | 'password' | 'sip_access' | 'default_number_id'
>;

/** Every field as it is saved, in the order of the document. One that isn't known stays as it is. */
const toSaved = (member: Member): { [Name in SavedField]-?: Value } => ({
  name: member.name || undefined,
  extension: member.extension ?? undefined,
  email: member.email ?? undefined,
  role_id: member.role_id ?? undefined,
  mobile: member.mobile === null ? undefined : toSeven(toOnlyDigits(member.mobile)),
  department: member.department ?? undefined,
  position: member.position ?? undefined,
  subst_ani_abonent_id: member.subst_ani_abonent_id ?? null,
  numbers: member.numbers?.map(toNumber),
  dial_algorithm: ifGiven(word, member.dial_algorithm),
  auto_secretary: { rules: member.auto_secretary.rules.map(toRule) },
});

/** What a save changes of the stored employee. The rules go whole: the server replaces them as one. */
export const memberChanges = (member: Member, stored: Member): ValueRecord => {
  const saved = toSaved(member);
  const changed = changedFields<ValueRecord>(toSaved(stored), saved);
  return Object.fromEntries(
    Object.entries(saved).filter(([name, value]) => changed.includes(name) && value !== undefined),
  );
};
