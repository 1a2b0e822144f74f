import type { Animated, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** What a swipe-tab view tells its bar. */
export interface SwipeTabBarProps {
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** Where the pages stand, in page widths; the underline follows a finger with it. */
  position?: Animated.AnimatedInterpolation<number>;
}

export interface TabBarLook {
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  underlineStyle?: StyleProp<ViewStyle>;
  activeTextColor?: string;
  inactiveTextColor?: string;
  backgroundColor?: string;
  /** Marks the second tab with a dot where the bar can show one. */
  autoSecretaryActive?: boolean;
}
