import texts from '../catalogue';

const { codes, codesMessages } = texts.api.graphService;

/** What the server found wrong in the fields of a form. */
export interface FieldError {
  errorField?: string | null;
  errorCode?: number | string | null;
}

const LABEL = '[A-Za-z0-9](?:[A-Za-z0-9-]*[A-Za-z0-9])?';
const SIP_USER = "[A-Za-z0-9`!#$%&'*+\\\\=?^_{|}~-]+";
const SIP_ADDRESS = new RegExp(`^(?:sip:)?${SIP_USER}(?:\\.${SIP_USER})*@(?:${LABEL}\\.)+${LABEL}$`);
/** A domain may be written in the letters of any script, an ending of Latin letters also as "xn--…". */
const EMAIL =
  /^[A-Za-z0-9_.+-]+@(?:\[(?:[0-9]{1,3}\.){3}|(?:[\p{L}\p{M}\p{N}-]+\.)+)(?:[\p{L}\p{M}]{2,63}|xn--[A-Za-z0-9-]{1,59}|[0-9]{1,3})\]?$/u;
const MOBILE_NUMBER = /^(?:\+79|79|89)[0-9]{1,14}$/;

export const datePattern = /^\d{2}\.\d{2}\.\d{4}$/;
export const postalPattern = /^\d{3}-\d{3}$/;
export const onlyDigitsPattern = /^\d$/;

export const sipNumberCheck = (value?: string | null): boolean =>
  Boolean(value?.includes('@')) && SIP_ADDRESS.test(value as string);

export const checkDigitsOnly = (value: unknown): boolean => typeof value === 'string' && /^\d+$/.test(value);

export const checkStartsWithPlus = (value: string): boolean => value.startsWith('+');
export const plusPhoneCheck = checkStartsWithPlus;

/** Tells a wrong address. An empty one is not wrong: the field may be optional. */
export const emailCheck = <T extends string | null | undefined>(value: T): boolean | T =>
  value ? !EMAIL.test(value) : value;

/** Tells a SIP address that calls can be sent to, or be recorded by. One with "sip:" before it is none. */
export const sipTargetCheck = (value?: string | null): boolean => sipNumberCheck(value) && !emailCheck(value);

/** Tells whether the text holds something like an address. */
export const validateEmail = (value: string): boolean => /\S+@\S+\.\S+/.test(value);

/** Tells a number that is no Russian mobile one. */
export const emailPhone = (value: string): boolean => !MOBILE_NUMBER.test(value);

const hasError = (field: string, errors: unknown, expected: readonly number[]) =>
  Array.isArray(errors) &&
  errors.some(
    ({ errorField, errorCode }: FieldError) => errorField === field && expected.includes(Number(errorCode)),
  );

export const checkIsUniqField = (field: string, errors: unknown): boolean =>
  !hasError(field, errors, [codes.notUniq, codes.aniAlreadyExists]);

export const checkIsValidField = (field: string, errors: unknown): boolean =>
  !hasError(field, errors, [codes.notValid, codes.notValidEmail]);

export function findPhoneErrorMessage(field: string, errors: unknown): string | undefined {
  if (!Array.isArray(errors)) return undefined;
  const error: FieldError | undefined = errors.find(({ errorField }: FieldError) => errorField === field);
  return error && codesMessages[Number(error.errorCode)];
}
