/*
 * Checks the formatting, masking, validating and search-marking helpers through the folder's
 * index, mostly with tables of input and expected text. Helpers with the same call shape share a
 * table and are passed in as the first column. Where a result depends on what a field showed
 * before, the test feeds the output of one call into the next, as typing does. The cases share no
 * state beyond one constant.
 */
import { expect, it } from 'vitest';
import {
  bytesFormat,
  emailCheck,
  emailPhone,
  findPhoneErrorMessage,
  getBalanceFormatted,
  getCurrencyFormatted,
  getDate,
  getFormattedCardNumber,
  getFormattedSecMin,
  getIssued,
  getPostal,
  getTwoDigitsAfterDot,
  limitNumber,
  markMatches,
  sipNumberCheck,
  sipTargetCheck,
  toNoBreaks,
  toQueryString,
  trimServiceSymbols,
  typeMobile,
  typePhone,
} from '.';

const nbsp = '\u00a0';

// The strings matter here: 1.005 has no exact float and would round down to 1,00, and the last
// amount has more digits than a float can hold. -0.001 rounds to a negative zero, whose minus must
// not be shown.
it.each([
  [0, '0,00'],
  ['0.005', '0,01'],
  [-0.001, '0,00'],
  ['1.005', '1,01'],
  [999.999, '1 000,00'],
  ['1234567.5', '1 234 567,50'],
  ['-1234.56', '-1 234,56'],
  ['12345678901234567.89', '12 345 678 901 234 567,89'],
])('money: %s → %s ₽', (amount, text) => {
  // The table is written with plain spaces for legibility; the real output has no-break spaces
  // between thousands and before the sign.
  const full = `${text.replaceAll(' ', nbsp)}${nbsp}₽`;
  expect(getBalanceFormatted(amount)).toBe(full);
  // The pieces, joined again, must give the same text as the whole, so the two functions cannot
  // drift apart.
  const { beforeComma, afterComma, sign } = getCurrencyFormatted(String(amount));
  expect(`${beforeComma},${afterComma}${nbsp}${sign}`).toBe(full);
});

it('shows no money for what is no amount', () => {
  // An empty text fails the number pattern, so there is not even a "0,00".
  expect(getBalanceFormatted('')).toBe('');
  expect(getCurrencyFormatted('undefined').beforeComma).toBe('');
  // Only a real number is accepted: the string "12.5" gives an empty text although it looks like
  // one.
  expect([getTwoDigitsAfterDot(12.5), getTwoDigitsAfterDot('12.5')]).toEqual(['12.50', '']);
});

// The domain needs at least one dot, no label may begin with a hyphen, and dots in the user part
// must stand singly between other characters.
it.each([
  ['user@pbx.example', true],
  ['sip:user.name+1@pbx-1.example', true],
  ['user@host', false],
  ['user..name@pbx.example', false],
  ['user@-pbx.example', false],
  ['user name@pbx.example', false],
  ['', false],
])('SIP address %s: %s', (value, isAddress) => expect(sipNumberCheck(value)).toBe(isAddress));

// A target must pass both the SIP and the e-mail pattern, and each refusal here comes from just
// one of them: "sip:" and its colon fail as e-mail, while Cyrillic letters and the double dot fail
// as SIP.
it.each([
  ['sales@pbx.firma.online', true],
  ['sip:sales@pbx.example', false],
  ['sales@почта.рф', false],
  ['sales..8@pbx.example', false],
])('calls can go to %s: %s', (value, isTarget) => expect(sipTargetCheck(value)).toBe(isTarget));

// The final "!" fits neither domain, so both patterns can fail only after the long run, which is
// where costly backtracking would show. The limit covers the two calls together.
it('answers at once to a text made to keep a pattern busy', () => {
  const start = performance.now();
  sipNumberCheck(`${'a'.repeat(5000)}@${'a'.repeat(5000)}!`);
  emailCheck(`${'a'.repeat(5000)}@${'a-'.repeat(2500)}!`);
  expect(performance.now() - start).toBeLessThan(500);
});

