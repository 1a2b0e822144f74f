// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { FileService } from '@/server/files';
import type { Product } from '@/server/operations/models';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { renderScreen } from '@/testing/renderScreen';
import { openSounds } from '@/testing/silentSound';
import { stateWith } from '@/testing/stateWith';
import { AudioMessage } from './AudioMessage';
import { Melodies } from './Melodies';

// Vitest hoists this above the imports, so the player already gets the silent sound, whose
// openSounds list shows what is being played.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

/**
 * Keyed by product id: the state below holds product 7, which is how the picker comes to these
 * three.
 */
const melodies = { 7: [1, 2, 3].map((id) => ({ id: String(id), name: `Мелодия ${id}`, is_system: true })) };
const { product } = stateWith({});
const state = stateWith({ melodies }, { product: { ...product, product: { id: '7' } as Product } });

const onSubmit = vi.fn();
let getFile: MockInstance;
// Fake timers let the preview delay pass without real waiting. Vitest runs the returned function
// after each test, which brings the real timers back.
beforeEach(() => {
  vi.useFakeTimers();
  TrackPlayer.reset();
  onSubmit.mockReset();
  getFile = vi.spyOn(FileService.getInstance(), 'getFile');
  // The path carries the file id, so heard() tells which melody is open: id 2 becomes kept:2.
  getFile.mockImplementation(async ({ fileId }) => ({ name: '', path: `kept:${fileId}` }));
  return () => vi.useRealTimers();
});

const press = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));
const pressButton = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * The asynchronous variant also lets promises settle between timers, so a fetched file can be
 * opened before the test goes on.
 */
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const heard = () => openSounds.map(({ source }) => source.url);

const openMelodies = (params?: Partial<ParamsOf<'Melodies'>>) =>
  renderScreen(Melodies, { state, params: { headerText: 'Мелодия', onSubmit, ...params } });

it('lets the last marked melody be heard until the picker closes', async () => {
  const { unmount } = openMelodies();
  press('Мелодия 1');
  await wait(900);
  // This mark starts the delay of 1000 ms afresh. After 900 ms more nothing has been fetched,
  // although 1800 ms have passed since the first mark; another 200 ms make 1100 since the second,
  // and only that melody is heard.
  press('Мелодия 2');
  await wait(900);
  expect(getFile).not.toHaveBeenCalled();
  await wait(200);
  expect(heard()).toEqual(['kept:2']);

  // Closing has to drop a preview that is still waiting as well as end the one being heard.
  press('Мелодия 3');
  unmount();
  await wait(2000);
  expect(heard()).toEqual([]);
});

it('hands the choice over on the way back, or with a button only by that', () => {
  const first = openMelodies();
  press('Мелодия 1');
  pressButton('Назад');
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(melodies[7][0]);
  first.unmount();

  // The mock still holds the call from the first picker, so a count that stays at one shows that
  // the way back hands nothing over here.
  openMelodies({ useHeaderSubmitButton: true, selectedMelody: { id: '2' } });
  press('Мелодия 1');
  pressButton('Назад');
  expect(onSubmit).toHaveBeenCalledOnce();
});

it.each([
  ['a mailbox', AudioMessage],
  ['a rule', Melodies],
])('offers silence, which has no id, for %s', async (_, Picker) => {
  const params = {
    headerText: '',
    enableZeroValue: true,
    useHeaderSubmitButton: true,
    selectedMelody: { id: '2' },
    onSubmit,
  };
  // The cast lets both pickers be rendered with the same parameters.
  renderScreen(Picker as typeof Melodies, { state, params });
  press('Мелодия 1');
  // Melodies waits 1000 ms before a preview and AudioMessage passes no delay, so this is enough
  // for both.
  await wait(1000);
  expect(heard()).toEqual(['kept:1']);

  press('Без сообщения');
  await wait(1000);
  expect(heard()).toEqual([]);
  pressButton('Выбрать');
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: null }));
});
