/*
 * Picks one of two tab bars and dresses it in the default look, leaving tabs, presses and the
 * underline's movement to the chosen bar.
 */
import { StyleSheet } from 'react-native';
import { EFontWeight, EGeneralColors, StylesHelper } from '../theme';
import { DefaultTabBar } from './DefaultTabBar';
import { ScrollableTabBar, type ScrollableTabBarProps } from './ScrollableTabBar';

export interface VeltoTabBarProps extends ScrollableTabBarProps {
  scrollable?: boolean;
}

/** The bar of the swipe-tab screens. Every look given to it wins over the kit's. */
export function VeltoTabBar({ scrollable, ...props }: VeltoTabBarProps) {
  // The props spread last replace a default whole and do not merge with it: a tabStyle with only a
  // margin loses the default height and top padding. The scrollable bar gets no underline style,
  // because it has its own and would let this one override it.
  const Bar = scrollable ? ScrollableTabBar : DefaultTabBar;
  return (
    <Bar
      style={styles.bar}
      tabStyle={styles.tab}
      textStyle={styles.text}
      underlineStyle={scrollable ? undefined : styles.underline}
      activeTextColor={EGeneralColors.darkGrey}
      inactiveTextColor={EGeneralColors.secondary}
      backgroundColor={EGeneralColors.primaryLightNew}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  bar: { height: 50, backgroundColor: EGeneralColors.primaryLightNew },
  tab: { height: StylesHelper.tabBar.height, paddingTop: 14 },
  text: { fontSize: 15, fontWeight: EFontWeight.medium, letterSpacing: -0.24 },
  underline: { height: 3, borderRadius: 1, backgroundColor: EGeneralColors.primary },
});
