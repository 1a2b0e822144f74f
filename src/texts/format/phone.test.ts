/*
 * Checks how phone numbers are shown, masked while typed, sent to the server and compared. The
 * short helpers below each fix one combination of getPhoneNumberFormatted's positional flags, so
 * the tables need only input and output.
 */
import { describe, expect, it } from 'vitest';
import { getFormattedPhoneForApi, getPhoneNumberFormatted, maskKnownNumber, toSeven } from './phone';

const shown = (value: string) => getPhoneNumberFormatted(value);
const typed = (value: string) => getPhoneNumberFormatted(value, true);
const marked = (value: string) => getPhoneNumberFormatted(value, false, true);
const extended = (value: string) => getPhoneNumberFormatted(value, true, false, true);
const bracketed = (value: string) => getPhoneNumberFormatted(value, true, false, false, true);

// The count of digits decides the grouping: 5, 6, 10 and 11 have one, any other count stays bare.
// Letters, "@", "#" or "*" leave the value untouched.
describe('a shown number', () => {
  it.each([
    ['', ''],
    ['801', '801'],
    ['8010', '8010'],
    ['80123', '8-01-23'],
    ['801234', '801-234'],
    ['8012345', '8012345'],
    ['8001234567', '800 123-45-67'],
    ['89161234567', '+7 916 123-45-67'],
    ['+79161234567', '+7 916 123-45-67'],
    ['8 (916) 123-45-67', '+7 916 123-45-67'],
    ['+7 916 123-45-67', '+7 916 123-45-67'],
    ['801-234', '801-234'],
    ['380441234567', '380441234567'],
    ['8001@host', '8001@host'],
    ['sip:8001@pbx.example', 'sip:8001@pbx.example'],
    ['#5', '#5'],
    ['+7 916 ***-**-67', '+7 916 ***-**-67'],
  ])('%s → %s', (value, text) => expect(shown(value)).toBe(text));

  // Marks are taken out, the digits grouped, and the marks put back by digit position: in 123-456
  // they surround the 3 and the 4, with the hyphen between them. The "+" is no digit and so stays
  // outside.
  it.each([
    ['7916%Mark%123%Mark%4567', '+7 916 %Mark%123%Mark%-45-67'],
    ['%Mark%8916%Mark%1234567', '%Mark%7 916%Mark% 123-45-67'.replace('%Mark%', '+%Mark%')],
    ['12%Mark%34%Mark%56', '12%Mark%3-4%Mark%56'],
    ['%Mark%8%Mark%0%Mark%1%Mark%', '%Mark%8%Mark%0%Mark%1%Mark%'],
    ['89161234567', '+7 916 123-45-67'],
  ])('keeps the search marks: %s → %s', (value, text) => expect(marked(value)).toBe(text));
});

describe('a typed number', () => {
  it('grows digit by digit and drops what is too much', () => {
    // Masks each prefix of the sixteen digits afresh, from one digit to all of them.
    const steps = Array.from('8916123456789012', (_, index, digits = '8916123456789012') =>
      typed(digits.slice(0, index + 1)),
    );
    // The first 8 turns into 7 at once. Digits 12 to 15 form a last group and the sixteenth is
    // dropped, so the final two steps are equal.
    expect(steps).toEqual([
      '+7',
      '+7 9',
      '+7 91',
      '+7 916',
      '+7 916 1',
      '+7 916 12',
      '+7 916 123',
      '+7 916 123-4',
      '+7 916 123-45',
      '+7 916 123-45-6',
      '+7 916 123-45-67',
      '+7 916 123-45-67 8',
      '+7 916 123-45-67 89',
      '+7 916 123-45-67 890',
      '+7 916 123-45-67 8901',
      '+7 916 123-45-67 8901',
    ]);
  });

  // Text before the first digit or "+" is cut off. In "(812)" the 8 is kept because two to four
  // digits and a closing bracket follow it directly; in "(8-495)" a hyphen follows, so it becomes
  // 7.
  it.each([
    ['', ''],
    ['+', '+'],
    ['анна', ''],
    ['+8', '+7'],
    [' 8 (916) 123-45-67', '+7 916 123-45-67'],
    ['моб.: 8-916-123-45-67', '+7 916 123-45-67'],
    ['(812) 123-45-67', '+8 121 234-56-7'],
    ['(8-495) 123-45-67', '+7 495 123-45-67'],
    ['+7 (916) 123 45 67', '+7 916 123-45-67'],
    ['+7 916 123-45-6', '+7 916 123-45-6'],
    ['8001@pbx.example', '8001@pbx.example'],
  ])('%s → %s', (value, text) => expect(typed(value)).toBe(text));

  // A bracket or hyphen appears only once a digit follows it; otherwise deleting the last digit
  // would leave signs behind.
  it.each([
    ['7', '+7'],
    ['79', '+7 (9'],
    ['7916', '+7 (916'],
    ['7916123', '+7 (916) 123'],
    ['791612345', '+7 (916) 123-45'],
    ['89161234567', '+7 (916) 123-45-67'],
    ['+7 916 123-45-67', '+7 (916) 123-45-67'],
  ])('with brackets: %s → %s', (value, text) => expect(bracketed(value)).toBe(text));

  // An extension needs all eleven digits before it and holds at most seven. A separator alone is
  // kept so that typing can go on. This form has no "+".
  it.each([
    ['89161234567,123', '7 916 123-45-67,123'],
    ['79161234567|12345678', '7 916 123-45-67|1234567'],
    ['79161234567.', '7 916 123-45-67.'],
    ['7916123,45', '7 916 123'],
  ])('with an extension: %s → %s', (value, text) => expect(extended(value)).toBe(text));
});

// A number that begins with 8 is sent without a "+", any other with one.
it.each([
  ['8 (800) 123-45-67', '88001234567'],
  ['7 916 123-45-67', '+79161234567'],
])('reaches the server as digits: %s → %s', (value, text) =>
  expect(getFormattedPhoneForApi(value)).toBe(text),
);

// The typing mask would turn the first 8 of 8613812345678 into 7, so the original is returned; 101
// is too short to be masked at all.
it.each([
  ['89161234567', '+7 916 123-45-67'],
  ['101', '101'],
  ['8613812345678', '8613812345678'],
])('an existing number stays the same number: %s → %s', (value, text) =>
  expect(maskKnownNumber(value)).toBe(text),
);

// Only eleven digits that begin with 8 are changed.
it.each([
  ['89161234567', '79161234567'],
  ['8613800138000', '8613800138000'],
  ['801', '801'],
])('the same number, however it was written: %s → %s', (digits, number) =>
  expect(toSeven(digits)).toBe(number),
);
