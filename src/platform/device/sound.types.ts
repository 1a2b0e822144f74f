export interface SoundSource {
  /** Of the server or of a kept file. */
  url: string;
  headers?: Record<string, string>;
  title: string;
  artist: string;
}

/** Seconds. */
export interface SoundStatus {
  isPlaying: boolean;
  /** Should play, but has nothing to play yet. */
  isBuffering: boolean;
  position: number;
  /** 0 until known. */
  duration: number;
}

export interface SoundEvents {
  onStatus: (status: SoundStatus) => void;
  onEnd: () => void;
  /** With the server's status if that was the reason, 0 when no answer came. */
  onFailed: (status?: number) => void;
  /** The lock screen, a headset or another application that takes the loudspeaker. */
  onRemote: (command: 'play' | 'pause' | 'stop') => void;
}

/** One sound from its loading to its end; speeds keep the pitch of voices. */
export interface Sound {
  play: () => void;
  pause: () => void;
  /** Pauses, and leaves nothing on the lock screen or to a headset that could start it again. */
  hush: () => void;
  seekTo: (seconds: number) => void;
  setRate: (rate: number) => void;
  /** Stops for good; no event follows. */
  close: () => void;
}

export interface SoundPlatform {
  /** To be called before the press that first plays something. */
  setUp: () => Promise<void>;
  open: (source: SoundSource, events: SoundEvents) => Sound;
}
