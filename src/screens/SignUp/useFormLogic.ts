/*
 * Keeps the fields of an application with their errors, and decides when an error may be seen.
 * Each change is cleaned and checked by the rule of its field, and the error is stored at once but
 * shown only after the field has been marked as left. Each call of the hook has its own state, so
 * two forms do not mix.
 */
import { useState } from 'react';
import texts from '@/texts/catalogue';
import { emailCheck, getIssued, getPhoneNumberFormatted, typePhone } from '@/texts/format';

export type FieldName = 'fullNamePhys' | 'fullNameJur' | 'companyName' | 'mobile' | 'email';
type FieldTexts = Readonly<Record<FieldName, string>>;

const { nameValidateMessagePhys, nameValidateMessageJur, companyValidateMessage, emailValidateMessage } =
  texts.signUpInitScreen;

/** "+7 999 123-45-67". */
const PHONE_LENGTH = 16;
const PHONE_DIGITS = 11;
const SHORTEST_NAME = 3;

/** The operator's register of customers takes the same characters as that of passports, of a person no digits. */
const cleanName = (text: string) => getIssued(text).replace(/[\d_]/g, '');
/**
 * Whatever the formatting returns is cut to the length of a full number.
 */
const maskPhone = (text: string, before: string) =>
  getPhoneNumberFormatted(typePhone(before, text, PHONE_DIGITS), true).slice(0, PHONE_LENGTH);

interface FieldRule {
  clean?: (text: string, before: string) => string;
  isWrong: (value: string) => boolean;
  message: string;
}

/**
 * Blanks at the ends do not count: "Al " has three characters but only two after trimming, and is
 * too short.
 */
const isShort = (name: string) => name.trim().length < SHORTEST_NAME;

const rules: Record<FieldName, FieldRule> = {
  fullNamePhys: { clean: cleanName, isWrong: isShort, message: nameValidateMessagePhys },
  fullNameJur: { clean: cleanName, isWrong: isShort, message: nameValidateMessageJur },
  companyName: { clean: getIssued, isWrong: (name) => !name.trim(), message: companyValidateMessage },
  mobile: {
    clean: maskPhone,
    // A number with a plus needs 16 characters, as "+7 999 123-45-67" has; without it 15 are
    // enough, as in "8 999 123-45-67".
    isWrong: (phone) => phone.length < (phone.startsWith('+') ? PHONE_LENGTH : PHONE_LENGTH - 1),
    message: texts.global.wrongFormatNumberRu,
  },
  email: { isWrong: (email) => Boolean(email && emailCheck(email)), message: emailValidateMessage },
};

/**
 * An empty email breaks no rule above, so it is this list that keeps the form from being sent
 * without one.
 */
const required = {
  individuals: ['fullNamePhys', 'mobile', 'email'],
  entities: ['fullNameJur', 'companyName', 'mobile', 'email'],
} as const satisfies Record<string, readonly FieldName[]>;

/**
 * Starts both the values and the errors. Sharing one object is harmless, since the setters copy it
 * and never write into it.
 */
const empty: FieldTexts = { fullNamePhys: '', fullNameJur: '', companyName: '', mobile: '', email: '' };

/** What somebody types into an application, and what is wrong with it. */
export function useFormLogic() {
  const [form, setForm] = useState(empty);
  const [validationErrors, setValidationErrors] = useState(empty);
  // The fields whose errors may be shown. A field is added once and stays, so later mistakes in it
  // appear while typing.
  const [left, setLeft] = useState<readonly FieldName[]>([]);

  const showErrorOf = (field: FieldName) =>
    setLeft((before) => (before.includes(field) ? before : [...before, field]));
  const setErrorText = (field: FieldName, text: string) =>
    setValidationErrors((before) => ({ ...before, [field]: text }));

  return {
    state: { form, validationErrors },
    onChange: (field: FieldName) => (text: string) => {
      const { clean, isWrong, message } = rules[field];
      const value = clean ? clean(text, form[field]) : text;
      setForm((before) => ({ ...before, [field]: value }));
      setErrorText(field, isWrong(value) ? message : '');
    },
    // Untouched fields have no error yet, so the errors alone would pass a blank form; the second
    // test demands the values.
    isValid: (kind: keyof typeof required) =>
      Object.values(validationErrors).every((error) => !error) &&
      required[kind].every((field) => form[field]),
    /** Nobody is told of a mistake in a field that he is still filling in. */
    setShowErrors: (field: FieldName) => () => showErrorOf(field),
    // For a refusal that the rules cannot foresee. It shows at once and lasts until the next
    // change of the field, when onChange puts its own verdict in its place.
    setError: (field: FieldName, text: string) => {
      setErrorText(field, text);
      showErrorOf(field);
    },
    getShownError: (field: FieldName) => (left.includes(field) ? validationErrors[field] : ''),
  };
}

export type FormLogic = ReturnType<typeof useFormLogic>;
