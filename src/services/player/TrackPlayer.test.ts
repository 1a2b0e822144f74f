/*
 * Tests TrackPlayer together with PlaybackService, on a silent replacement for the device's sound.
 * The tests act as the device by calling the events handed over with each opened sound, then look
 * at the player's state and at which sounds are playing. The player is one object for all tests,
 * so it is put back before each of them.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Reauthorization } from '@/server/pipeline';
import { openSounds, soundServer } from '@/testing/silentSound';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { PlaybackService } from './PlaybackService';
import { TrackPlayer } from './TrackPlayer';

vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

const track = (id: string) => ({ id, url: `sound:${id}`, title: id, artist: '' });
const state = () => TrackPlayer.getState();
const heard = () => openSounds.filter(({ isPlaying }) => isPlaying).map(({ source }) => source.title);

beforeEach(() => {
  vi.useFakeTimers();
  TrackPlayer.reset();
  // reset keeps the speed, so it has to be restored separately.
  TrackPlayer.setRate(1);
  soundServer.status = 200;
  // Registers a fresh service, whose count of retries starts at 0 again.
  PlaybackService();
  return () => vi.useRealTimers();
});

it('goes on to the next track at the same speed, and stands at the end of the last one', () => {
  TrackPlayer.add(track('1'));
  TrackPlayer.add(track('2'));
  TrackPlayer.play();
  TrackPlayer.setRate(2);
  // The end closes this sound and opens the next, so openSounds[0] is track 2 from here on.
  openSounds[0].events.onEnd();
  expect(heard()).toEqual(['2']);
  expect(openSounds[0].rate).toBe(2);

  openSounds[0].events.onEnd();
  expect(state()).toMatchObject({ playback: 'paused', position: 10, duration: 10 });
});

it('obeys the lock screen', () => {
  const report = vi.spyOn(AnalyticsService, 'reportEvent');
  TrackPlayer.add(track('1'));
  const press = openSounds[0].events.onRemote;
  press('play');
  expect(heard()).toEqual(['1']);
  expect(report).toHaveBeenCalledWith('File_Play', { screen: 'MediaCenter' });
  press('pause');
  expect(state().playback).toBe('paused');
  press('stop');
  expect(state().queue).toEqual([]);
});

it('starts neither by a headset nor after its download while a page covers the players', () => {
  TrackPlayer.add(track('1'));
  TrackPlayer.play();
  const endSilence = TrackPlayer.silence();
  openSounds[0].events.onRemote('play');
  expect(heard()).toEqual([]);

  // reset doesn't lift the silence, so the play below returns early and isn't made up for once the
  // silence ends: it takes another play.
  TrackPlayer.reset();
  TrackPlayer.add(track('2'));
  TrackPlayer.play();
  expect(heard()).toEqual([]);
  endSilence();
  TrackPlayer.play();
  expect(heard()).toEqual(['2']);
});

describe('a track that breaks off', () => {
  const fail = async (status?: number) => {
    openSounds[0].events.onFailed(status);
    // Longer than the pause of 1000 ms that PlaybackService makes before a retry.
    await vi.advanceTimersByTimeAsync(2000);
  };

  it('goes on where it was, and is given up after some attempts', async () => {
    TrackPlayer.add(track('1'));
    TrackPlayer.play();
    TrackPlayer.seekTo(4);
    await fail(503);
    expect(heard()).toEqual(['1']);
    expect(state().position).toBe(4);

    // Now the reloads are to fail as well. After at most two retries without a sound shouldRetry
    // refuses, and the player closes the track with an error.
    soundServer.status = 503;
    await fail(503);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(state().playback).toBe('error');
    expect(openSounds).toEqual([]);
  });

  it('asks for a new sign-in and sends its new token', async () => {
    let token = 'old';
    vi.spyOn(Reauthorization, 'renew').mockImplementation(async () => {
      token = 'new';
      return true;
    });
    // With getHeaders a 401 leads to renew; without it, a status below 500 would end the track.
    // The headers are asked for again at the reload, which is how the new token gets in.
    TrackPlayer.add({ ...track('1'), getHeaders: () => ({ 'X-AUTH-TOKEN': token }) });
    TrackPlayer.play();
    await fail(401);

    expect(openSounds[0].source.headers).toEqual({ 'X-AUTH-TOKEN': 'new' });
    expect(heard()).toEqual(['1']);
  });

  it('stays silent when another was started meanwhile', async () => {
    TrackPlayer.add(track('1'));
    TrackPlayer.play();
    openSounds[0].events.onFailed(503);
    // The retry is still in its pause. When it wakes, the current track is no longer the one that
    // failed, so it must not open anything.
    TrackPlayer.reset();
    TrackPlayer.add(track('2'));
    TrackPlayer.play();
    await vi.advanceTimersByTimeAsync(2000);

    expect(heard()).toEqual(['2']);
  });
});
