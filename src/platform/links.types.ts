/** A link that a press opens before its address is known. */
export interface LaterLink {
  open: (url: string) => void;
  /** Gives up, unless the link was opened. */
  cancel: () => void;
}
