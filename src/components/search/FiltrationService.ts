/*
 * Finds the texts or records that match a pattern and returns copies with the matches wrapped in
 * marks, which the drawing functions later split and colour. A search comes in through `next`,
 * runs through `filtrationChange` and leaves by the observable; `filtrationChange` can also be
 * called directly. The list has to be set and the observable subscribed before a search is sent,
 * since the subject replays nothing.
 */
import { distinctUntilChanged, map, type Observable, Subject } from 'rxjs';
import { clearMarks, setMarkToString } from '@/texts/format';
import { drawMarks, drawPiece } from './markedText';

type Row = Record<string, unknown>;

/** Where a record keeps a list of its own, and which texts of its elements are searched. */
interface InsideFields {
  arrayName: string;
  keys: readonly string[];
}

/**
 * Empty values such as null, undefined or 0 become an empty text.
 */
const mark = (value: unknown, everyMatch: RegExp) =>
  value ? String(value).replace(everyMatch, setMarkToString) : '';

/**
 * `match` must not carry the `g` flag: `test` would then remember its last position and skip
 * matches in later rows.
 */
const hasMatch = (row: Row, fields: readonly string[], match: RegExp) =>
  fields.some((field) => row[field] && match.test(String(row[field])));

/**
 * Works on a copy, so the source list stays unmarked for the next search. A listed field that the
 * row lacks is added as an empty text.
 */
const markFields = (row: Row, fields: readonly string[], everyMatch: RegExp): Row => ({
  ...row,
  ...Object.fromEntries(fields.map((field) => [field, mark(row[field], everyMatch)])),
});

/** Searches a list and marks what it finds. The search text is a pattern: escape what a user has typed. */
export class FiltrationService<T extends string | object> {
  static readonly markTextInclusion = drawMarks;
  /**
   * Takes two arguments on purpose: `map` passes the array as a third, which `drawPiece` would
   * take for the colour.
   */
  static readonly markTextInclusionMapItem = (piece: string, index: number) => drawPiece(piece, index);
  static readonly clearMarkTextInclusion = clearMarks;

  readonly setMarkToString = setMarkToString;
  private readonly serviceSubject = new Subject<string | undefined>();

  constructor(
    private notFilteredList?: readonly T[],
    private readonly fields: readonly string[] = [],
    private readonly insideFields?: InsideFields,
    /** Also keeps a record whose own fields match, though nothing in its list does. */
    private readonly searchInFields = false,
  ) {}

  /**
   * Emits nothing by itself; results from the new list come with the next search that differs from
   * the last.
   */
  setArray = (list?: readonly T[]) => {
    this.notFilteredList = list;
  };

  /**
   * A search without a list stops here, before `distinctUntilChanged` sees it, so the same text
   * still works once the list is set.
   */
  next = (search?: string) => {
    if (this.notFilteredList) this.serviceSubject.next(search);
  };

  /** Gives nothing for an empty search: the screen shows its whole list then. */
  getFilteredArray = (): Observable<T[]> =>
    this.serviceSubject.pipe(
      distinctUntilChanged(),
      map((search) => {
        // A half-typed pattern such as `(` makes `RegExp` throw. Caught inside `map`, it costs one
        // result; outside, it would end the stream.
        try {
          return search ? this.filtrationChange(search) : [];
        } catch {
          return [];
        }
      }),
    );

  filtrationChange = (search: string): T[] => {
    const match = new RegExp(search, 'i');
    const everyMatch = new RegExp(search, 'gi');
    const list = this.notFilteredList ?? [];
    // No fields means a list of plain texts. This comes first, so `insideFields` works only
    // together with at least one field.
    if (!this.fields.length) {
      return (list as readonly string[])
        .filter((text) => match.test(text))
        .map((text) => mark(text, everyMatch)) as T[];
    }
    const rows = list as unknown as readonly Row[];
    const found = this.insideFields?.keys.length
      ? this.nestedFiltration(rows, this.insideFields, match, everyMatch)
      : this.objectFiltration(rows, this.fields, match, everyMatch);
    return found as T[];
  };

  objectFiltration = (
    rows: readonly Row[],
    fields: readonly string[],
    match: RegExp,
    everyMatch: RegExp,
  ): Row[] =>
    rows.filter((row) => hasMatch(row, fields, match)).map((row) => markFields(row, fields, everyMatch));

  private nestedFiltration(
    rows: readonly Row[],
    { arrayName, keys }: InsideFields,
    match: RegExp,
    everyMatch: RegExp,
  ): Row[] {
    return rows.flatMap((row) => {
      // Only matching elements stay: `499` keeps 4992 and drops 4951. A record without a list
      // counts as having an empty one.
      const inside = this.objectFiltration((row[arrayName] ?? []) as Row[], keys, match, everyMatch);
      if (inside.length) return [{ ...row, [arrayName]: inside }];
      if (!this.searchInFields || !hasMatch(row, this.fields, match)) return [];
      // Only the fields that match are rewritten, so a null in another field stays null; the
      // record's own list stays whole.
      const matching = this.fields.filter((field) => hasMatch(row, [field], match));
      return [markFields(row, matching, everyMatch)];
    });
  }
}
