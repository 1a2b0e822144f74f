import { isRobotRole, type Member, type MemberGroup, type Role } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { NewEmployeeDevice } from '@/texts/enums/dialOptions';
import { emailCheck, toOnlyDigits } from '@/texts/format';
import { isRussianNumber } from '@/texts/format/russianNumber';

/** What the user has filled in. */
export interface EmployeeFields {
  name: string;
  /** The internal number. */
  insideNumber: string;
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

export const toFields = (member?: Member, group?: MemberGroup): EmployeeFields => ({
  name: member?.name ?? '',
  insideNumber: member?.extension ?? '',
  phone: member?.mobile ?? '',
  groups: group ? [group] : (member?.groups ?? []),
  email: member?.email ?? '',
  position: member?.position ?? '',
  department: member?.department ?? '',
});

/** Counts digits alone: a number may be pasted with any signs between them. A longer one can still be cut. */
export const takesPhone = (typed: string, phone: string) =>
  toOnlyDigits(typed).length <= Math.max(PHONE_DIGITS, toOnlyDigits(phone).length);

/** Checked as soon as the field is left. */
export const getPhoneError = (phone: string) =>
  toOnlyDigits(phone).length < PHONE_DIGITS
    ? `${formTitle.phone} - ${lengthValidationMessageMin(PHONE_DIGITS).toLowerCase()}`
    : undefined;

export const getEmailError = (email: string) => (emailCheck(email) ? wrongFormatEmail : undefined);

function getSavedPhoneError({ phone, role }: EmployeeFields) {
  if (isRobotRole(role?.id) || isRussianNumber(phone)) return undefined;
  return phone ? form.wrong(formTitle.phone) : form.notFilled(formTitle.phone);
}

/** Checked before saving. What the server said of the other fields stays until they change. */
export const validate = (fields: EmployeeFields, errors: FieldErrors, isCreation: boolean): FieldErrors => ({
  ...errors,
  name: fields.name.trim() ? undefined : form.notFilled(nameText),
  role: fields.role ? undefined : form.notFilled(formTitle.role),
  insideNumber: fields.insideNumber ? undefined : form.notFilled(formTitle.internalNumber),
  device: isCreation && !fields.device ? form.notFilled(form.deviceField) : undefined,
  phone: getSavedPhoneError(fields),
});

export const getErrorTexts = (errors: FieldErrors) => Object.values(errors).filter((text) => Boolean(text));
