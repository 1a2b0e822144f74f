import { useWindowDimensions } from 'react-native';

/** On a wide screen the application stands in a column of this width; public/index.html sets it too. */
export const COLUMN_WIDTH = 480;

/** The room that the application has now: browsers let their users change the window and enlarge the page. */
export const useWindowSize = (): { width: number; height: number } => {
  const { width, height } = useWindowDimensions();
  return { width: Math.min(width, COLUMN_WIDTH), height };
};
