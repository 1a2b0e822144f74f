/*
 * Plays one story from its seed and gives its faults. `play` sets the clock and collects what is
 * told, while `live` builds operator, network and person, lets him act, then ends all trouble and
 * has the outcome checked. The seed feeds the random sources, so the order of draws is part of a
 * story.
 */
import './browserModules';
import { answerRequestsBy } from '../operator/inProcess';
import { createOperator } from '../operator/operator';
import { createRandom, type Random } from '../operator/random';
import { findFaults } from './checks';
import { clock } from './clock';
import { Colleague, shared } from './colleague';
import { Network } from './network';
import { Person } from './person';
import { Weather } from './weather';

const BEGIN = new Date(2026, 2, 16, 10).getTime();
const MINUTE = 60_000;
const ANY_SUM = 1e12;

type Tell = (what: string) => void;

async function live(seed: number, random: Random, tell: Tell): Promise<string[]> {
  const operator = createOperator({ now: () => new Date(), seed, wait: clock.wait, log: tell });
  const weather = new Weather(random);
  const network = new Network(operator, weather, tell);
  answerRequestsBy(network);
  // Seeds 0, 3, 6 and so on have a colleague, and the person then also gets the `shared` changes
  // among his habits.
  const hasColleague = seed % 3 === 0;
  const person = new Person(operator, weather, random, tell, hasColleague ? shared : []);
  const accounts = ['small', 'other'].map((login) => operator.account(login));
  for (const { card } of accounts) if (card) card.limSum = ANY_SUM;

  // Has a random source of its own, so its draws don't shift the person's.
  const colleague = new Colleague(accounts, createRandom(seed + 1), tell);

  await person.install();
  for (let step = random.int(10, 60); step > 0; step--) {
    await clock.pass(random.pick([0, 100, 1000, 5000, 30_000]));
    if (hasColleague) colleague.begin();
    await person.act();
  }

  // Ends a running outage too, since `next` looks at this before the outage.
  weather.clearUp();
  tell('everything works again');
  // One retry may uncover the next failure, so he looks five times, two minutes apart.
  for (let tries = 0; tries < 5; tries++) {
    await clock.pass(2 * MINUTE);
    person.pressRetry();
  }
  await clock.pass(10 * MINUTE);
  return findFaults({
    state: person.phone.getState(),
    presses: person.presses,
    exchanges: network.exchanges,
    isStill: clock.isStill(),
    accounts,
    edits: colleague.edits,
    logOffs: person.logOffs,
    scene: person.scene(),
  });
}

/** Plays the story that belongs to a seed and gives what went wrong in it, with the story. */
export async function play(seed: number): Promise<{ faults: string[]; story: string[] }> {
  clock.startAt(BEGIN);
  const story: string[] = [];
  const tell = (what: string) => {
    const milliseconds = String(clock.now() % 1000).padStart(3, '0');
    story.push(`${new Date().toLocaleTimeString('ru')}.${milliseconds} ${what}`);
  };
  // An error becomes the only fault, so that the story so far isn't lost.
  const faults = await live(seed, createRandom(seed), tell).catch((error: Error) => [
    error.stack ?? error.message,
  ]);
  return { faults, story };
}