// True means wrong. Nothing is trimmed, so a trailing space is an error, and an ending needs at
// least two letters. The empty text comes back unchanged instead of as a boolean.
it.each([
  ['user@mail.example.ru', false],
  ['rec@firma.online', false],
  ['ivan+work@mail.example', false],
  ['info@почта.рф', false],
  ['info@xn--80a1acny.xn--p1ai', false],
  ['user@[10.0.0.5]', false],
  ['user@mail', true],
  ['user@mail.e', true],
  ['иван@mail.example', true],
  ['user @mail.example', true],
  ['user@mail.example ', true],
  ['', ''],
])('wrong e-mail address %s: %s', (value, isWrong) => expect(emailCheck(value)).toBe(isWrong));

// True means not mobile: after +7, 7 or 8 the next digit has to be 9, which 8495… lacks.
it.each([
  ['+79161234567', false],
  ['89161234567', false],
  ['84951234567', true],
])('no mobile number %s: %s', (value, isWrong) => expect(emailPhone(value)).toBe(isWrong));

it('finds the text for the first error of a field', () => {
  // The other field's error stands first, so a lookup that ignored the field name would return the
  // wrong text.
  const errors = [
    { errorField: 'name', errorCode: 3106 },
    { errorField: 'phone', errorCode: 3142 },
  ];
  expect(findPhoneErrorMessage('phone', errors)).toBe('Номера содержат одинаковые значения');
  expect(findPhoneErrorMessage('mobile', errors)).toBeUndefined();
  // Errors can arrive as a plain string; anything but an array gives no message.
  expect(findPhoneErrorMessage('phone', 'GraphQl Error')).toBeUndefined();
});

// Impossible parts are lowered to the highest allowed value: day 45 becomes 31, month 13 becomes
// 12. The name in NFD has its accents as separate characters, yet must come out composed. "$&xx"
// is too short for the card pattern, so just its x's turn into dots.
it.each([
  [getDate, '4', '4'],
  [getDate, '45', '31'],
  [getDate, '31.1', '31.1'],
  [getDate, '31132024', '31.12.2024'],
  [getPostal, '123', '123'],
  [getPostal, '123-4', '123-4'],
  [getPostal, '1234567', '123-456'],
  [getIssued, 'ОВД   г. Королёв (№5)', 'ОВД  г Королев 5'],
  [getIssued, 'Андрей Дёмин–Рай'.normalize('NFD'), 'Андрей Демин-Рай'],
  [getFormattedCardNumber, '4000000000001234', '4 • • •  • • • •  • • • • 1234'],
  [getFormattedCardNumber, '$&xx', '$& • •'],
  [toNoBreaks, 'а б', `а\ufeff${nbsp}\ufeffб\ufeff`],
] as const)('%o: %s → %s', (format, value, text) => expect(format(value)).toBe(text));

it('keeps a date while one of its digits is replaced, and takes one that is written with dots', () => {
  // getDate takes the new text first and the shown one second; typePhone and typeMobile take them
  // the other way round.
  const type = (keys: string) => [...keys].reduce((shown, key) => getDate(shown + key, shown), '');
  expect([type('1.2.2015'), type('12052015'), getDate('1.2.2015')]).toEqual([
    '01.02.2015',
    '12.05.2015',
    '01.02.2015',
  ]);
  // Deleting the 2 of day 12 leaves "1.05.2015". With the earlier text known it is not padded to
  // 01, so the 5 can still be typed into its place; without an earlier text, one-digit parts are
  // padded.
  const shown = getDate('1.05.2015', '12.05.2015');
  expect([shown, getDate('15.05.2015', shown)]).toEqual(['1.05.2015', '15.05.2015']);
});

// Twelve digits that extend the shown number lose the last one, but a whole number pasted over or
// behind it replaces it. An extension is dropped, and a text that already fits keeps its signs.
it.each([
  ['+7 916 123-45-67', '+7 916 123-45-678', '79161234567'],
  ['+7 916 123-45-67', '8 (495) 987-65-43, 101', '84959876543'],
  ['+7 916 123-45-67', '+7 916 123-45-6784959876543', '84959876543'],
  ['+7 916 123-45-67', '+7 916 123-45-67 доб. 101', '79161234567'],
  ['', '8 (495) 987-65-43, 101', '84959876543'],
  ['', '8 (495) 987-65-43', '8 (495) 987-65-43'],
])('a field for eleven digits with "%s" makes of "%s": %s', (shown, typed, number) =>
  expect(typePhone(shown, typed, 11)).toBe(number),
);

