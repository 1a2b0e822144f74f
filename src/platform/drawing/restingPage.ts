import type { ViewStyle } from 'react-native';

/** For the pages of a swipe-tab view that are out of sight. */
export const restingPage: ViewStyle = {};
