import { sound as platform } from '@/platform/device/sound';
import type { Sound, SoundStatus } from '@/platform/device/sound.types';

export interface Track {
  id: string;
  url: string;
  title: string;
  artist: string;
  /** For a sound that the server gives to whoever is signed in: asked at each loading, since a sign-in is renewed. */
  getHeaders?: () => Record<string, string>;
}

export enum PlaybackState {
  None = 'none',
  /** Loaded, and nobody has started it yet. */
  Ready = 'ready',
  Playing = 'playing',
  Paused = 'paused',
  Buffering = 'buffering',
  Error = 'error',
}

export interface PlayerState {
  queue: readonly Track[];
  /** The current track's place in the queue; -1 without one. */
  index: number;
  playback: PlaybackState;
  /** Seconds. */
  position: number;
  /** 0 until known. */
  duration: number;
}

export type RemoteCommand = 'play' | 'pause' | 'stop';

/** What answers for the player when no screen does. */
export interface PlayerService {
  onRemote: (command: RemoteCommand) => void;
  /** Whether to load the track once more. The player counts as buffering until it is decided. */
  shouldRetry: (track: Track, status?: number) => Promise<boolean>;
  onPlaying: () => void;
}

const IDLE: PlayerState = { queue: [], index: -1, playback: PlaybackState.None, position: 0, duration: 0 };

/**
 * The application's one player and its queue. Whatever starts to play resets it first, so that two sounds are never
 * heard at once. Every operation takes effect at once and in order, whatever is still being loaded.
 */
class Player {
  private state = IDLE;
  private sound?: Sound;
  private service?: PlayerService;
  private rate = 1;
  private turn = 0;
  private isWanted = false;
  private covers = 0;
  private readonly listeners = new Set<() => void>();

  setUp = () => platform.setUp();

  registerPlaybackService = (service: PlayerService) => {
    this.service = service;
  };

  getState = () => this.state;
  getTrack = (): Track | undefined => this.state.queue[this.state.index];

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Stops and empties the queue. */
  reset = () => {
    this.turn++;
    this.close();
    this.isWanted = false;
    if (this.state.queue.length) this.set(IDLE);
  };

  /**
   * Its answer tells whether nobody has reset the player since: whoever fetches a sound first must not play it into
   * what was started meanwhile, or into a screen that has closed.
   */
  takeTurn = () => {
    const { turn } = this;
    return () => this.turn === turn;
  };

  add = (track: Track) => {
    const { queue, index } = this.state;
    this.set({ queue: [...queue, track] });
    if (index < 0) this.open(0);
  };

  /**
   * For a page that covers every player, so that nobody could stop a sound: none is heard, whoever asks for it, until
   * the answer is called.
   */
  silence = () => {
    this.covers++;
    this.isWanted = false;
    this.sound?.hush();
    return () => {
      this.covers--;
    };
  };

  play = () => {
    if (this.covers) return this.sound?.hush();
    if (!this.getTrack()) return;
    this.isWanted = true;
    if (this.sound) this.sound.play();
    else this.open(this.state.index, this.state.position);
  };

  pause = () => {
    this.isWanted = false;
    this.sound?.pause();
  };

  seekTo = (seconds: number) => {
    if (!this.getTrack()) return;
    const position = Math.max(0, Math.min(seconds, this.state.duration || seconds));
    // At once, so that a knob doesn't jump back until the player has followed.
    this.set({ position });
    this.sound?.seekTo(position);
  };

  setRate = (rate: number) => {
    this.rate = rate;
    this.sound?.setRate(rate);
  };

  skipToNext = () => this.skipTo(this.state.index + 1);
  skipToPrevious = () => this.skipTo(this.state.index - 1);

  private skipTo(index: number) {
    if (this.state.queue[index]) this.open(index);
  }

  private open(index: number, position = 0) {
    this.close();
    const track = this.state.queue[index];
    this.set({
      index,
      position,
      duration: 0,
      playback: this.isWanted ? PlaybackState.Buffering : PlaybackState.Ready,
    });
    const sound = platform.open(
      { url: track.url, title: track.title, artist: track.artist, headers: track.getHeaders?.() },
      {
        onStatus: this.follow,
        onEnd: this.end,
        onFailed: (status) => this.fail(track, status),
        onRemote: (command) => this.service?.onRemote(command),
      },
    );
    this.sound = sound;
    if (this.rate !== 1) sound.setRate(this.rate);
    if (position) sound.seekTo(position);
    if (this.isWanted) sound.play();
  }

  private close() {
    const { sound } = this;
    this.sound = undefined;
    sound?.close();
  }

  private follow = ({ isPlaying, isBuffering, position, duration }: SoundStatus) => {
    if (isPlaying) this.service?.onPlaying();
    this.set({ position, duration, playback: this.toPlayback(isPlaying, isBuffering) });
  };

  private toPlayback(isPlaying: boolean, isBuffering: boolean) {
    if (isPlaying) return PlaybackState.Playing;
    if (isBuffering) return PlaybackState.Buffering;
    const isUntouched = this.state.playback === PlaybackState.Ready && !this.isWanted;
    return isUntouched ? PlaybackState.Ready : PlaybackState.Paused;
  }

  private end = () => {
    const { queue, index, duration } = this.state;
    if (index < queue.length - 1) return this.skipToNext();
    this.isWanted = false;
    this.set({ playback: PlaybackState.Paused, position: duration });
  };

  private fail = async (track: Track, status?: number) => {
    const { position, index } = this.state;
    this.close();
    this.set({ playback: PlaybackState.Buffering });
    const isRetried = (await this.service?.shouldRetry(track, status).catch(() => false)) ?? false;
    // Somebody has started another one meanwhile, or this one anew.
    if (this.getTrack() !== track || this.sound) return;
    if (isRetried) return this.open(index, position);
    this.isWanted = false;
    this.set({ playback: PlaybackState.Error });
  };

  private set(change: Partial<PlayerState>) {
    this.state = { ...this.state, ...change };
    for (const listener of this.listeners) listener();
  }
}

export const TrackPlayer = new Player();