it('lets a foreign mobile number be longer than a Russian one', () => {
  // Each key is added to the masked text, not to the bare digits, so the mask has to cope with its
  // own output.
  const type = (keys: string) => [...keys].reduce((shown, key) => typeMobile(shown, shown + key), '');
  expect([type('+375291234567'), type('891612345678')]).toEqual(['+3 752 912-34-56 7', '+7 916 123-45-67']);
  // The limit of 15 is longer than the old number, and still the pasted one must be found behind
  // it.
  expect(typePhone('79161234567', '7916123456784959876543', 15)).toBe('84959876543');
});

// A unit changes only above its threshold, so exactly 1024 bytes are still bytes. Seconds are cut,
// not rounded, and minutes run on past 59.
it.each([
  [bytesFormat, 500, '500 Б'],
  [bytesFormat, 1024, '1024 Б'],
  [bytesFormat, 1536, '1.5 КБ'],
  [bytesFormat, 1048576, '1024 КБ'],
  [bytesFormat, 1048577, '1 МБ'],
  [getFormattedSecMin, 5.7, '00:05'],
  [getFormattedSecMin, 6000, '100:00'],
] as const)('%o: %d → %s', (format, value, text) => expect(format(value)).toBe(text));

it('reads the number that a text begins with', () => {
  // The result is held between 0 and 100 unless another maximum is passed; a text without a
  // leading number counts as 0.
  expect(['12abc', 'abc', '250', '-5'].map((text) => limitNumber(text))).toEqual([12, 0, 100, 0]);
  expect(limitNumber('250', 300)).toBe(250);
});

it('writes a repeated key of a link once, and every value safely', () => {
  // A list of pairs, since an object could not hold "a" twice. The later value wins but keeps the
  // first one's place.
  const pairs = [
    ['a', 1],
    ['b', 'x&y=1'],
    ['a', 'я'],
  ] as const;
  expect(toQueryString(pairs, true)).toBe('?a=%D1%8F&b=x%26y%3D1');
});

// Words are marked in the letters that were typed, numbers as they stand in the text. A leading 7
// or 8 is interchangeable only before ten further digits, so 801 does not find 701.
it.each([
  ['Иван (офис)', '(', 'Иван %Mark%(%Mark%офис)'],
  ['a.b', '.', 'a%Mark%.%Mark%b'],
  ['цена $& 5', '$&', 'цена %Mark%$&%Mark% 5'],
  ['Москва', 'мос', '%Mark%мос%Mark%ква'],
  ['Пётр', 'петр', '%Mark%петр%Mark%'],
  ['C:\\temp', '\\', 'C:%Mark%%Mark%temp'],
  ['+7 495 111-22-01', '84951112201', '%Mark%+7 495 111-22-01%Mark%'],
  ['+7 495 111-22-01', '8 (495) 11', '%Mark%+7 495 11%Mark%1-22-01'],
  ['84951112201', '495-111', '8%Mark%495111%Mark%2201'],
  ['495 111-22-01', '+7495', '%Mark%495%Mark% 111-22-01'],
  ['495 111-22-01', '111–22', '495 %Mark%111-22%Mark%-01'],
  ['701', '801', '701'],
])('marks in %s what %s finds', (text, search, marked) => expect(markMatches(text, search)).toBe(marked));

it('leaves nothing special in a search text', () => {
  // Holds every sign that the escaping knows. "^" is not among them; toSearchPattern escapes it
  // separately.
  const text = '[a]?*+|{1}$\\(b)@.\n\r';
  // The pattern needs to stay without the "u" flag, under which an escaped "@" is a syntax error.
  expect(text.match(new RegExp(`^${trimServiceSymbols(text)}$`))?.[0]).toBe(text);
});
