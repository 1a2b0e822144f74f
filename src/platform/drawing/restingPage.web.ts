import type { ViewStyle } from 'react-native';

/** For the pages of a swipe-tab view that are out of sight: the Tab key must not find them. */
export const restingPage = { visibility: 'hidden' } as ViewStyle;
