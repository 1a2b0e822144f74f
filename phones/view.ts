export interface View {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: View[];
  /** Its place on the screen when it was last laid out, and the children that had one too. */
  box?: Box;
  placed?: View[];
  /** React's record of it. */
  handle: unknown;
}

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** How far the content of scrolling views has moved, by their tags. */
export type Scrolled = Record<number, { x: number; y: number }>;

interface Screen {
  width: number;
  height: number;
  scale: number;
  fontScale: number;
}

/** A screen and the engine that places the views on it. */
export interface Layout {
  screen: Screen;
  insets: { top: number; bottom: number };
  layOut: (views: View[], scrolled: Scrolled) => void;
}
