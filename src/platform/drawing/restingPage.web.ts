import type { ViewStyle } from 'react-native';

/**
 * For what is out of sight: pages of a swipe-tab view, and all that lies below a lock. Neither the Tab key nor the
 * browser's selection, search and print must find it.
 */
export const restingPage = { visibility: 'hidden' } as ViewStyle;
