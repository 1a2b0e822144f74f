/** A phone's address book for test builds, with what real ones hold: no number, no name, a company, a foreign one. */
const people: readonly [givenName: string, familyName: string, ...numbers: string[]][] = [
  ['Алексей', 'Кузьмин', '+7 (903) 555-61-08', '+7 495 777-66-55'],
  ['Анна', 'Быкова', '8 903 555-61-09'],
  ['Борис', 'Волков'],
  ['Вера', '', '89035556110'],
  ['', 'Громов', '+7 903 555-61-11'],
  ['1С Поддержка', '', '8 800 555-00-00'],
  ['Zoe', 'Miller', '+44 20 7946 0958'],
  ['анна', 'соседка', '+7 903 555-61-12'],
  ['Такси', '', '+7 701 555-61-13'],
  ['Екатерина', 'Воскресенская-Преображенская', '+7 903 555-61-14'],
];

const filler = Array.from({ length: 300 }, (_, index): [string, string, string] => [
  ['Дарья', 'Игорь', 'Лев', 'Мария', 'Олег', 'Павел', 'Роман', 'Софья', 'Федор', 'Юлия'][index % 10] ?? '',
  `Знакомый ${index + 1}`,
  `+7 903 556-${String(1000 + index).replace(/(..)(..)/, '$1-$2')}`,
]);

export const contacts = [...people, ...filler].map(([givenName, familyName, ...numbers], index) => ({
  recordID: String(index + 1),
  givenName,
  familyName,
  phoneNumbers: numbers.map((number) => ({ number })),
}));
