import type { SoundEvents, SoundPlatform, SoundSource } from './sound.types';

const NO_ANSWER = 0;
/** What came can't be played, however often it comes: the status of an unknown kind of content. */
const NO_SOUND = 415;

const SILENCE = 'data:audio/wav;base64,UklGRiQAAABXQVZFZm10IBAAAAABAAEARKwAAIhYAQACABAAZGF0YQAAAAA=';

let element: HTMLAudioElement | undefined;

const getElement = () => {
  element ??= new Audio();
  return element;
};

let isSetUp = false;

/**
 * Safari lets an element sound only when a press has once started it. Our sounds start after a download, so the
 * next press anywhere plays nothing for a moment.
 */
const allowByNextPress = () => {
  document.addEventListener(
    'click',
    () => {
      const audio = getElement();
      if (audio.src) return;
      audio.src = SILENCE;
      audio.play().catch(() => undefined);
    },
    { capture: true, once: true },
  );
};

/** An audio element sends no headers, so it gets the fetched whole. The browser's cache would outlive the log-off. */
async function fetchSound({ url, headers }: SoundSource, signal: AbortSignal): Promise<string | number> {
  const answer = await fetch(url, { headers, signal, cache: 'no-store' });
  return answer.ok ? URL.createObjectURL(await answer.blob()) : answer.status;
}

const showOnMediaKeys = ({ title, artist }: SoundSource, { onRemote }: SoundEvents) => {
  const session = globalThis.navigator.mediaSession;
  if (!session) return;
  session.metadata = new MediaMetadata({ title, artist });
  for (const command of ['play', 'pause', 'stop'] as const) {
    session.setActionHandler(command, () => onRemote(command));
  }
};

const clearMediaKeys = () => {
  const session = globalThis.navigator.mediaSession;
  if (!session) return;
  session.metadata = null;
  for (const command of ['play', 'pause', 'stop'] as const) session.setActionHandler(command, null);
};

export const sound: SoundPlatform = {
  setUp: async () => {
    if (isSetUp) return;
    isSetUp = true;
    allowByNextPress();
  },

  open: (source, events) => {
    const audio = getElement();
    const closing = new AbortController();
    const { signal } = closing;
    let isWanted = false;
    let isLoaded = false;
    let rate = 1;
    let start = 0;
    let fetched: string | undefined;

    const tell = () =>
      events.onStatus({
        isPlaying: isLoaded && !audio.paused && audio.readyState > HTMLMediaElement.HAVE_CURRENT_DATA,
        isBuffering:
          isWanted && (!isLoaded || (!audio.ended && audio.readyState <= HTMLMediaElement.HAVE_CURRENT_DATA)),
        position: isLoaded ? audio.currentTime : start,
        duration: isLoaded && Number.isFinite(audio.duration) ? audio.duration : 0,
      });

    const begin = () => {
      audio.play().catch((error: Error) => {
        // A pause right after it, or a browser that asks for another press.
        if (signal.aborted || error.name === 'NotSupportedError') return;
        isWanted = false;
        tell();
      });
    };

    const load = (address: string) => {
      for (const name of ['play', 'playing', 'pause', 'waiting', 'timeupdate', 'durationchange', 'seeked']) {
        audio.addEventListener(name, () => isLoaded && tell(), { signal });
      }
      audio.addEventListener(
        'loadedmetadata',
        () => {
          isLoaded = true;
          // Each source begins at the usual speed.
          audio.playbackRate = rate;
          if (start) audio.currentTime = start;
          tell();
        },
        { signal },
      );
      audio.addEventListener(
        'ended',
        () => {
          isWanted = false;
          events.onEnd();
        },
        { signal },
      );
      audio.addEventListener('error', () => events.onFailed(NO_SOUND), { signal });
      audio.src = address;
      if (isWanted) begin();
    };

    const isKept = source.url.startsWith('blob:');
    if (isKept) load(source.url);
    else {
      fetchSound(source, signal).then(
        (outcome) => {
          if (typeof outcome === 'number') return signal.aborted || events.onFailed(outcome);
          fetched = outcome;
          if (signal.aborted) URL.revokeObjectURL(outcome);
          else load(outcome);
        },
        () => signal.aborted || events.onFailed(NO_ANSWER),
      );
    }

    const pause = () => {
      isWanted = false;
      audio.pause();
      tell();
    };

    return {
      play: () => {
        isWanted = true;
        showOnMediaKeys(source, events);
        if (audio.src && (isKept || fetched)) begin();
        tell();
      },
      pause,
      // The media keys ask the application. Without their handlers the browser would start it by itself.
      hush: pause,
      seekTo: (seconds) => {
        if (isLoaded) audio.currentTime = seconds;
        else start = seconds;
        tell();
      },
      setRate: (next) => {
        rate = next;
        audio.playbackRate = next;
      },
      close: () => {
        closing.abort();
        audio.pause();
        audio.removeAttribute('src');
        audio.load();
        if (fetched) URL.revokeObjectURL(fetched);
        clearMediaKeys();
      },
    };
  },
};
