// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { FileService } from '@/server/files';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { renderInApp } from '@/testing/renderScreen';
import { openSounds } from '@/testing/silentSound';
import { TrackPlayerView } from '.';

// Replaces the device's sound with a silent one whose open sounds the tests can inspect.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

/**
 * One owner with two bars, sharing a single current id as the component expects.
 */
function Legs() {
  const [current, setCurrent] = useState<string | number | null>(null);
  return ['1', '2'].map((id) => (
    <TrackPlayerView
      key={id}
      name={id}
      currentTrackID={current}
      handleSetTrackID={setCurrent}
      productId="7"
    />
  ));
}

/**
 * Holds, by file id, the function that settles a pending fetch, so a test decides the order in
 * which recordings arrive.
 */
const arrive = new Map<string, (isFetched: boolean) => void>();
// The player is shared between tests, so each starts by resetting it.
beforeEach(() => {
  TrackPlayer.reset();
  vi.spyOn(FileService.getInstance(), 'getFile').mockImplementation(
    ({ fileId }) =>
      new Promise((resolve, reject) => {
        // True resolves with a path made from the id, such as kept:2, which later tells which
        // recording is heard; false rejects.
        arrive.set(String(fileId), (isFetched) =>
          isFetched ? resolve({ name: '', path: `kept:${fileId}` }) : reject(new Error('404')),
        );
      }),
  );
});

/**
 * The async act lets the promises that follow the fetch settle before the test goes on.
 */
const fetched = (id: string, isFetched = true) => act(async () => arrive.get(id)?.(isFetched));
const heard = () => openSounds.filter(({ isPlaying }) => isPlaying).map(({ source }) => source.url);
/**
 * Queried anew at every call: a playing bar's button has another name and drops out, so index 1
 * means the second bar only while neither plays.
 */
const plays = () => screen.getAllByRole('button', { name: 'Слушать' });

// The second recording arrives first and plays; the first arrives late and must not take over. The
// same test then pauses, resumes and runs to the end.
it('plays the recording that was pressed last, whichever comes first', async () => {
  renderInApp(<Legs />);
  fireEvent.click(plays()[0]);
  fireEvent.click(plays()[1]);
  await fetched('2');
  await fetched('1');

  expect(heard()).toEqual(['kept:2']);
  const sliders = screen.getAllByRole('slider');
  // The first slider is disabled, as its bar isn't the current one.
  expect(sliders.map((slider) => slider.getAttribute('aria-disabled') === 'true')).toEqual([true, false]);
  fireEvent.click(screen.getByRole('button', { name: 'Пауза' }));
  expect(heard()).toEqual([]);
  fireEvent.click(plays()[1]);
  expect(heard()).toEqual(['kept:2']);

  // Moves to the end of the recording: the bar then resets the player, which closes the sound and
  // brings back both play buttons.
  act(() => TrackPlayer.seekTo(10));
  await waitFor(() => expect(openSounds).toEqual([]));
  expect(plays()).toHaveLength(2);
});

// The unmounted bar had no current recording yet, only a fetch under way; giving up the player has
// to cover that too.
it('stays silent when the call was closed before its recording came', async () => {
  const { unmount } = renderInApp(<Legs />);
  fireEvent.click(plays()[0]);
  unmount();
  await fetched('1');

  expect(openSounds).toEqual([]);
});

// A rejected fetch ends in a visible message.
it('tells that a recording could not be fetched', async () => {
  renderInApp(<Legs />);
  fireEvent.click(plays()[0]);
  await fetched('1', false);

  expect(await screen.findByText('Не удалось выполнить действие, попробуйте позже.')).toBeTruthy();
});
