interface Timer {
  at: number;
  run: () => void;
  /** Milliseconds between two runs of an interval. */
  every?: number;
}

/** Far more than people and servers can cause while time passes once. */
const MOST_EVENTS = 50_000;

const comeRound = setImmediate;
const RealDate = Date;

/** Every promise that can go on has gone on when the event loop comes round. */
const settle = () => new Promise<void>((done) => comeRound(done));

let time = 0;
let lastId = 0;
const timers = new Map<number, Timer>();

const add = (run: () => void, delay = 0, every?: number) => {
  timers.set(++lastId, { run, at: time + Math.max(delay, 0), every });
  return lastId;
};

function findNext() {
  let next: [number, Timer] | undefined;
  for (const entry of timers) {
    if (!next || entry[1].at < next[1].at) next = entry;
  }
  return next;
}

/** Time that stands still while somebody works and then jumps to the next thing that waits for it. */
export const clock = {
  now: () => time,

  wait: (milliseconds: number) =>
    new Promise<void>((done) => {
      add(done, milliseconds);
    }),

  /** Whoever still waited at the former time is forgotten. */
  startAt: (moment: number) => {
    timers.clear();
    time = moment;
  },

  /** Lets time pass, and everything happen that is due meanwhile. */
  pass: async (milliseconds: number) => {
    const end = time + milliseconds;
    let events = 0;
    await settle();
    for (let next = findNext(); next && next[1].at <= end; next = findNext()) {
      if (++events > MOST_EVENTS) throw new Error('Something repeats without end');
      const [id, timer] = next;
      time = timer.at;
      if (timer.every === undefined) timers.delete(id);
      else timer.at = time + Math.max(timer.every, 1);
      timer.run();
      await settle();
    }
    time = end;
  },

  /** Nothing waits for its time any more. */
  isStill: () => timers.size === 0,
};

type Callback = (...given: unknown[]) => void;

// The whole process lives by this clock.
Object.assign(globalThis, {
  Date: class extends RealDate {
    constructor(...given: unknown[]) {
      super(...((given.length ? given : [time]) as [number]));
    }
    static override now = () => time;
  },
  setTimeout: (run: Callback, delay?: number, ...given: unknown[]) => add(() => run(...given), delay),
  setInterval: (run: Callback, delay = 0, ...given: unknown[]) => add(() => run(...given), delay, delay),
  clearTimeout: (id?: number) => timers.delete(id ?? 0),
  clearInterval: (id?: number) => timers.delete(id ?? 0),
});
