// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import {
  type CallRecording,
  type CallRecTariff,
  ICallRecTariffMode,
  type SpeechServicesState,
} from '@/server/operations/models';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { filtersAC, graphAPIAC, productAC } from '@/store/actionCreatorIndex';
import { getCallRecords, getSpeechToTextService } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openSounds } from '@/testing/silentSound';
import { startTestStore } from '@/testing/startTestStore';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { CallRecordList } from './CallRecordList';
import { VoiceMailList } from './VoiceMailList';

// Vitest hoists this above the imports, so the screens load the silent module, and openSounds
// tells which sounds are open.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

let app: Awaited<ReturnType<typeof startTestStore>>;
// TrackPlayer is shared by the tests of this module, so it is reset before each. The store is new
// each time, and a product has to be selected because the lists are requested by product.
beforeEach(async () => {
  TrackPlayer.reset();
  app = await startTestStore();
  await app.signIn();
  const { id } = app.operator.account('demo').profile.products[0];
  app.dispatch(productAC.setProduct({ id } as never));
});

/**
 * Joins the records of all days into one array; a cleared list gives an empty one.
 */
const records = () => getCallRecords(app.getState())?.flatMap(({ data }) => data) ?? [];
/**
 * An empty array means that no sound is open.
 */
const heard = () => openSounds.map(({ source }) => source.title);
/**
 * Takes the first match, as several rows have a button of the same name.
 */
const press = (name: string) => fireEvent.click(screen.getAllByRole('button', { name })[0]);

/**
 * Replaces speechAnltService with an empty object and keeps the rest of the state. That counts as
 * knowing that transcripts are missing, unlike a state that is undefined.
 */
const lackTranscripts = () =>
  act(() => {
    const { getSpeechToTextServiceState: state } = app.getState().graphAPI.data;
    const known = { ...state, speechAnltService: {} } as SpeechServicesState;
    app.dispatch(graphAPIAC.graphAPISuccess({ getSpeechToTextServiceState: known }));
  });

it('plays once what the home screen opened it for, and forgets all when it closes', async () => {
  const record = { record_id: '1', blob_id: '1', recordUrl: '/1', mediaTitle: 'Вызов', title: 'Завод' };
  const params = { period: dateUnit.week, autoplay: true, record: record as CallRecording };
  const { unmount } = renderScreen(CallRecordList, { store: app.store, params });
  // The sound bears the mediaTitle of the record, not the title that its row would show.
  await waitFor(() => expect(heard()).toEqual(['Вызов']));
  expect(openSounds[0].source.headers?.['X-AUTH-TOKEN']).toBeTruthy();
  expect(app.getState().filters.CallRecordList).toMatchObject({ dateRange: { unit: dateUnit.week } });

  // Another period stops the sound. When its records arrive nothing may start again, since
  // RecordList forgets the awaited record after playing it once.
  fireEvent.click(screen.getByRole('tab', { name: 'Вчера' }));
  await waitFor(() => expect(heard()).toEqual([]));
  await waitFor(() => expect(records()).not.toEqual([]));
  expect(heard()).toEqual([]);

  // Unmounting runs the cleanup of useRecordList, which clears the records and resets the filter.
  unmount();
  expect(records()).toEqual([]);
  expect(app.getState().filters.CallRecordList).toEqual({});
});

it('shows the transcript in the player, or offers it', async () => {
  const { navigated } = renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  const spoken = records().find(({ transcriptsAvailable }) => transcriptsAvailable);
  // On some days the same caller has talked once more since.
  const place = records()
    .filter(({ title }) => title === spoken?.title)
    .findIndex(({ blob_id }) => blob_id === spoken?.blob_id);
  // The texts are found in the order of the rows, so the place among records of equal title picks
  // the row that has transcripts.
  fireEvent.click((await screen.findAllByText(spoken?.title ?? ''))[place]);
  await waitFor(() => expect(heard()).toHaveLength(1));
  press('Расшифровка');
  await screen.findByText(spoken?.transcripts?.phrases?.[0].phrase ?? '');
  // The speed is checked on the open sound itself, not on what the button shows.
  press('Ускорить вдвое');
  expect(openSounds[0].rate).toBe(2);

  // The same button now closes the player and leads to the offer, where before it opened the
  // panel.
  lackTranscripts();
  press('Расшифровка');
  expect(heard()).toEqual([]);
  expect(navigated.at(-1)).toMatchObject({ name: 'CallTranscriptionUpSale' });
});

const NO_TEXT = 'У записи разговора нет распознанного текста';

it('offers no transcripts of voice messages, which never get any', async () => {
  const { navigated } = renderScreen(VoiceMailList, { store: app.store });
  // Rows of messages are found by their length in seconds, which the recordings don't show.
  fireEvent.click((await screen.findAllByText(/^\d+ c\.$/))[0]);
  await waitFor(() => expect(heard()).toHaveLength(1));
  // Even with transcripts known to be missing, a message opens the panel with its empty line and
  // nothing navigates.
  lackTranscripts();
  press('Расшифровка');
  await screen.findByText(NO_TEXT);
  expect(navigated).toEqual([]);
});

