import type { Random } from '../operator/random';

/** What a field asks for, by its name. At the same place of two lists stand texts that go together. */
const SENSIBLE: readonly [RegExp, readonly string[]][] = [
  [/парол/i, ['Пароль12345', 'demo']],
  [/код подразделения/i, ['770001']],
  [/код/i, ['1234', '12345']],
  [/почт|mail|адрес/i, ['demo@example.ru', 'r3114@example.ru']],
  [/лицевой/i, ['demo']],
  [/фио/i, ['Иван Петров']],
  [/индекс/i, ['190000']],
  [/серия/i, ['4510']],
  [/дата/i, ['12052015']],
  [/номер паспорта/i, ['123456']],
  [/город/i, ['812', 'Москва']],
  [/телефон|номер|мобильн/i, ['89001234567', '4951234567', '9000003140']],
  [/сумм|руб|₽/i, ['500', '1']],
  [/поиск|найти|фамили/i, ['Анна', '101', 'ъъъ']],
];
const OTHERS = ['Иван', 'Новая группа', '15', 'отказ 3106'];
const SILLY = [
  '',
  ' ',
  '0',
  '-1',
  '99999999999999999999',
  '<b>"&\\',
  '👩‍👩‍👧 ́',
  'Щ'.repeat(300),
  '1,5',
  'null',
];

const fittingTexts = (name: string) => SENSIBLE.find(([pattern]) => pattern.test(name))?.[1] ?? OTHERS;

/** Mostly what the field asks for, now and then something silly. */
export function textFor(name: string, random: Random): string {
  const text = random.pick(random.chance(0.7) ? fittingTexts(name) : SILLY);
  return random.chance(0.3) ? `${text}\n` : text;
}

/** What somebody types who wants to get on. */
export const fittingText = (name: string) => fittingTexts(name)[0];
