import { type AudioStatus, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { SoundEvents, SoundPlatform, SoundSource } from './sound.types';

const UPDATE_MS = 250;

/** The player says only that it failed, so the server is asked why: for one byte. */
async function findReason({ url, headers }: SoundSource): Promise<number | undefined> {
  if (!url.startsWith('http')) return undefined;
  try {
    const { ok, status } = await fetch(url, { headers: { ...headers, Range: 'bytes=0-0' } });
    return ok ? undefined : status;
  } catch {
    return 0;
  }
}

/**
 * Tells what the user asked for from what happened without him. The system's own controls act by themselves, and
 * only the change shows it.
 */
function followStatus({ onStatus, onEnd, onRemote }: SoundEvents, fail: () => void) {
  let isAsked = false;
  /** The player does what it was last asked for, so that the next change comes from outside. */
  let isSettled = true;

  return {
    ask: (isPlaying: boolean) => {
      isSettled = isSettled && isAsked === isPlaying;
      isAsked = isPlaying;
    },
    read: (status: AudioStatus) => {
      if (status.error) return fail();
      const { playing, isBuffering, isLoaded, didJustFinish } = status;
      const duration = Math.max(status.duration || 0, 0);
      const position = didJustFinish ? duration : status.currentTime;
      const isWaiting = isBuffering || !isLoaded;
      onStatus({ isPlaying: playing && !isWaiting, isBuffering: isAsked && isWaiting, position, duration });
      if (didJustFinish) {
        isAsked = false;
        isSettled = true;
        return onEnd();
      }
      if (isWaiting || (duration && position >= duration)) return;
      if (playing === isAsked) {
        isSettled = true;
      } else if (isSettled) {
        isAsked = playing;
        onRemote(playing ? 'play' : 'pause');
      }
    },
  };
}

export const sound: SoundPlatform = {
  setUp: () =>
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      // The lock screen shows nothing of a sound that mixes with others.
      interruptionMode: 'doNotMix',
      allowsRecording: false,
      shouldRouteThroughEarpiece: false,
    }),

  open: (source, events) => {
    const { url, headers, title, artist } = source;
    let isOver = false;
    const fail = async () => {
      subscription.remove();
      const reason = await findReason(source);
      if (!isOver) events.onFailed(reason);
    };
    const player = createAudioPlayer({ uri: url, headers }, { updateInterval: UPDATE_MS });
    const status = followStatus(events, fail);
    const subscription = player.addListener('playbackStatusUpdate', status.read);
    player.shouldCorrectPitch = true;
    return {
      play: () => {
        status.ask(true);
        player.setActiveForLockScreen(
          true,
          { title, artist },
          { showSeekForward: false, showSeekBackward: false },
        );
        try {
          player.play();
        } catch {
          // During a phone call an iPhone refuses.
          fail();
        }
      },
      pause: () => {
        status.ask(false);
        player.pause();
      },
      hush: () => {
        status.ask(false);
        player.pause();
        player.clearLockScreenControls();
      },
      seekTo: (seconds) => {
        player.seekTo(seconds).catch(() => undefined);
      },
      setRate: (rate) => player.setPlaybackRate(rate, 'high'),
      close: () => {
        isOver = true;
        subscription.remove();
        player.clearLockScreenControls();
        // The package only forgets a removed player, which would play on.
        player.pause();
        player.remove();
        player.release();
      },
    };
  },
};
