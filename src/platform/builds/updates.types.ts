export interface AppUpdates {
  /** Nothing when the running version is the newest, or when nobody can tell. */
  find: () => Promise<{ isMandatory: boolean } | undefined>;
  install: () => Promise<void>;
  /** Runs what was installed. */
  restart: () => Promise<void>;
  /** How much of a version that is being installed has arrived, from 0 to 1. */
  useProgress: () => number | undefined;
}
