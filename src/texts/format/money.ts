import Big from 'big.js';

const SIGN = '₽';
const NO_BREAK_SPACE = '\u00a0';
const THOUSANDS = /\B(?=(?:\d{3})+(?!\d))/g;
const NUMBER = /^-?\d+(?:\.\d*)?(?:e[+-]?\d+)?$/i;

/** Splits an amount into roubles and kopecks, rounded in decimals: a float would lose kopecks. */
function split(amount: number | string): [roubles: string, kopecks: string] | undefined {
  const text = String(amount).trim();
  if (!NUMBER.test(text)) return undefined;
  const [roubles, kopecks] = new Big(text).toFixed(2).split('.');
  const isZero = roubles === '-0' && kopecks === '00';
  return [isZero ? '0' : roubles.replace(THOUSANDS, NO_BREAK_SPACE), kopecks];
}

/** Such as "1 234,50 ₽"; empty for what is no amount. */
export function getBalanceFormatted(amount: number | string): string {
  const parts = split(amount);
  return parts ? `${parts[0]},${parts[1]}${NO_BREAK_SPACE}${SIGN}` : '';
}

/** "150 руб./мес." on one line: it would break before the unit and behind its stroke. */
export const withUnit = (value: string | number, unit: string) =>
  `${value}${NO_BREAK_SPACE}${unit.replace('/', '/\u2060')}`;

export interface Currency {
  origin: string;
  beforeComma: string;
  afterComma?: string;
  sign: string;
}

/** The same amount in pieces: screens show the roubles larger than the rest. */
export function getCurrencyFormatted(origin: string): Currency {
  const [beforeComma = '', afterComma] = split(origin) ?? [];
  return { origin, beforeComma, afterComma, sign: afterComma ? SIGN : '' };
}

/** Adds in decimals: 0.1 and 0.2 are 0.3. What is no amount adds nothing. */
export const addAmounts = (...amounts: (number | string | null | undefined)[]): number =>
  amounts
    .reduce<Big>((sum, amount) => sum.plus(NUMBER.test(String(amount)) ? String(amount) : 0), new Big(0))
    .toNumber();

export const getTwoDigitsAfterDot = (value: unknown): string =>
  typeof value === 'number' && Number.isFinite(value) ? new Big(value).toFixed(2) : '';

/** Hides a bank card's number but for its ends. */
export const getFormattedCardNumber = (card: string): string =>
  card
    .replace(/^(\S)\S+(\S{4})$/, (_, first: string, last: string) => `${first}XXX XXXX XXXX ${last}`)
    .replace(/x/gi, ' •');

export const getLastCardNumbers = <T extends string | null | undefined>(card: T): T => card?.slice(-4) as T;
