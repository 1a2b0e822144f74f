/*
 * Turns whatever a failed save threw into one text for the user and a set of errors by form field.
 * Each entry of an error list is either a report on contacts already in use, which may mark phone
 * and email together, or a refusal with a code, which marks at most one field. The texts of the
 * entries are gathered in order and joined at the end.
 */
import type { Member } from '@/server/operations/models';
import type { TakenContacts } from '@/store/employees/employeeSaving';
import texts from '@/texts/catalogue';
import type { FieldError } from '@/texts/format';
import type { FieldErrors, FieldName } from './fields';

const { form } = texts.employees;
const { errorMessage, email: emailText } = texts.global;

/** What the server calls each field that it may refuse. */
const serverNames: Record<Exclude<FieldName, 'device' | 'groups'>, keyof Member> = {
  insideNumber: 'extension',
  email: 'email',
  phone: 'mobile',
  name: 'name',
  role: 'role_id',
  position: 'position',
  department: 'department',
};
const fieldNames = Object.keys(serverNames) as (keyof typeof serverNames)[];

const getReason = ({ errorCode }: FieldError) => {
  // A missing or non-numeric code becomes NaN, finds nothing in the three tables and ends at the
  // general message. The form's own wording comes before that of the API.
  const code = Number(errorCode);
  const { graphService, passwordErrorsCode } = texts.api;
  return (
    form.fieldErrors[code] ?? graphService.codesMessages[code] ?? passwordErrorsCode[code] ?? errorMessage
  );
};

const isTaken = (error: FieldError | TakenContacts): error is TakenContacts => error.errorField === 'unique';

function explainTaken({ data }: TakenContacts) {
  const { phone, email } = data.checkMemberContactsOnUnique;
  const isPhoneTaken = phone?.is_unique === false;
  const isEmailTaken = email?.is_unique === false;
  const fields = [isPhoneTaken && form.phoneNumber, isEmailTaken && emailText].filter(Boolean).join(', ');
  const owners = [...((isEmailTaken && email.members) || []), ...((isPhoneTaken && phone.members) || [])];
  // One person may own both the phone and the email, so equal names are told once.
  const names = [...new Set(owners.map(({ name }) => name))];
  return {
    text: form.notUnique(fields, names),
    errors: {
      phone: isPhoneTaken ? form.phoneTaken : undefined,
      email: isEmailTaken ? form.emailTaken : undefined,
    },
  };
}

interface Explanation {
  text: string;
  /** Which fields it is about. */
  errors: FieldErrors;
}

/** Says why the server refused an employee: one message, whatever it found wrong. */
export function explainFailure(error: unknown): Explanation {
  // A non-empty string is already a text to show and passes unchanged. Anything else that isn't a
  // filled list gives the general message and marks no field.
  if (!Array.isArray(error) || error.length === 0) {
    return { text: typeof error === 'string' && error ? error : errorMessage, errors: {} };
  }
  const reasons: string[] = [];
  let errors: FieldErrors = {};
  for (const each of error as (FieldError | TakenContacts)[]) {
    if (isTaken(each)) {
      const taken = explainTaken(each);
      reasons.push(taken.text);
      errors = { ...errors, ...taken.errors };
      continue;
    }
    const reason = getReason(each);
    reasons.push(reason);
    // The server's name is led back to the form's: 'extension' marks insideNumber. A field unknown
    // here still adds its reason to the text.
    const field = fieldNames.find((name) => serverNames[name] === each.errorField);
    if (field) errors[field] = reason;
  }
  // Two fields refused for the same reason give that reason once.
  return { text: [...new Set(reasons)].join(', '), errors };
}
