export interface CachedFile {
  name: string;
  /** What the player, the share sheet and a picture take as the file's address. */
  path: string;
}

/** Files of the server that may be fetched again at any time. The system may drop them when it needs the room. */
export interface FileCache {
  find: (folder: string, name: string) => Promise<CachedFile | undefined>;
  /** Either all of the content is kept or nothing. */
  save: (folder: string, name: string, content: ArrayBuffer, type: string) => Promise<void>;
  remove: (folder: string, name: string) => Promise<void>;
  /** Removes every file of a folder, or of all. */
  clear: (folder?: string) => Promise<void>;
}
