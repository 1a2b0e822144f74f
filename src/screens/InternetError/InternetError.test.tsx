// @vitest-environment jsdom
import { act } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { appAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { renderScreen } from '@/testing/renderScreen';
import { openSounds } from '@/testing/silentSound';
import { InternetError } from './InternetError';

// Vitest moves this call above the imports, so the player already gets the silent sound when it
// loads.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

it('lets no recording sound whose player it covers', () => {
  const store = configureStore();
  // Inside act the panel's effects have run before the next call to the player.
  const setInternet = (isThere: boolean) => act(() => store.dispatch(appAC.setInternetState(isThere)));
  renderScreen(InternetError, { store });
  TrackPlayer.add({ id: '1', url: 'sound:1', title: '', artist: '' });
  TrackPlayer.play();
  expect(openSounds[0].isPlaying).toBe(true);

  setInternet(false);
  // Calling play again while the panel is shown proves that new starts are held back too, not just
  // the running sound.
  TrackPlayer.play();
  expect(openSounds[0].isPlaying).toBe(false);

  setInternet(true);
  TrackPlayer.play();
  expect(openSounds[0].isPlaying).toBe(true);
});
