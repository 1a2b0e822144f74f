import type { EditedMember, UpdateEmployeeRequest } from '@/store/employees/actions';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { toOnlyDigits } from '@/texts/format';
import { field, ifGiven, mutation, num, orNull, str, type ValueRecord, word } from './document';
import {
  type AutoAttendantExecute,
  type AutoAttendantRule,
  EAutoAttendantAction,
  type Member,
  type MemberNumber,
  noRecallNumberAbonentId,
} from './models';
import { buildScheduleQuery } from './schedule';
import { OUTCOME_BY_FIELD } from './selections';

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

const NUMBER_FIELDS = ['id', 'number', 'protocol', 'is_active', 'wait_time', 'order'] as const;

const isSameList = (numbers: MemberNumber[], others: MemberNumber[] = []) =>
  numbers.length === others.length &&
  numbers.every((number, index) => NUMBER_FIELDS.every((name) => number[name] === others[index]?.[name]));

const toNumber = ({ id, number, protocol, is_active, wait_time, order }: MemberNumber): ValueRecord => ({
  id: ifGiven(num, id),
  number: ifGiven((text: string) => (protocol === EProtocol.PROTOCOL_PHONE ? toDialled(text) : text), number),
  protocol: ifGiven(word, protocol),
  is_active: is_active ?? undefined,
  wait_time: wait_time ?? 20,
  order: order ?? 0,
});

/** An e-mail address goes as it was typed, a number or an id as its digits. */
const toParam = (action: EAutoAttendantAction, param: string) => {
  if (action === EAutoAttendantAction.VOICE_MAIL) return param;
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
  execute: toExecute(rule.execute),
  schedule: buildScheduleQuery(rule.schedule),
  notifications: rule.notifications?.length
    ? rule.notifications.map(({ action, param }) => ({ action: word(action), param }))
    : undefined,
});

/** Only what changed; the rules always go whole, since the server replaces them as one. */
const toChanges = (member: EditedMember, oldMember: Member, productId: string): ValueRecord => {
  const changed = (
    name: 'name' | 'extension' | 'email' | 'role_id' | 'mobile' | 'department' | 'position',
  ) => (typeof member[name] === 'string' && member[name] !== oldMember[name] ? member[name] : undefined);
  const mobile = changed('mobile');
  const recallNumber = member.selectedRecallNumber;
  const isNewRecallNumber =
    recallNumber && recallNumber.abonent_id !== String(oldMember.subst_ani_abonent_id ?? '');
  const isNewDevice = member.device && member.device.type !== oldMember.dial_algorithm;
  const isNewSignIn = Boolean(member.password && member.login);
  const rules = member.auto_secretary?.rules;
  return {
    name: changed('name') || undefined,
    extension: changed('extension'),
    email: changed('email'),
    role_id: changed('role_id'),
    mobile: mobile === undefined ? undefined : toOnlyDigits(mobile),
    department: changed('department'),
    position: changed('position'),
    subst_ani_abonent_id: isNewRecallNumber ? toRecallNumber(recallNumber.abonent_id) : undefined,
    numbers:
      member.numbers && !isSameList(member.numbers, oldMember.numbers ?? [])
        ? member.numbers.map(toNumber)
        : undefined,
    dial_algorithm: isNewDevice ? word(member.device?.type) : undefined,
    login: isNewSignIn ? toOwnLogin(member.login, productId) : undefined,
    password: isNewSignIn ? member.password : undefined,
    auto_secretary: rules?.length ? { rules: rules.map(toRule) } : undefined,
  };
};

export const updateEmployeeQuery = (
  { member, oldMember }: Pick<UpdateEmployeeRequest, 'member' | 'oldMember'>,
  productId: string,
) =>
  mutation(
    field(
      'memberUpdate',
      {
        product_id: num(productId),
        member_id: num(member.id),
        params: toChanges(member, oldMember, productId),
      },
      `${OUTCOME_BY_FIELD} member { id }`,
    ),
  );
