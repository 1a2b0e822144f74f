/*
 * Checks that a row without a period still gets its own column, titled with a dash.
 */
import { expect, it } from 'vitest';
import { stateWith } from '@/testing/stateWith';
import { getMissedCallsReasonsReportStackedBarChartData } from './reportSelectors';

it.each([
  ['an hour', ['2024-03-05 09:00:00', '2024-03-05 10:00:00'], ['—', '09:00', '10:00']],
  ['a day', ['2024-03-05', '2024-03-06'], ['—', '05.03', '06.03']],
])('shows the missed calls of all others where the server fails to name %s', (_, known, titles) => {
  // The unnamed row comes first, so the unit has to be found from the named ones: equal dates mean
  // hours, different dates mean days.
  const list = [null, ...known].map((period) => ({ period }));
  const state = stateWith({
    missedCallsReasonsData: { missedCallsReasonsResult: { data: { list } } },
  } as never);
  const columns = getMissedCallsReasonsReportStackedBarChartData(state);
  expect(columns.map(({ title }) => title)).toEqual(titles);
});
