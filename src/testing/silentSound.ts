import type { SoundEvents, SoundPlatform, SoundSource } from '@/platform/device/sound.types';

export interface SilentSound {
  source: SoundSource;
  events: SoundEvents;
  isPlaying: boolean;
  rate: number;
  position: number;
}

/** What was opened and not closed since. */
export const openSounds: SilentSound[] = [];

/** With another status each sound fails as soon as it is opened. */
export const soundServer = { status: 200 };

const DURATION = 10;

/**
 * Stands in for the loudspeaker: `vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'))`. Each sound is
 * loaded at once and takes 10 seconds.
 */
export const sound: SoundPlatform = {
  setUp: async () => undefined,
  open: (source, events) => {
    const opened: SilentSound = { source, events, isPlaying: false, rate: 1, position: 0 };
    openSounds.push(opened);
    const { status } = soundServer;
    if (status !== 200) queueMicrotask(() => events.onFailed(status));
    const change = (next: Partial<SilentSound>) => {
      Object.assign(opened, next);
      if (status !== 200) return;
      const { isPlaying, position } = opened;
      events.onStatus({ isPlaying, isBuffering: false, position, duration: DURATION });
    };
    return {
      play: () => change({ isPlaying: true }),
      pause: () => change({ isPlaying: false }),
      hush: () => change({ isPlaying: false }),
      seekTo: (position) => change({ position }),
      setRate: (rate) => change({ rate }),
      close: () => {
        openSounds.splice(openSounds.indexOf(opened), 1);
      },
    };
  },
};
