/*
 * Checks the document writers by reading their output back: a document is built, then its
 * arguments, kinds or root fields are taken out and compared with what went in. Most expectations
 * therefore concern meaning and not exact spelling, so a writer may change its quoting as long as
 * the value survives.
 */
import { Kind } from 'graphql';
import { describe, expect, test } from 'vitest';
import { argumentsOf, kindsOf, rootFieldsOf } from '@/testing/argumentsOf';
import {
  block,
  cycle,
  field,
  listOf,
  literal,
  mergeDocuments,
  mutation,
  num,
  orNull,
  query,
  rootFieldOf,
  str,
  type Value,
  withVariables,
  word,
} from './document';

const sent = (value: Value) => argumentsOf(query(field('save', { value }, 'status'))).value;

describe('what a user types reaches the server as typed', () => {
  test.each([
    'Отдел "А"\\\n}',
    '") { status } drop(id: "1',
    '"""',
    'ends with a quote"',
    'ends with a backslash\\',
    'typed \\""" already',
    '  first\n    second\n  third',
    '\n\nblank lines around\n\n',
    'Windows\r\nlines\tand \u0001 control',
    '😀 # not a comment $name',
    '',
  ])('%j', (text) => {
    // The same text goes through three routes: a plain string, block, and a list nested in a
    // record. Block strings drop blank lines at their edges and shared indentation, so for such
    // texts block has to fall back to an ordinary string.
    expect(sent(text)).toBe(text);
    expect(sent(block(text))).toBe(text);
    expect(sent({ deep: [text] })).toEqual({ deep: [text] });
  });

  // Only an unpaired half is replaced; the whole emoji in the cases above has to come through
  // intact.
  test('half of a cut emoji does not spoil the document', () => {
    expect(sent('Отдел \ud83d')).toBe('Отдел \ufffd');
  });

  // Written bare, this text would close the argument list and add drop as a second root field.
  // Fitting no bare form, it has to end up as one quoted argument.
  test('a bare value that is none stays harmless', () => {
    const attack = '1) { status } drop(id: 1';
    for (const write of [num, word, literal]) {
      const document = query(field('save', { value: write(attack) }, 'status'));
      expect(rootFieldsOf(document)).toEqual(['save']);
      expect(argumentsOf(document).value).toBe(attack);
    }
  });
});

// The id and the title hold the same digits and differ only in the writer. An undefined value is
// left out when passed plainly, but becomes null when passed through num.
test('values stand in the form of their kind', () => {
  const document = mutation(
    field('save', {
      id: num('400100001'),
      title: '400100001',
      price: 0.5,
      day: word('MON'),
      plan: literal('virtual'),
      reason: literal(12),
      ids: listOf(num, ['7', 9]),
      none: orNull(num, undefined),
      missing: num(undefined),
      noNumber: num(Number.NaN),
      leftOut: undefined,
      active: false,
    }),
  );
  expect(kindsOf(document)).toEqual({
    id: Kind.INT,
    title: Kind.STRING,
    price: Kind.FLOAT,
    day: Kind.ENUM,
    plan: Kind.ENUM,
    reason: Kind.INT,
    ids: Kind.LIST,
    none: Kind.NULL,
    missing: Kind.NULL,
    noNumber: Kind.NULL,
    active: Kind.BOOLEAN,
  });
  expect(argumentsOf(document).ids).toEqual([7, 9]);
});

// The last text holds braces of its own, so merging may strip only the outermost pair of each
// query.
test('queries merge into one document, whatever form they have', () => {
  const merged = mergeDocuments(['query{ a { x } }', '{b}', query(field('c', { text: '} query {' }, 'x'))]);
  expect(rootFieldsOf(merged)).toEqual(['a', 'b', 'c']);
});

// The name is sought behind the first opening brace, which skips the operation's own name and
// variables. Braces inside an argument come later and don't matter.
test('the first root field is found behind arguments, variables and keywords', () => {
  expect(rootFieldOf(query(field('account', {}, 'id'), field('payMaster', {}, 'id')))).toBe('account');
  expect(rootFieldOf(cycle('reportRequest', { day: str('{ no }') }))).toBe('reportRequest');
  expect(rootFieldOf(withVariables('mutation', 'send', { id: 'ID!' }, 'status'))).toBe('send');
});
