import type { Random } from '../operator/random';

const SENSIBLE: readonly [RegExp, readonly string[]][] = [
  [/парол/i, ['demo', 'Пароль123']],
  [/код/i, ['1234', '12345']],
  [/почт|mail|адрес/i, ['ivan@example.ru', 'r3114@example.ru']],
  [/телефон|номер|мобильн/i, ['9001234567', '4951234567', '9000003140']],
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

/** Mostly what the field asks for, now and then something silly. */
export function textFor(name: string, random: Random): string {
  const fitting = SENSIBLE.find(([pattern]) => pattern.test(name))?.[1] ?? OTHERS;
  const text = random.pick(random.chance(0.7) ? fitting : SILLY);
  return random.chance(0.3) ? `${text}\n` : text;
}
