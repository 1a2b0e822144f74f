import { EInputAdditionalType, type FieldRules, type FormValue, type VeltoFormField } from './types';

export type FormValues = Readonly<Record<string, FormValue>>;

export const getCheckboxKey = (id: string) => `${EInputAdditionalType.optionalInputWithCheckbox}${id}`;

export const isTicked = (values: FormValues, id: string) => Boolean(Number(values[getCheckboxKey(id)]));

/** A text of blanks alone says nothing. */
export const isMissing = (value: FormValue) => !(typeof value === 'string' ? value.trim() : value);

export const isValid = ({ required, minLength = 0, pattern, validate }: FieldRules, value: FormValue) => {
  const text = typeof value === 'string' && !isMissing(value) ? value : '';
  if (required && isMissing(value)) return false;
  if (text && (text.length < minLength || (pattern && text.search(pattern) < 0))) return false;
  return !validate || validate(value) === true;
};

/** Every key that the form knows, with its rules. A list that comes later brings no new ones. */
export const registerRules = (list: readonly VeltoFormField[]): Readonly<Record<string, FieldRules>> =>
  Object.fromEntries(
    list.flatMap(({ id, type, required, minLength, pattern, validate }) => [
      [id, { required, minLength, pattern, validate }],
      ...(type === EInputAdditionalType.optionalInputWithCheckbox ? [[getCheckboxKey(id), {}]] : []),
    ]),
  );

/** Whether a value is missing that holds the button back: optional ones do so only while ticked. */
export const hasGaps = (keys: readonly string[], values: FormValues) =>
  keys.some((key) => (!/optional/i.test(key) || isTicked(values, key)) && isMissing(values[key]));

/** What a read-only form stores: the declared texts as their masks show them. */
export const getDeclaredValues = (list: readonly VeltoFormField[]): FormValues =>
  Object.fromEntries(
    list
      .filter(({ type }) => !type || type === EInputAdditionalType.optionalInputWithCheckbox)
      .map(({ id, value = '', getPattern }) => [id, getPattern?.(value, '') ?? value]),
  );
