/** A link that a press opens before its address is known. */
export interface LaterLink {
  /** Rejects when nothing opens the address. */
  open: (url: string) => Promise<void>;
  /** Gives up, unless the link was opened. */
  cancel: () => void;
}

/** Opens a link of another application, or its page in the store when the device lacks that application. */
export type OpenApplication = (url: string, storeUrl: string) => void;