it('offers transcripts only once it is known that they are missing', async () => {
  // The first answer has to be in before the fault is set and the state is wiped; arriving later,
  // it would fill the state again.
  await app.until(getSpeechToTextService);
  app.operator.faults.set({ on: 'getSpeechToTextServiceState', answer: 404 });
  // Undefined stands for not known yet, and the fault keeps it so when the screen asks.
  act(() => app.dispatch(graphAPIAC.graphAPISuccess({ getSpeechToTextServiceState: undefined })));
  const { navigated } = renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  // Without phrases, the opened panel has to show NO_TEXT.
  const silent = records().find(({ transcripts }) => !transcripts?.phrases?.length);
  fireEvent.click((await screen.findAllByText(silent?.title ?? ''))[0]);
  await waitFor(() => expect(heard()).toHaveLength(1));
  press('Расшифровка');
  await screen.findByText(NO_TEXT);
  // Once the fault is gone the state arrives after another press, and still nothing has led to the
  // offer.
  app.operator.faults.clear();
  press('Расшифровка');
  await app.until(getSpeechToTextService);
  expect(navigated).toEqual([]);
});

it.each([
  ['callRecordListRequest', CallRecordList],
  ['voiceMailListRequest', VoiceMailList],
])('lets a failed %s be tried again', async (on, List) => {
  // One failure only, so the second attempt gets a real answer.
  app.operator.faults.set({ on, answer: 404, times: 1 });
  renderScreen(List as typeof CallRecordList, { store: app.store });
  fireEvent.click(await screen.findByText(/Попробовать снова/));

  // getAllByRole throws while there is no match, and waitFor repeats it until a row with a share
  // button is there.
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'Поделиться записью' })).toBeTruthy());
});

it('goes on playing when a further page comes, and stops with another search', async () => {
  renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  fireEvent.click(screen.getAllByText(records()[0].title ?? '')[0]);
  await waitFor(() => expect(heard()).toHaveLength(1));

  const { CallRecordList: filter } = app.getState().filters;
  const screenName = IHistoryScreensNames.CallRecordList;
  // An offset of 100 asks for a further page and leaves the sound alone; an offset of 0 starts the
  // list anew and stops it.
  act(() => app.dispatch(filtersAC.setFilters({ ...filter, screen: screenName, offset: 100 })));
  expect(heard()).toHaveLength(1);
  act(() => app.dispatch(filtersAC.setFilters({ ...filter, screen: screenName, offset: 0 })));
  expect(heard()).toEqual([]);
});

it('offers to record only where there is nothing, not where a search found nothing', async () => {
  renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  // An inactive tariff would bring the offer by itself, so its absence below is due to the search.
  const callRecTariff = [{ mode: ICallRecTariffMode.standart, active: false }] as CallRecTariff[];
  act(() => app.dispatch(graphAPIAC.graphAPISuccess({ callRecTariff })));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '000000' } });
  // Three seconds instead of the usual one, as the typed text has to reach the filter and the
  // search has to be answered.
  await screen.findByText('Результатов по поиску «000000» не найдено.', {}, { timeout: 3000 });
  expect(screen.queryByText('Запись разговоров не подключена')).toBeNull();
});

it('colours the part of a number that was searched for', async () => {
  renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '+7 ' } });
  // The text must match as a whole, so +7 is found only where it stands in an element of its own,
  // apart from the rest of the number.
  expect(await screen.findAllByText('+7', {}, { timeout: 3000 })).toBeTruthy();
});

it('loads again after the same list was closed in another tab', async () => {
  const first = renderScreen(CallRecordList, { store: app.store });
  await waitFor(() => expect(records()).not.toEqual([]));
  // Both screens use the one list in the store. Closing the second empties it under the first,
  // which is still mounted and loads again when it regains the focus.
  first.leave();
  const second = renderScreen(CallRecordList, { store: app.store });
  second.unmount();
  expect(records()).toEqual([]);

  first.comeBack();
  await waitFor(() => expect(records()).not.toEqual([]));
});

it('no longer asks for employees who have been deleted', async () => {
  renderScreen(CallRecordList, { store: app.store });
  // The ids in the filter are compared with the members, so these have to be loaded first.
  await app.until(({ graphAPI }) => graphAPI.data.members.length);
  const [{ id }] = app.getState().graphAPI.data.members;
  const screen = IHistoryScreensNames.CallRecordList;
  act(() => {
    // No member has the id '1', so the filter is set again with the real id alone.
    app.dispatch(filtersAC.setFilters({ screen, offset: 0, memberIds: [id, '1'] }));
  });
  await app.until(({ filters }) => filters.CallRecordList?.memberIds?.join() === id);
});
