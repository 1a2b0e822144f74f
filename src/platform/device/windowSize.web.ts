import { useWindowDimensions } from 'react-native';
import { hasScreenKeyboard } from '../typing/screenKeyboard';

/** On a wide screen the application stands in a column of this width; public/index.html sets it too. */
const COLUMN_WIDTH = 480;

/** Below this height the page scrolls as a whole, and is as high as the second number says. */
const LEAST_HEIGHT = 360;
const SCROLLED_HEIGHT = 480;

/** The room that the application has in a window: browsers let their users change it and enlarge the page. */
export const toRoom = ({ width, height }: { width: number; height: number }) => ({
  width: Math.min(width, COLUMN_WIDTH),
  height: height < LEAST_HEIGHT && !hasScreenKeyboard() ? SCROLLED_HEIGHT : height,
});

export const useWindowSize = () => toRoom(useWindowDimensions());
