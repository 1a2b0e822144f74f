import { type Fault, Faults } from '../operator/faults';
import { createRandom, seedOf } from '../operator/random';

const TROUBLES: readonly Omit<Fault, 'on'>[] = [
  { delay: 800 },
  { delay: 5000 },
  { delay: 15_000 },
  { answer: 503 },
  { answer: 500, acts: true },
  { answer: 'dropped' },
  { answer: 'dropped', acts: true },
  { answer: 'dropped', delay: 3000 },
];

/** Of all requests this share is refused whenever it is asked, though never those that renew the sign-in. */
const DOWN = 0.02;

/** Slow, refused and lost answers. Which request is struck depends on its name alone, not on who comes first. */
export class Weather extends Faults {
  private share = 0;
  private readonly asked = new Map<string, number>();

  constructor(private readonly seed: number) {
    super();
  }

  /** From now on this share of all requests goes wrong. */
  worsen(share: number) {
    this.share = share;
  }

  override take(names: readonly string[], isChange?: boolean): Fault | undefined {
    const on = names.join();
    if (this.share && !on.startsWith('/') && createRandom(seedOf(this.seed, on)).chance(DOWN))
      return { on, answer: 503 };
    const count = (this.asked.get(on) ?? 0) + 1;
    this.asked.set(on, count);
    const random = createRandom(seedOf(this.seed, on, count));
    return random.chance(this.share) ? { on, ...random.pick(TROUBLES) } : super.take(names, isChange);
  }
}
