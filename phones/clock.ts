interface Timer {
  at: number;
  run: () => void;
}

/** More than any screen causes in a few seconds. */
const MOST_EVENTS = 20_000;

/** Every promise that can go on has gone on when the event loop comes round. */
const settle = () => new Promise<void>((done) => setImmediate(done));

/** A Wednesday noon, so that every day shows the same calls. */
const START = Date.parse('2026-06-10T09:00:00Z');

export type Clock = ReturnType<typeof createClock>;

/**
 * The time of a phone and its operator. It stands still until somebody lets it pass, and then jumps from one thing
 * that is due to the next: nobody waits for an animation, and a busy machine changes nothing.
 */
export function createClock() {
  let time = 0;
  const timers = new Set<Timer>();
  const findNext = () => {
    let next: Timer | undefined;
    for (const timer of timers) if (!next || timer.at < next.at) next = timer;
    return next;
  };

  const clock = {
    /** Milliseconds since it began. */
    now: () => time,
    today: () => START + time,
    setTimeout: (run: () => void, milliseconds: number) => {
      const timer = { run, at: time + Math.max(Number(milliseconds) || 0, 0) };
      timers.add(timer);
      return timer;
    },
    clearTimeout: (timer: unknown) => {
      timers.delete(timer as Timer);
    },
    wait: (milliseconds: number) =>
      new Promise<void>((done) => {
        clock.setTimeout(done, milliseconds);
      }),
    pass: async (milliseconds: number) => {
      const end = time + milliseconds;
      let events = 0;
      await settle();
      for (let next = findNext(); next && next.at <= end; next = findNext()) {
        if (++events > MOST_EVENTS) throw new Error('The script is busy without end');
        timers.delete(next);
        time = Math.max(time, next.at);
        next.run();
        await settle();
      }
      time = end;
    },
  };
  return clock;
}
