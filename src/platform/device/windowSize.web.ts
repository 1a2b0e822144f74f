import { useWindowDimensions } from 'react-native';
import { hasScreenKeyboard } from '../typing/screenKeyboard';

/** On a wide screen the application stands in a column of this width; public/index.html sets it too. */
export const COLUMN_WIDTH = 480;

/** Below this height the page scrolls as a whole, and is as high as the second number says. */
const LEAST_HEIGHT = 360;
const SCROLLED_HEIGHT = 480;

/** The room that the application has now: browsers let their users change the window and enlarge the page. */
export const useWindowSize = (): { width: number; height: number } => {
  const { width, height } = useWindowDimensions();
  return {
    width: Math.min(width, COLUMN_WIDTH),
    height: height < LEAST_HEIGHT && !hasScreenKeyboard() ? SCROLLED_HEIGHT : height,
  };
};
