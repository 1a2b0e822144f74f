/** A link that a press opens before its address is known. */
export interface LaterLink {
  /** Rejects when nothing opens the address. */
  open: (url: string) => Promise<void>;
  /** Gives up, unless the link was opened. */
  cancel: () => void;
}
