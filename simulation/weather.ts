import type { Random } from '../operator/random';
import { clock } from './clock';

/** What happens to a request. Only the first and the two "afterwards" reach the operator. */
export type Fate =
  | 'answered'
  | 'answer lost'
  | 'broken afterwards'
  | 'lost'
  | 'broken'
  | 'unauthorised'
  | 'unresolved'
  | 'refused';

const TROUBLES: readonly Fate[] = [
  'answer lost',
  'broken afterwards',
  'lost',
  'broken',
  'unauthorised',
  'unresolved',
];
const SIGN_IN_TROUBLES: readonly Fate[] = ['answer lost', 'lost', 'broken', 'unauthorised'];
const REFRESH_TROUBLES: readonly Fate[] = [...SIGN_IN_TROUBLES, 'refused'];

/** Each story knows a few things only, and so meets them often together. */
export const someOf = <T>(all: readonly T[], amount: number, random: Random): T[] =>
  Array.from({ length: amount }, () => random.pick(all));

/** Decides how well the connection and the servers work, better and worse by turns. */
export class Weather {
  private isFine = false;
  /** The share of requests that go wrong. */
  private readonly troubled: { signIn: number; reading: number; change: number };
  private readonly troubles: readonly Fate[];
  private outage = 0;

  constructor(private readonly random: Random) {
    this.troubled = {
      signIn: random.pick([0, 0.03, 0.1, 0.2]),
      reading: random.pick([0, 0.05, 0.2, 0.5]),
      change: random.pick([0, 0.1, 0.3, 0.6]),
    };
    this.troubles = someOf(TROUBLES, 3, random);
  }

  /** From now on everything works. */
  clearUp() {
    this.isFine = true;
  }

  /** Nothing gets through for a while. */
  breakDown(milliseconds: number) {
    this.outage = clock.now() + milliseconds;
  }

  next(operation: string, isChange: boolean): { fate: Fate; wayThere: number; wayBack: number } {
    const { random } = this;
    const isSlow = !this.isFine && random.chance(0.1);
    const way = () => random.int(10, isSlow ? 20_000 : 150);
    return { fate: this.fateOf(operation, isChange), wayThere: way(), wayBack: way() };
  }

  private fateOf(operation: string, isChange: boolean): Fate {
    if (this.isFine) return 'answered';
    if (clock.now() < this.outage) return 'lost';
    const kind = operation.startsWith('/') ? 'signIn' : isChange ? 'change' : 'reading';
    if (!this.random.chance(this.troubled[kind])) return 'answered';
    if (kind !== 'signIn') return this.random.pick(this.troubles);
    return this.random.pick(operation === '/refresh' ? REFRESH_TROUBLES : SIGN_IN_TROUBLES);
  }
}
