import { isRobotRole, type Member, type MemberGroup, type Role } from '@/server/operations/models';
import { findRole } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { NewEmployeeDevice } from '@/texts/enums/dialOptions';
import {
  emailCheck,
  getPhoneNumberFormatted,
  maskKnownNumber,
  toOnlyDigits,
  toSeven,
  typePhone,
} from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';

/** What the user has filled in. */
export interface EmployeeFields {
  name: string;
  /** The internal number. */
  insideNumber: string;
  /** As its field shows it. */
  phone: string;
  /** Where a new employee receives calls. */
  device?: NewEmployeeDevice;
  role?: Role;
  groups: readonly MemberGroup[];
  email: string;
  position: string;
  department: string;
}

export type FieldName = keyof EmployeeFields;
/** What is wrong with each of them. */
export type FieldErrors = Partial<Record<FieldName, string>>;

const { form, newEmployee } = texts.employees;
const { formTitle } = newEmployee;
const { lengthValidationMessageMin, wrongFormatEmail, name: nameText } = texts.global;
const PHONE_DIGITS = 11;
const EXTENSION_DIGITS = 7;

/** What the form holds when it opens. A role is known by its id as soon as the roles are there. */
export const toFields = (roles: readonly Role[], member?: Member, group?: MemberGroup): EmployeeFields => ({
  name: member?.name ?? '',
  insideNumber: member?.extension ?? '',
  phone: maskKnownNumber(member?.mobile ?? ''),
  role: findRole(roles, member?.role_id),
  groups: group ? [group] : (member?.groups ?? []),
  email: member?.email ?? '',
  position: member?.position ?? '',
  department: member?.department ?? '',
});

/** What the phone's field shows after a change. */
export const typeMobile = (shown: string, typed: string) =>
  getPhoneNumberFormatted(typePhone(shown, typed, PHONE_DIGITS), true);

export const typeExtension = (shown: string, typed: string) =>
  toOnlyDigits(typePhone(shown, typed, EXTENSION_DIGITS)).replace(/^0+/, '');

export const toMobile = (phone: string) => toSeven(toOnlyDigits(phone));

/** What each field is in the employee's record. The device of one who exists is changed elsewhere. */
const written: { [Name in Exclude<FieldName, 'device'>]: (fields: EmployeeFields) => Partial<Member> } = {
  name: ({ name }) => ({ name: name.trim() }),
  insideNumber: ({ insideNumber }) => ({ extension: insideNumber }),
  phone: ({ phone }) => ({ mobile: toMobile(phone) }),
  role: ({ role }) => ({ role_id: role?.id }),
  groups: ({ groups }) => ({ groups: [...groups] }),
  email: ({ email }) => ({ email }),
  position: ({ position }) => ({ position }),
  department: ({ department }) => ({ department }),
};

/** The employee with those fields that were changed. */
export const withFields = (member: Member, fields: EmployeeFields, changed: readonly FieldName[]): Member =>
  Object.assign({}, member, ...changed.map((name) => name !== 'device' && written[name](fields)));

type Check = (fields: EmployeeFields) => string | undefined;

/** What is checked as soon as a field is left. */
const leavingChecks: Record<'phone' | 'email', Check> = {
  phone: ({ phone }) =>
    toOnlyDigits(phone).length < PHONE_DIGITS
      ? `${formTitle.phone} - ${lengthValidationMessageMin(PHONE_DIGITS).toLowerCase()}`
      : undefined,
  email: ({ email }) => (emailCheck(email) ? wrongFormatEmail : undefined),
};
export type CheckedField = keyof typeof leavingChecks;

/** What is checked before saving. */
const savingChecks: readonly [FieldName, Check][] = [
  ['name', ({ name }) => (name.trim() ? undefined : form.notFilled(nameText))],
  ['role', ({ role }) => (role ? undefined : form.notFilled(formTitle.role))],
  ['insideNumber', (fields) => (fields.insideNumber ? undefined : form.notFilled(formTitle.internalNumber))],
  ['device', ({ device }) => (device ? undefined : form.notFilled(form.deviceField))],
  [
    'phone',
    ({ phone, role }) => {
      if (isRobotRole(role?.id) || isRussianNumber(phone)) return undefined;
      return phone ? form.wrong(formTitle.phone) : form.notFilled(formTitle.phone);
    },
  ],
];

/** Of a new employee all fields are judged, of another those that were changed. */
type IsJudged = (name: FieldName) => boolean;

export const checkLeft = (name: CheckedField, fields: EmployeeFields, isJudged: IsJudged): FieldErrors => ({
  [name]: isJudged(name) ? leavingChecks[name](fields) : undefined,
});

export const checkAll = (fields: EmployeeFields, isJudged: IsJudged): FieldErrors =>
  Object.fromEntries(savingChecks.map(([name, check]) => [name, isJudged(name) ? check(fields) : undefined]));
