/*
 * Checks `getAlgorithmRows` against a table of plans: `sell` builds a product for each case, and
 * the resulting rows are boiled down to one word each.
 */
import { expect, it } from 'vitest';
import type { ProductInfo } from '@/server/operations/models';
import { getAlgorithmRows } from './algorithmRows';

const options = ['ALG_PARALLEL', 'ALG_PARALLEL_PRIOR', 'ALG_MOST_IDLE', 'ALG_ANSW_CALLS'];

/** The exchange lacks the algorithm by talk time. */
function sell(limit?: number, status: number | null = 900) {
  // Without a limit the groups option is missing altogether, while a `null` status keeps it in the
  // list but not connected. The last two cases depend on that difference.
  const services = [
    ...(limit === undefined ? [] : [{ code: 'ALLOW_GROUPS', status, limit_quantity: limit }]),
    ...options.map((code) => ({ code, status: null })),
  ];
  return { id: '1', services } as ProductInfo;
}

// Of each algorithm from the third on: free, for money, only with a larger plan.
it.each([
  ['one group', 1, 900, 'paid plan plan plan plan'],
  ['three groups', 3, 900, 'paid free free free free'],
  ['five groups', 5, 900, 'paid paid paid paid'],
  ['many groups', 50, 900, 'paid free free paid'],
  ['groups not connected', 5, null, 'paid free free free free'],
  ['no such option', undefined, 900, 'paid paid paid paid'],
])('offers the algorithms by plan: %s', (_case, limit, status, offers) => {
  const rows = getAlgorithmRows(sell(limit, status)).map(({ needAlert, paidService }) =>
    needAlert ? 'plan' : paidService ? 'paid' : 'free',
  );
  // "many groups" expects one word fewer than the others, because the row by talk time is dropped
  // there.
  expect(rows.join(' ')).toBe(`free free ${offers}`);
});
