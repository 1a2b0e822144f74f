/*
 * Measures the selector of the call history on states made by the application's own reducer and
 * page mapper. A long history is stored first; then the selector is timed on a short list, on the
 * long one as it grows page by page, and after an action that has nothing to do with the history.
 * States are made in the preparing step of each run, which isn't timed. A plain pass over the
 * stored calls gives the scale.
 */
import dayjs from 'dayjs';
import { ILoaderName, Loader } from '@/server/loaders';
import { callsHistoryCycleOptions } from '@/server/operations/callHistory';
import type { CallHistoryEntry, HistorySection } from '@/server/operations/models';
import { cycleAC, graphAPIAC } from '@/store/actionCreatorIndex';
import { rootReducer } from '@/store/root/rootReducer';
import { getHistory } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { measure } from './measure';

const LOADED = 50_000;
const PAGE = 100;
/**
 * No multiple of the page size, so some pages span two days: the one at offset 1000 has 50 calls
 * of the first day and 50 of the next.
 */
const CALLS_A_DAY = 1050;

/**
 * Taken once, so that the pages agree on their days even if midnight passes during the run.
 */
const today = dayjs();
const start = rootReducer(undefined, { type: 'start' });

const makeCall = (index: number): CallHistoryEntry => ({
  context_id: String(index),
  context_start_time: '2024-06-30 12:34:56',
  talk_duration: index % 600,
  context_cost: index / 100,
  context_calls: [
    { call_start_time: '2024-06-30 12:34:56', talk_duration: 0 },
    { call_start_time: '2024-06-30 12:35:06', talk_duration: index % 600 },
  ],
});

const getStored = ({ graphAPI }: RootState) => graphAPI.data.History?.callsHistoryResult.data ?? [];

/** Stores a page as the application does: the day at its start goes on where the page before it ended. */
function addPage(state: RootState, offset: number, limit: number): RootState {
  // Calls of a day are adjacent, so a new section opens only where the day changes. Offset 50,000
  // falls on day 47, which the first load has already begun.
  const page: HistorySection[] = [];
  for (let index = offset; index < offset + limit; index++) {
    const period = today.subtract(Math.floor(index / CALLS_A_DAY), 'day').format('YYYY-MM-DD');
    if (page.at(-1)?.period !== period) page.push({ period, list: [] });
    page.at(-1)?.list.push(makeCall(index));
  }
  const { dataMapper } = callsHistoryCycleOptions({
    productId: '1',
    startDate: today,
    endDate: today,
    screen: IHistoryScreensNames.History,
    offset,
  });
  // The mapper gets what is stored and the new page, and its result replaces the stored list as a
  // whole.
  const data = dataMapper?.(getStored(state), page);
  return rootReducer(state, cycleAC.cycleSuccess({ History: { callsHistoryResult: { data } } }));
}

/** What the list of calls costs when much of it is loaded already. */
export function benchSelectors(): string[] {
  let state = addPage(start, 0, LOADED);
  let offset = LOADED;
  getHistory(state);

  const plain = measure(() => getStored(state).map(({ list }) => list.map((call) => call.context_id)));
  const alone = measure(getHistory, () => addPage(start, 0, PAGE));
  // The runs before used short lists; this call brings the selector back to the long one, from
  // which the further pages go on.
  getHistory(state);
  // State and offset carry over between runs: 15 runs take the list from 50,000 calls to 51,500.
  const further = measure(getHistory, () => {
    state = addPage(state, offset, PAGE);
    offset += PAGE;
    return state;
  });
  // Kept to be compared by identity at the end: a list with equal content but newly built counts
  // as another one.
  const before = getHistory(state);
  const unrelated = measure(getHistory, () => {
    state = rootReducer(state, graphAPIAC.loaderStart({ loader: new Loader(ILoaderName.Costs) }));
    return state;
  });

  const line = (title: string, time: number) => `${title}: ${time.toFixed(3)} ms`;
  return [
    line(`A plain pass over ${LOADED} calls`, plain),
    line(`The first ${PAGE} calls`, alone),
    line(`A further page of ${PAGE} calls`, further),
    `${line('An unrelated action', unrelated)}, ${getHistory(state) === before ? 'the same list' : 'ANOTHER LIST'}`,
  ];
}
