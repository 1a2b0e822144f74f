const RUNS = 15;

/** The milliseconds of one pass: the median, so that a pause of the machine doesn't count, nor does preparing. */
export function measure<T>(run: (prepared: T) => unknown, prepare?: () => T): number {
  const times = Array.from({ length: RUNS }, () => {
    const prepared = prepare?.() as T;
    const start = performance.now();
    run(prepared);
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[Math.floor(RUNS / 2)];
}
