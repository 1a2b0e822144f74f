/*
 * Builds checks for server answers out of small rules. A rule returns undefined when the value
 * fits, or else a failure; record and list call their inner rules with a longer path, so an error
 * can name a spot such as products[1].id. Nothing is converted on the way: a number that came as
 * text is accepted and remains text for whoever reads the answer next.
 */
import type { ContractError, ResponseContract } from '../requestOptions';

/** Judges one value. A rule by itself lets the value be missing, which the server also writes as null. */
export type Rule = (value: unknown, path: string) => ContractError | undefined;

const failure = (path: string, rule: string): ContractError => ({
  message: `${path || 'answer'} ${rule}`,
  path,
});

const isMissing = (value: unknown) => value === undefined || value === null;

const plain =
  (kind: string, fits: (value: unknown) => boolean): Rule =>
  (value, path) =>
    isMissing(value) || fits(value) ? undefined : failure(path, `must be a ${kind}`);

export const text = plain('text', (value) => typeof value === 'string' || typeof value === 'number');

/**
 * Number(' ') is 0, so blank text has to be refused before the conversion. '-1.5' passes, while
 * NaN and infinite numbers don't.
 */
export const number = plain('number', (value) =>
  typeof value === 'string' ? value.trim() !== '' && !Number.isNaN(Number(value)) : Number.isFinite(value),
);

export const boolean = plain(
  'boolean',
  (value) => typeof value === 'boolean' || value === 'true' || value === 'false',
);

/**
 * Empty text is refused here because the text rule would accept it. Zero and false aren't missing
 * and go on to the inner rule.
 */
export const required =
  (rule: Rule): Rule =>
  (value, path) =>
    isMissing(value) || value === '' ? failure(path, 'is required') : rule(value, path);

/** A missing record is judged as one that lacks all its fields. */
export const record =
  (fields: Readonly<Record<string, Rule>>): Rule =>
  (value, path) => {
    const given = value ?? {};
    if (typeof given !== 'object' || Array.isArray(given)) {
      return failure(path, 'must be a record');
    }
    const members = given as Record<string, unknown>;
    // Only listed fields are visited, so extra ones pass unnoticed. When several are wrong, the
    // first in the order of the fields is reported.
    return Object.entries(fields)
      .map(([name, rule]) => rule(members[name], path ? `${path}.${name}` : name))
      .find(Boolean);
  };

export const list =
  (rule: Rule, { min = 0 } = {}): Rule =>
  (value, path) => {
    // A missing list passes even when min is above zero; wrap the rule in required to refuse it.
    if (isMissing(value)) {
      return undefined;
    }
    if (!Array.isArray(value)) {
      return failure(path, 'must be a list');
    }
    return value.length < min
      ? failure(path, `must hold at least ${min}`)
      : value.map((item, index) => rule(item, `${path}[${index}]`)).find(Boolean);
  };

export const contract = (fields: Readonly<Record<string, Rule>>): ResponseContract => {
  const judge = record(fields);
  return { validate: (value) => judge(value, '') };
};

/** What changing operations answer beside their own fields. */
export const outcome = { status: required(number), details: list(text) };

export const errorFields = list(record({ errorCode: number, errorField: text }));
