/** A value in the form in which it stands in a document. Only the functions below make one. */
export class Written {
  constructor(readonly text: string) {}
}

/** What a document takes: texts become strings, numbers numbers; what is undefined is left out. */
export type Value = Written | string | number | boolean | null | undefined | readonly Value[] | ValueRecord;

export interface ValueRecord {
  readonly [name: string]: Value;
}

type Text = string | number;

const NUMERAL = /^-?(0|[1-9]\d*)(\.\d+)?([eE][+-]?\d+)?$/;
const NAME = /^[_A-Za-z]\w*$/;

// A name cut in the middle of an emoji would make the whole document unreadable.
const HALF_CHARACTERS = /[\uD800-\uDFFF]/gu;

// JSON escapes a text exactly as GraphQL reads it.
export const str = (value: Text): Written =>
  new Written(JSON.stringify(String(value).replace(HALF_CHARACTERS, '\uFFFD')));

const NULL = new Written('null');

/** Unquoted when it is what it should be; else harmless and for the server to refuse. */
const bare =
  (...forms: RegExp[]) =>
  (value: Text | null | undefined): Written => {
    if (value === undefined || value === null || Number.isNaN(value)) {
      return NULL;
    }
    const text = String(value);
    return forms.some((form) => form.test(text)) ? new Written(text) : str(text);
  };

/** A number, also one held as text. */
export const num = bare(NUMERAL);

/** A name of an enumeration. */
export const word = bare(NAME);

/** What the server names now by a word, now by a number. */
export const literal = bare(NAME, NUMERAL);

export const bool = (value: boolean): Written => new Written(String(value));

/** The words by which the server takes some flags. */
export const yesNo = (value: boolean): Written => word(value ? 'yes' : 'no');

const isBlank = (line: string | undefined) => !line?.trim();

/** A longer text, in the form that keeps its lines; where that form would change it, an ordinary string. */
export const block = (value: string): Written => {
  const [first, ...others] = value.split('\n');
  const lines = others.filter((line) => !isBlank(line));
  const isUnchanged =
    value === '' ||
    (!isBlank(first) &&
      (others.length === 0 || !isBlank(others.at(-1))) &&
      (lines.length === 0 || lines.some((line) => !/^[ \t]/.test(line))) &&
      // biome-ignore lint/suspicious/noControlCharactersInRegex: those are the ones a block can't hold
      !/[\0-\x08\x0B-\x1F]/.test(value) &&
      value.search(HALF_CHARACTERS) < 0);
  return isUnchanged ? new Written(`"""${value.replaceAll('"""', '\\"""')}\n  """`) : str(value);
};

/** A list of one kind, such as `listOf(num, ids)`. */
export const listOf = <T>(write: (value: T) => Written, values: readonly T[]): Written =>
  new Written(`[${values.map((value) => write(value).text).join(', ')}]`);

export const orNull = <T>(write: (value: T) => Written, value: T | null | undefined): Written =>
  value ? write(value) : NULL;

/** Leaves the argument out when there is nothing to send. */
export const ifGiven = <T, V extends Value>(write: (value: T) => V, value: T | null | undefined) =>
  value ? write(value) : undefined;

const toPairs = (values: ValueRecord): string =>
  Object.entries(values)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}: ${toText(value)}`)
    .join(', ');

const isList = (value: Value): value is readonly Value[] => Array.isArray(value);

const toText = (value: Value): string => {
  if (value instanceof Written) {
    return value.text;
  }
  if (typeof value === 'string') {
    return str(value).text;
  }
  if (typeof value === 'number') {
    return num(value).text;
  }
  if (isList(value)) {
    return `[${value.map(toText).join(', ')}]`;
  }
  return value && typeof value === 'object' ? `{${toPairs(value)}}` : String(value);
};

/** One field with its arguments and, for a record, the fields wanted of it. */
export const field = (name: string, args: ValueRecord = {}, selection = ''): string => {
  const pairs = toPairs(args);
  return `${name}${pairs && `(${pairs})`}${selection && ` { ${selection} }`}`;
};

/**
 * Asks for each field of a record, with what is wanted of it if it is a record itself. Given the record's type, the compiler
 * misses those that nobody asks for: they would stay empty without a word.
 */
export const selectionOf = (wanted: Readonly<Record<string, string>>): string =>
  Object.entries(wanted)
    .map(([name, selection]) => field(name, {}, selection))
    .join(' ');

export const query = (...fields: string[]): string => `{ ${fields.join(' ')} }`;

export const mutation = (...fields: string[]): string => `mutation { ${fields.join(' ')} }`;

/** A document whose values travel beside it, as files have to. */
export const withVariables = (
  kind: 'query' | 'mutation',
  name: string,
  types: Readonly<Record<string, string>>,
  selection: string,
): string => {
  const declared = Object.entries(types).map(([variable, type]) => `$${variable}: ${type}`);
  const passed = Object.keys(types).map((variable) => `${variable}: $${variable}`);
  return `${kind} ${name}(${declared.join(', ')}) { ${name}(${passed.join(', ')}) { ${selection} } }`;
};

/** Asks for a report; its result is fetched with the hash that comes back. */
export const cycle = (name: string, args: Readonly<Record<string, Written | undefined>>): string =>
  query(field(name, args, 'hash status'));

export const isMutation = (document: string): boolean => document.startsWith('mutation');

/** One document that asks for everything that the given queries ask for. */
export const mergeDocuments = (queries: readonly string[]): string =>
  query(...queries.map((text) => text.replace(/^\s*(?:query\b)?\s*\{([\s\S]*)\}\s*$/, '$1').trim()));

/** The name under which the first answer to a document comes back. */
export const rootFieldOf = (document: string): string => /\{\s*(\w+)/.exec(document)?.[1] ?? '';
