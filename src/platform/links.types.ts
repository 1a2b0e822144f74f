/** A link that a press opens before its address is known. Call one of both, once. */
export interface LaterLink {
  open: (url: string) => void;
  cancel: () => void;
}
