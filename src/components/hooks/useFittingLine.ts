import { useWindowDimensions } from 'react-native';

/** For a line that can neither wrap nor push aside: it follows the system's text size only as far as it fits. */
export const useFittingLine = (leastScale = 1) => {
  const { fontScale } = useWindowDimensions();
  const minimumFontScale = Math.min(leastScale / fontScale, 1);
  return { adjustsFontSizeToFit: minimumFontScale < 1, minimumFontScale };
};
