/** The Russian form that goes with a count: 1 номер, 2 номера, 5 номеров. */
export const getPluralForm = (count: number, one: string, few: string, many: string): string => {
  const lastTwo = Math.abs(count) % 100;
  if (lastTwo >= 5 && lastTwo <= 20) return many;
  const last = lastTwo % 10;
  if (last === 1) return one;
  return last >= 2 && last <= 4 ? few : many;
};
