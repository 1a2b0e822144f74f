import { useContext } from 'react';
import type { View } from 'react-native';
import { useHandler } from '../hooks';
import { ScrollHostContext } from './scrollHost';

/** Room above what was out of sight. */
const ROOM = 16;

/** Gives what scrolls the `Page` to one of its views, unless all of it can be seen already. */
export function useReveal() {
  const host = useContext(ScrollHostContext);
  return useHandler((view: View | null) =>
    host?.measure((top, height) =>
      view?.measure((_x, _y, _width, viewHeight, _left, viewTop) => {
        const isInSight = viewTop >= top && viewTop + viewHeight <= top + height;
        if (!isInSight) host.scrollBy(viewTop - top - ROOM);
      }),
    ),
  );
}
