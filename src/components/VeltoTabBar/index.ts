export { ScrollableTabBar, type ScrollableTabBarProps } from './ScrollableTabBar';
export { type SwipeTab, SwipeTabs, type SwipeTabsProps } from './SwipeTabs';
export type { SwipeTabBarProps } from './types';
export { VeltoTabBar, type VeltoTabBarProps } from './VeltoTabBar';
export { VeltoTabBarIOS } from './VeltoTabBarIOS';
