const RUNS = 15;

/** The milliseconds of one pass: the median, so that a pause of the machine doesn't count. */
export function measure(run: () => unknown): number {
  const times = Array.from({ length: RUNS }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[Math.floor(RUNS / 2)];
}
