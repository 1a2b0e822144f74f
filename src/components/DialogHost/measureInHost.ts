import type { View } from 'react-native';

export interface PlaceInHost {
  left: number;
  top: number;
  width: number;
  height: number;
  hostWidth: number;
  /** Down to the system's own strip, which takes the presses at the bottom edge. */
  hostHeight: number;
}

let host: View | null = null;
let strip = 0;

export const setHost = (view: View | null, bottomInset: number) => {
  host = view;
  strip = bottomInset;
};

/** Where a view stands for what a dialog draws beside it. On wide screens the host isn't the whole window. */
export const measureInHost = (target: View | null, onMeasured: (place: PlaceInHost) => void) =>
  host?.measureInWindow((hostLeft, hostTop, hostWidth, fullHeight) =>
    target?.measureInWindow((left, top, width, height) => {
      const hostHeight = fullHeight - strip;
      onMeasured({ left: left - hostLeft, top: top - hostTop, width, height, hostWidth, hostHeight });
    }),
  );
