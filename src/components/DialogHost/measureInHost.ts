import type { View } from 'react-native';

export interface PlaceInHost {
  left: number;
  top: number;
  width: number;
  height: number;
  hostWidth: number;
  hostHeight: number;
}

let host: View | null = null;

export const setHost = (view: View | null) => {
  host = view;
};

/** Where a view stands for what a dialog draws beside it. On wide screens the host isn't the whole window. */
export const measureInHost = (target: View | null, onMeasured: (place: PlaceInHost) => void) =>
  host?.measureInWindow((hostLeft, hostTop, hostWidth, hostHeight) =>
    target?.measureInWindow((left, top, width, height) =>
      onMeasured({ left: left - hostLeft, top: top - hostTop, width, height, hostWidth, hostHeight }),
    ),
  );
