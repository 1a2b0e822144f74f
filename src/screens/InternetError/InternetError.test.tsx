// @vitest-environment jsdom
import { act } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { appAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { renderScreen } from '@/testing/renderScreen';
import { InternetError } from './InternetError';

it('pauses a recording whose player it covers', () => {
  const pause = vi.spyOn(TrackPlayer, 'pause');
  const store = configureStore();
  renderScreen(InternetError, { store });
  expect(pause).not.toHaveBeenCalled();
  act(() => {
    store.dispatch(appAC.setInternetState(false));
  });
  expect(pause).toHaveBeenCalledOnce();
});
