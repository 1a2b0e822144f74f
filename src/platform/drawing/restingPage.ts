import type { ViewStyle } from 'react-native';

/** For what is out of sight: pages of a swipe-tab view, and all that lies below a lock. */
export const restingPage: ViewStyle = {};
