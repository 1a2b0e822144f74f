const range = (from: number, to: number, step: number) =>
  Array.from({ length: (to - from) / step + 1 }, (_, at) => from + at * step);

/** No limit, as far as the server is concerned. */
const UNLIMITED = 9999;
const HIGHEST_NAMED = 9000;

/** The minutes a day that the slider stops at: one by one, by tens, by hundreds, and all. */
export const speechLimits: readonly number[] = [
  ...range(1, 100, 1),
  ...range(110, 990, 10),
  ...range(1000, 9900, 100),
  UNLIMITED,
];

export const showLimit = (limit: number) => (limit > HIGHEST_NAMED ? '∞' : String(limit));
